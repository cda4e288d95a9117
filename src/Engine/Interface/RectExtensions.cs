using System.Numerics;

namespace Quellmarch.Engine.Interface;

internal static class RectExtensions
{
    /// <summary>The upright rectangle around this one after it was moved, turned and scaled.</summary>
    public static Rect Through(this in Rect area, in Matrix3x2 matrix)
    {
        var center = Vector2.Transform(area.Center, matrix);
        var half = area.Size / 2;
        var reach = new Vector2(
            half.X * MathF.Abs(matrix.M11) + half.Y * MathF.Abs(matrix.M21),
            half.X * MathF.Abs(matrix.M12) + half.Y * MathF.Abs(matrix.M22));
        return new Rect(center.X - reach.X, center.Y - reach.Y, reach.X * 2, reach.Y * 2);
    }

    /// <summary>What both cover; without size where they don't meet.</summary>
    public static Rect Shared(this in Rect a, in Rect b)
    {
        var x = Math.Max(a.X, b.X);
        var y = Math.Max(a.Y, b.Y);
        return new Rect(x, y, Math.Max(Math.Min(a.Right, b.Right) - x, 0), Math.Max(Math.Min(a.Top, b.Top) - y, 0));
    }
}
