using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>How full a bar or dial is: the visible part of a filled image, or the relative width of any other image.</summary>
internal static class ImageShareExtensions
{
    public static float GetShare(this Image image) => image.Kind == ImageKind.Filled ? image.FillAmount : image.Rect.AnchorMax.X;

    public static void SetShare(this Image image, float share)
    {
        if (image.Kind == ImageKind.Filled) image.FillAmount = share;
        else if (share != image.Rect.AnchorMax.X) image.Rect.AnchorMax = new Vector2(share, 1);
    }
}
