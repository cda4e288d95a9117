using System.Numerics;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>A stage's outlines in the picture's coordinates: y down, origin in the upper left corner.</summary>
internal sealed class Land
{
    /// <summary>How much larger the painted floor is than the walkable ground, so that feet don't touch the walls.</summary>
    private const float Margin = 10;

    private readonly Vector2 corner;

    public Land(GroundPlan plan, float rounding)
    {
        corner = new Vector2(plan.Low.X, plan.High.Y);
        Width = plan.Size.X;
        Height = plan.Size.Y;
        Floor = Union(plan.Walkable, rounding);
        using (var wide = Wider(Floor, Margin))
            Floor = Take(Floor, wide.Op(Floor, SKPathOp.Union));
        Chasm = Union(plan.Chasms, rounding);
        Chasm = Take(Chasm, Chasm.Op(Floor, SKPathOp.Difference));
        Floor = Take(Floor, Floor.Op(Chasm, SKPathOp.Union)); // no wall rises where the floor drops off
        using (var blocks = Union(plan.Blocked, rounding))
            Floor = Take(Floor, Floor.Op(blocks, SKPathOp.Difference));
        Lanes = [.. plan.Lanes.Select(lane => (Way(lane), lane.Width))];
        Road = new SKPath();
        foreach (var (way, width) in Lanes)
        {
            using var strip = Strip(way, width);
            Road = Take(Road, Road.Op(strip, SKPathOp.Union));
        }
    }

    public float Width { get; }

    public float Height { get; }

    /// <summary>Everything that units walk on, and the chasms in between.</summary>
    public SKPath Floor { get; }

    public SKPath Chasm { get; }

    public IReadOnlyList<(SKPath Way, float Width)> Lanes { get; }

    /// <summary>All lanes as one area.</summary>
    public SKPath Road { get; }

    public SKPoint Place(Vector2 point) => new(point.X - corner.X, corner.Y - point.Y);

    /// <summary>The floor and everything within this distance of it.</summary>
    public SKPath Grown(float distance)
    {
        using var wide = Wider(Floor, distance);
        var grown = wide.Op(Floor, SKPathOp.Union)!;
        // A line wider than the hole that it surrounds leaves a part of the hole open. Such holes are closed here.
        using var edge = new SKPathMeasure(Floor, true);
        do
        {
            using var contour = new SKPathBuilder();
            edge.GetSegment(0, edge.Length, contour, true);
            contour.Close();
            using var filled = contour.Detach();
            if (Math.Min(filled.Bounds.Width, filled.Bounds.Height) < distance * 2)
                grown = Take(grown, grown.Op(filled, SKPathOp.Union));
        } while (edge.NextContour());
        return grown;
    }

    public static SKPath Strip(SKPath way, float width)
    {
        using var pen = Colour.Line(0, width);
        return pen.GetFillPath(way) ?? new SKPath();
    }

    private static SKPath Wider(SKPath path, float distance) => Strip(path, distance * 2);

    private static SKPath Take(SKPath old, SKPath? made)
    {
        if (made is null)
            return old;
        old.Dispose();
        return made;
    }

    private SKPath Union(IEnumerable<Vector2[]> outlines, float rounding)
    {
        var all = new SKPath();
        foreach (var outline in outlines.Where(static outline => outline.Length > 2))
        {
            using var one = Shapes.Rounded(rounding, Corners(outline));
            all = Take(all, all.Op(one, SKPathOp.Union));
        }
        return all;
    }

    private SKPath Way(Lane lane) => Shapes.Open(true, Corners(lane.Points));

    private float[] Corners(IEnumerable<Vector2> points) => [.. points.Select(Place).SelectMany(static point => (float[])[point.X, point.Y])];
}
