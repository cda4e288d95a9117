using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>
/// A curve in a scene, such as an enemy path, a rail or a road on the map. Positions on it are fractions of its length, from 0 to 1.
/// The ground along it looks worn.
/// </summary>
public sealed class BezierPath : Component, IRoad
{
    private const int PartsOfCurve = 32; // the number of straight parts used to measure a curve
    private const float RoadStep = 40;

    public List<BezierPoint> points = [];

    /// <summary>Points without a handle get one that makes the curve smooth. If false, the path has a corner there.</summary>
    public bool smooth = true;

    /// <summary>The width of the painted road; 0 for none.</summary>
    public float roadWidth = 90;

    // The length up to the end of each part of all curves, starting with 0.
    private float[] lengths = [];

    public float RoadWidth => roadWidth;

    public int NumberOfControlPoints => points.Count;

    /// <summary>The number of sections between neighboring points.</summary>
    public int NumberOfCurves => Math.Max(points.Count - 1, 0);

    public float StoredTotalArcLength => Lengths[^1];

    private float[] Lengths => lengths.Length > 0 ? lengths : lengths = Measure();

    /// <summary>Has to be called after the points were changed.</summary>
    public void RecalculateStoredValues() => lengths = [];

    /// <summary>The position in the scene.</summary>
    public Vector2 GetPathPosition(float t) => PositionOf(GetNormalisedT(t));

    /// <summary>The point at the start of the curve that contains this position.</summary>
    public int GetPointNumber(float t) => Math.Min((int)(GetNormalisedT(t) * NumberOfCurves), Math.Max(NumberOfCurves - 1, 0));

    /// <summary>Converts a fraction of the length to a number that increases by the same amount in every curve, regardless of its length.</summary>
    public float GetNormalisedT(float t)
    {
        var reached = Math.Clamp(t, 0, 1) * StoredTotalArcLength;
        var piece = Array.BinarySearch(Lengths, reached);
        if (piece < 0) piece = ~piece - 1;
        if (piece >= Lengths.Length - 1) return 1;
        var length = Lengths[piece + 1] - Lengths[piece];
        return (piece + (length > 0 ? (reached - Lengths[piece]) / length : 0)) / (Lengths.Length - 1);
    }

    /// <summary>The inverse of <see cref="GetNormalisedT"/>.</summary>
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
