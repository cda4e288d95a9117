using System.Numerics;

namespace Quellmarch.Engine.Sprites;

/// <summary>
/// How a sheet's text describes a sprite, in pixels from the upper left. <paramref name="Region"/> is its place in the
/// texture, <paramref name="Frame"/> the place of those pixels in the untrimmed picture with that picture's size, and
/// <paramref name="Anchor"/> the point of the picture that is at the object's place. A rotated sprite was packed turned clockwise.
/// </summary>
public readonly record struct SheetEntry(string Name, PixelRect Region, PixelRect Frame, Vector2 Anchor, bool Rotated)
{
    internal SpriteDefinition ToDefinition(Vector2 textureSize, float pixelsPerUnit)
    {
        var (width, height) = Rotated ? (Region.Height, Region.Width) : (Region.Width, Region.Height);
        var area = new Rect(Frame.X - Anchor.X, Anchor.Y - Frame.Y - height, width, height);
        var full = new Rect(-Anchor.X, Anchor.Y - Frame.Height, Frame.Width, Frame.Height);
        return new SpriteDefinition(Name, Scaled(area, 1 / pixelsPerUnit), Scaled(full, 1 / pixelsPerUnit), Uvs(textureSize));
    }

    private Vector2[] Uvs(Vector2 size)
    {
        var corner = new Vector2(Region.X, Region.Y) / size;
        var opposite = new Vector2(Region.X + Region.Width, Region.Y + Region.Height) / size;
        Vector2 upperLeft = corner, upperRight = new(opposite.X, corner.Y), lowerRight = opposite, lowerLeft = new(corner.X, opposite.Y);
        return Rotated ? [upperLeft, lowerLeft, lowerRight, upperRight] : [lowerLeft, lowerRight, upperRight, upperLeft];
    }

    private static Rect Scaled(Rect r, float by) => new(r.X * by, r.Y * by, r.Width * by, r.Height * by);
}

public readonly record struct PixelRect(int X, int Y, int Width, int Height);
