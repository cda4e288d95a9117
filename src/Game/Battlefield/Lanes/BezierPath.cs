using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>
/// A curve that designers draw through a scene: an enemy path, a rail, a road on the map. Places on it are given as a share
/// of its length, from 0 to 1. The ground is worn along it.
/// </summary>
public class BezierPath : Component, IRoad
{
    private const int PartsOfCurve = 32;   // straight pieces by which a curve is measured
    private const float RoadStep = 40;

    public List<BezierPoint> points = [];

    /// <summary>Gives points without a handle one that leads smoothly past them; off, the path has a corner there.</summary>
    public bool smooth = true;

    /// <summary>Of the painted road; 0 for none.</summary>
    public float roadWidth = 90;

    // Lengths up to the end of each piece of all curves, beginning with 0.
    private float[] lengths = [];

    public float RoadWidth => roadWidth;

    public int NumberOfControlPoints => points.Count;

    /// <summary>Of the stretches between two neighboring points.</summary>
    public int NumberOfCurves => Math.Max(points.Count - 1, 0);

    public float StoredTotalArcLength => Lengths[^1];

    private float[] Lengths => lengths.Length > 0 ? lengths : lengths = Measure();

    /// <summary>To be called after the points were changed.</summary>
    public void RecalculateStoredValues() => lengths = [];

    /// <summary>The place in the scene.</summary>
    public Vector2 GetPathPosition(float t) => PositionOf(GetNormalisedT(t));

    /// <summary>The point with which the curve begins that holds the place.</summary>
    public int GetPointNumber(float t) => Math.Min((int)(GetNormalisedT(t) * NumberOfCurves), Math.Max(NumberOfCurves - 1, 0));

    /// <summary>From the share of the length to a number that grows by the same in every curve, however long it is.</summary>
    public float GetNormalisedT(float t)
    {
        var reached = Math.Clamp(t, 0, 1) * StoredTotalArcLength;
        var piece = Array.BinarySearch(Lengths, reached);
        if (piece < 0) piece = ~piece - 1;
        if (piece >= Lengths.Length - 1) return 1;
        var length = Lengths[piece + 1] - Lengths[piece];
        return (piece + (length > 0 ? (reached - Lengths[piece]) / length : 0)) / (Lengths.Length - 1);
    }

    /// <summary>The way back from <see cref="GetNormalisedT"/>.</summary>
    public float GetShareOfLength(float normalised)
    {
        var along = Math.Clamp(normalised, 0, 1) * (Lengths.Length - 1);
        var piece = (int)along;
        if (piece >= Lengths.Length - 1) return 1;
        return float.Lerp(Lengths[piece], Lengths[piece + 1], along - piece) / StoredTotalArcLength;
    }

    public void CollectRoad(List<Vector2> into)
    {
        if (NumberOfCurves == 0) return;
        var steps = Math.Max((int)(StoredTotalArcLength / RoadStep), 1);
        for (var i = 0; i <= steps; i++) into.Add(GetPathPosition((float)i / steps));
    }

    private Vector2 PositionOf(float normalised)
    {
        if (NumberOfCurves == 0) throw new InvalidOperationException($"{Object.Path}: a path needs two points.");
        var along = normalised * NumberOfCurves;
        var curve = Math.Min((int)along, NumberOfCurves - 1);
        return Vector2.Transform(PositionIn(curve, along - curve), Transform.Matrix);
    }

    private Vector2 PositionIn(int curve, float t)
    {
        var (start, end) = (points[curve].position, points[curve + 1].position);
        var (leaving, arriving) = (start + HandleOf(curve), end - HandleOf(curve + 1));
        var s = 1 - t;
        return s * s * s * start + 3 * s * s * t * leaving + 3 * s * t * t * arriving + t * t * t * end;
    }

    private Vector2 HandleOf(int point)
    {
        var own = points[point].handle;
        if (own != Vector2.Zero || !smooth) return own;
        var (before, after) = (Math.Max(point - 1, 0), Math.Min(point + 1, points.Count - 1));
        return (points[after].position - points[before].position) / (3 * (after - before));
    }

    private float[] Measure()
    {
        var measured = new float[NumberOfCurves * PartsOfCurve + 1];
        if (NumberOfCurves == 0) return measured;
        var from = PositionOf(0);
        for (var i = 1; i < measured.Length; i++)
        {
            var to = PositionOf((float)i / (measured.Length - 1));
            measured[i] = measured[i - 1] + Vector2.Distance(from, to);
            from = to;
        }
        return measured;
    }
}
