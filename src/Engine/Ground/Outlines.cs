using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Writes the outlines of the common shapes, counter-clockwise.</summary>
public static class Outlines
{
    /// <summary>A box that is turned first and then seen at <paramref name="slant"/> (1: from above).</summary>
    public static void Box(List<Vector2> into, Vector2 centre, Vector2 size, float degrees, float slant = 1)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        var across = new Vector2(cos, sin * slant) * (size.X / 2);
        var up = new Vector2(-sin, cos * slant) * (size.Y / 2);
        into.Clear();
        into.Add(centre - across - up);
        into.Add(centre + across - up);
        into.Add(centre + across + up);
        into.Add(centre - across + up);
    }

    /// <summary>An ellipse as a polygon around it, so that nothing inside it is left out.</summary>
    public static void Ellipse(List<Vector2> into, Vector2 centre, Vector2 radii, int sides)
    {
        var half = MathF.PI / sides;
        radii /= MathF.Cos(half);
        into.Clear();
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((2 * i + 1) * half);
            into.Add(centre + new Vector2(cos, sin) * radii);
        }
    }

    /// <summary>Whether the point lies inside; outlines may be concave and run either way.</summary>
    public static bool Contains(List<Vector2> outline, Vector2 point)
    {
        var inside = false;
        var a = outline.Count > 0 ? outline[^1] : default;
        foreach (var b in outline)
        {
            if (a.Y > point.Y != b.Y > point.Y)
            {
                var side = ((double)b.X - a.X) * ((double)point.Y - a.Y) - ((double)b.Y - a.Y) * ((double)point.X - a.X);
                if (side > 0 == b.Y > a.Y)
                    inside = !inside;
            }
            a = b;
        }
        return inside;
    }

    public static Vector2 NearestOnSegment(Vector2 a, Vector2 b, Vector2 point)
    {
        var way = b - a;
        var length = way.LengthSquared();
        return length > 0 ? a + way * Math.Clamp(Vector2.Dot(point - a, way) / length, 0, 1) : a;
    }

    /// <summary>The squared distance from the point to the outline itself.</summary>
    public static float DistanceSquared(List<Vector2> outline, Vector2 point)
    {
        var nearest = float.PositiveInfinity;
        for (int i = 0, last = outline.Count - 1; i < outline.Count; last = i++)
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, NearestOnSegment(outline[last], outline[i], point)));
        return nearest;
    }
}
