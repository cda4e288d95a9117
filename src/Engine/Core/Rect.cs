/*
 * Rectangle arithmetic on immutable floats: results are new values, and nothing changes in place.
 * Edges count as inside, so a point on the border is contained and rectangles that merely touch
 * overlap. Width and Height are stored as given, and the tests rely on them being zero or more.
 */
using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>An axis-aligned rectangle; (X, Y) is its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Position => new(X, Y);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    public static Rect Between(Vector2 a, Vector2 b)
    {
        // The corners may come in any order: (3, 1) and (1, 4) give position (1, 1) and size (2,
        // 3).
        var low = Vector2.Min(a, b);
        var size = Vector2.Max(a, b) - low;
        return new Rect(low.X, low.Y, size.X, size.Y);
    }

    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= Right && p.Y <= Top;

    public bool Overlaps(in Rect o) => X <= o.Right && o.X <= Right && Y <= o.Top && o.Y <= Top;

    /// <summary>The area that both cover; empty if they don't meet.</summary>
    public Rect Shared(in Rect o)
    {
        var (x, y) = (Math.Max(X, o.X), Math.Max(Y, o.Y));
        return new Rect(x, y, Math.Max(Math.Min(Right, o.Right) - x, 0), Math.Max(Math.Min(Top, o.Top) - y, 0));
    }

    public Rect Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>The axis-aligned rectangle around this one after a rotation, scaling and move.</summary>
    public Rect Moved(in Matrix3x2 m)
    {
        // Absolute values add up the reach of both sides, whatever their direction. A quarter turn
        // of a 4 by 2 rectangle gives half = (1, 2), so the result is 2 by 4.
        var half = new Vector2(
            (MathF.Abs(m.M11) * Width + MathF.Abs(m.M21) * Height) / 2,
            (MathF.Abs(m.M12) * Width + MathF.Abs(m.M22) * Height) / 2);
        var center = Vector2.Transform(Center, m);
        return new Rect(center.X - half.X, center.Y - half.Y, 2 * half.X, 2 * half.Y);
    }
}
