using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>A path through points, walked at a constant speed. Code that often sends things along such paths can keep one and reshape it.</summary>
public sealed class TweenPath
{
    private const int PiecesPerCurve = 16;

    private Vector3[] points = [];
    private float[] distances = [];          // from the start to each point

    internal static TweenPath Through(IReadOnlyList<Vector3> points)
    {
        if (points.Count == 0) throw new ArgumentException("A path needs a point");
        var path = new TweenPath { points = [.. points] };
        path.Measure();
        return path;
    }

    /// <summary>Bézier curves with four points each: start, its handle, the end's handle, end.</summary>
    public TweenPath Curve(IReadOnlyList<Vector3> corners)
    {
        if (corners.Count == 0 || corners.Count % 4 != 0) throw new ArgumentException($"Curves need four points each, not {corners.Count} in all");
        var count = corners.Count / 4 * (PiecesPerCurve + 1);
        if (points.Length != count) points = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var curve = i / (PiecesPerCurve + 1) * 4;
            var t = i % (PiecesPerCurve + 1) / (float)PiecesPerCurve;
            var u = 1 - t;
            points[i] = corners[curve] * (u * u * u) + corners[curve + 1] * (3 * u * u * t)
                + corners[curve + 2] * (3 * u * t * t) + corners[curve + 3] * (t * t * t);
        }
        Measure();
        return this;
    }

    internal Vector3 At(float share)
    {
        var distance = share * distances[^1];
        if (distance <= 0) return points[0];
        if (distance >= distances[^1]) return points[^1];
        var next = Array.BinarySearch(distances, distance);
        if (next < 0) next = ~next;
        var length = distances[next] - distances[next - 1];
        return Vector3.Lerp(points[next - 1], points[next], length > 0 ? (distance - distances[next - 1]) / length : 1);
    }

    private void Measure()
    {
        if (distances.Length != points.Length) distances = new float[points.Length];
        for (var i = 1; i < points.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }
}
