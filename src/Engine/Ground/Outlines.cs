/*
 * Stateless geometry on closed polygons, kept as lists of corners in which the last joins the
 * first. Box and Ellipse overwrite the list they are given; the other methods only read. Overlap
 * and Enters combine the inside test with the search for crossed edges, while DistanceSquared
 * takes the minimum over all edges.
 */
using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Writes the outlines of common shapes, counterclockwise.</summary>
public static class Outlines
{
    /// <summary>A box that is first rotated and then seen at <paramref name="slant"/> (1 is from above).</summary>
    public static void Box(List<Vector2> into, Vector2 center, Vector2 size, float degrees, float slant = 1)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        // The slant shrinks only y, after the rotation. With size (60, 30), 90 degrees and slant
        // 0.75, across is (0, 22.5) and up is (-15, 0).
        var across = new Vector2(cos, sin * slant) * (size.X / 2);
        var up = new Vector2(-sin, cos * slant) * (size.Y / 2);
        into.Clear();
        into.Add(center - across - up);
        into.Add(center + across - up);
        into.Add(center + across + up);
        into.Add(center - across + up);
    }

    /// <summary>A polygon around an ellipse, so that it contains the whole ellipse.</summary>
    public static void Ellipse(List<Vector2> into, Vector2 center, Vector2 radii, int sides)
    {
        var half = MathF.PI / sides;
        // The middle of a side is nearer to the center than its corners, by the cosine of half a
        // step. Dividing by it makes the sides touch the ellipse: 12 sides give about 1.035 times
        // the radii.
        radii /= MathF.Cos(half);
        into.Clear();
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((2 * i + 1) * half);
            into.Add(center + new Vector2(cos, sin) * radii);
        }
    }

    /// <summary>Whether the point is inside. Outlines may be concave and run in either direction.</summary>
    public static bool Contains(List<Vector2> outline, Vector2 point)
    {
        var inside = false;
        var a = outline.Count > 0 ? outline[^1] : default;
        foreach (var b in outline)
        {
            // Counts the edges to the right of the point; an odd number means inside. A corner
            // level with the point counts as below, so two edges that meet there aren't counted
            // wrongly, and level edges drop out.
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
        // Two equal corners would divide by zero, so they count as a single point.
        return length > 0 ? a + way * Math.Clamp(Vector2.Dot(point - a, way) / length, 0, 1) : a;
    }

    /// <summary>The squared distance from the point to the outline's line.</summary>
    public static float DistanceSquared(List<Vector2> outline, Vector2 point)
    {
        var nearest = float.PositiveInfinity;
        for (int i = 0, last = outline.Count - 1; i < outline.Count; last = i++)
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, NearestOnSegment(outline[last], outline[i], point)));
        return nearest;
    }

    public static bool Overlap(List<Vector2> a, List<Vector2> b)
    {
        if (a.Count == 0 || b.Count == 0) return false;
        // One outline can lie wholly within the other without any edges crossing; testing one
        // corner of each finds that.
        if (Contains(a, b[0]) || Contains(b, a[0])) return true;
        for (int i = 0, last = a.Count - 1; i < a.Count; last = i++)
        {
            if (Crosses(b, a[last], a[i], out _)) return true;
        }
        return false;
    }

    /// <summary>Whether a line enters the outline from outside, and after which share of its length.</summary>
    public static bool Enters(List<Vector2> outline, Vector2 from, Vector2 to, out float part)
    {
        part = 0;
        // When the start is already inside, Crosses is skipped and part stays 0. When nothing is
        // crossed, part is infinite.
        return !Contains(outline, from) && Crosses(outline, from, to, out part);
    }

    private static bool Crosses(List<Vector2> outline, Vector2 from, Vector2 to, out float part)
    {
        part = float.PositiveInfinity;
        var way = to - from;
        for (int i = 0, last = outline.Count - 1; i < outline.Count; last = i++)
        {
            var edge = outline[i] - outline[last];
            var offset = outline[last] - from;
            var turn = way.X * edge.Y - way.Y * edge.X;
            // Parallel edges have no single crossing. A way without length skips every edge for
            // the same reason.
            if (turn == 0) continue;
            // From (0, 0) to (10, 0) past an edge from (4, -1) to (4, 1), turn is 20, onWay 0.4
            // and onEdge 0.5.
            var onWay = (offset.X * edge.Y - offset.Y * edge.X) / turn;
            var onEdge = (offset.X * way.Y - offset.Y * way.X) / turn;
            if (onWay is >= 0 and <= 1 && onEdge is >= 0 and <= 1)
                part = MathF.Min(part, onWay);
        }
        return part <= 1;
    }
}
