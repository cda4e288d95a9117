using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Is something on the screen? Places count from the camera, except where the name says otherwise.</summary>
public static class Sprite2dCameraExtensions
{
    public static bool IsInsideScreen(this Camera camera, Vector2 p) => camera.Extents.Contains(p);

    /// <summary>Also true that far below the lower edge.</summary>
    public static bool IsInsideScreen(this Camera camera, Vector2 p, float offsetLowerY)
    {
        var screen = camera.Extents;
        return p.X >= screen.X && p.X <= screen.Right && p.Y + offsetLowerY >= screen.Y && p.Y <= screen.Top;
    }

    public static bool IsCompletelyInsideScreen(this Camera camera, Vector2 p, Bounds bounds)
    {
        var screen = camera.Extents;
        return p.X + bounds.Min.X >= screen.X && p.X + bounds.Max.X <= screen.Right
            && p.Y + bounds.Min.Y >= screen.Y && p.Y + bounds.Max.Y <= screen.Top;
    }

    /// <summary>A part of it suffices.</summary>
    public static bool IsInsideScreen(this Camera camera, Vector2 p, Bounds bounds)
    {
        var screen = camera.Extents;
        return p.X + bounds.Max.X >= screen.X && p.X + bounds.Min.X <= screen.Right
            && p.Y + bounds.Max.Y >= screen.Y && p.Y + bounds.Min.Y <= screen.Top;
    }

    /// <summary>The same for a place in the world.</summary>
    public static bool IsRelativeInsideScreen(this Camera camera, Vector2 p, Bounds bounds)
    {
        var place = camera.Transform.Position;
        return camera.IsInsideScreen(p - new Vector2(place.X, place.Y), bounds);
    }
}
