using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Tests whether something is on the screen. Positions are relative to the camera unless the name says otherwise.</summary>
public static class Sprite2dCameraExtensions
{
    public static bool IsInsideScreen(this Camera camera, Vector2 p) => camera.Extents.Contains(p);

    /// <summary>A point this far below the lower edge still counts as inside.</summary>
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

    /// <summary>True if any part of it is on the screen.</summary>
    public static bool IsInsideScreen(this Camera camera, Vector2 p, Bounds bounds)
    {
        var screen = camera.Extents;
        return p.X + bounds.Max.X >= screen.X && p.X + bounds.Min.X <= screen.Right
            && p.Y + bounds.Max.Y >= screen.Y && p.Y + bounds.Min.Y <= screen.Top;
    }

    /// <summary>The same test for a position in the world.</summary>
    public static bool IsRelativeInsideScreen(this Camera camera, Vector2 p, Bounds bounds)
    {
        var place = camera.Transform.Position;
        return camera.IsInsideScreen(p - new Vector2(place.X, place.Y), bounds);
    }
}
