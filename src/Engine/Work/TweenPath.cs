using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>A way through points, walked at even speed.</summary>
internal sealed class TweenPath
{
    private const int PiecesPerCurve = 16;

    private readonly Vector3[] points;
    private readonly float[] distances;      // from the start to each point

    private TweenPath(Vector3[] points)
    {
        this.points = points;
        distances = new float[points.Length];
        for (var i = 1; i < points.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }

    public static TweenPath Through(IReadOnlyList<Vector3> points)
    {
        if (points.Count == 0) throw new ArgumentException("A path needs a point");
        return new TweenPath([.. points]);
    }

    /// <summary>Bézier curves of four points each: start, its handle, the handle of the end, end.</summary>
    public static TweenPath Curved(IReadOnlyList<Vector3> points)
    {
        if (points.Count == 0 || points.Count % 4 != 0) throw new ArgumentException($"Curves need four points each, not {points.Count} in all");
        var flat = new Vector3[points.Count / 4 * (PiecesPerCurve + 1)];
        for (var i = 0; i < flat.Length; i++)
        {
            var curve = i / (PiecesPerCurve + 1) * 4;
            var t = i % (PiecesPerCurve + 1) / (float)PiecesPerCurve;
            var u = 1 - t;
            flat[i] = points[curve] * (u * u * u) + points[curve + 1] * (3 * u * u * t) + points[curve + 2] * (3 * u * t * t) + points[curve + 3] * (t * t * t);
        }
        return new TweenPath(flat);
    }

    public Vector3 At(float share)
    {
        var distance = share * distances[^1];
        if (distance <= 0) return points[0];
        if (distance >= distances[^1]) return points[^1];
        var next = Array.BinarySearch(distances, distance);
        if (next < 0) next = ~next;
        var length = distances[next] - distances[next - 1];
        return Vector3.Lerp(points[next - 1], points[next], length > 0 ? (distance - distances[next - 1]) / length : 1);
    }
}
