using System.Numerics;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>How much of a bar or dial is full: the part of a filled image that shows, or the width of any other one in its groove.</summary>
internal static class ImageShareExtensions
{
    public static float GetShare(this Image image) => image.Kind == ImageKind.Filled ? image.FillAmount : image.Rect.AnchorMax.X;

    public static void SetShare(this Image image, float share)
    {
        if (image.Kind == ImageKind.Filled) image.FillAmount = share;
        else if (share != image.Rect.AnchorMax.X) image.Rect.AnchorMax = new Vector2(share, 1);
    }
}
