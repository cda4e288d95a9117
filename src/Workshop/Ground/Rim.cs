using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>A short piece of an area's edge. Out points away from the area.</summary>
internal readonly record struct RimPiece(SKPoint From, SKPoint To, SKPoint Out)
{
    public SKPoint Middle => new((From.X + To.X) / 2, (From.Y + To.Y) / 2);
}

internal static class Rim
{
    private const float Stride = 4, Shortest = 12;

    /// <summary>Walls are built where an edge faces away from us at least this much.</summary>
    private const float Rising = -.12f;

    public static bool HasWall(this RimPiece piece) => piece.Out.Y < Rising;

    /// <summary>The edges that no wall covers, as lines to stroke.</summary>
    public static SKPath Bare(SKPath area)
    {
        using var edge = new SKPathBuilder();
        SKPoint? last = null;
        foreach (var piece in Of(area, Stride, 0, new Rough(1)).Where(static piece => !piece.HasWall()))
        {
            if (last != piece.From)
                edge.MoveTo(piece.From);
            edge.LineTo(piece.To);
            last = piece.To;
        }
        return edge.Detach();
    }

    /// <summary>Cuts the edge into pieces of about one step. A corner always begins a new piece.</summary>
    public static List<RimPiece> Of(SKPath area, float step, float unevenness, Rough rough)
    {
        var pieces = new List<RimPiece>();
        using var line = new SKPathMeasure(area, true);
        do
        {
            if (line.Length >= step * 3)
                Cut(line, area, step, unevenness, rough, pieces);
        } while (line.NextContour());
        return pieces;
    }

    private static void Cut(SKPathMeasure line, SKPath area, float step, float unevenness, Rough rough, List<RimPiece> pieces)
    {
        line.GetPositionAndTangent(line.Length / 2, out var at, out var way);
        var side = area.Contains(at.X + way.Y * 3, at.Y - way.X * 3) ? -1 : 1;
        line.GetPositionAndTangent(0, out var from, out var direction);
        float last = 0, wanted = step;
        for (var far = Stride; far <= line.Length; far += Stride)
        {
            line.GetPositionAndTangent(far, out at, out way);
            var straight = way.X * direction.X + way.Y * direction.Y > .9f;
            if (far - last < (straight ? wanted : Math.Min(wanted, Shortest)) && far + Stride <= line.Length)
                continue;
            var length = SKPoint.Distance(from, at) + .01f;
            pieces.Add(new RimPiece(from, at, new SKPoint((at.Y - from.Y) / length * side, (from.X - at.X) / length * side)));
            (from, direction, last) = (at, way, far);
            wanted = step * (1 + rough.Between(-unevenness, unevenness));
        }
    }

    /// <summary>The free distance straight up (or down) from a place before the area begins again, at most <paramref name="most"/>.</summary>
    public static float Clear(SKPath area, SKPoint place, float most, bool down = false)
    {
        for (var far = 8f; far < most; far += 6)
            if (area.Contains(place.X, place.Y + (down ? far : -far)))
                return Max(0, far - 6);
        return most;
    }
}
