namespace Quellmarch.Battlefield;

/// <summary>Divides a curve into evenly spaced points and adds lanes next to it.</summary>
public sealed class PathBezierProcessor(BezierPath bezier, PathBezierProcessor.PathProcessorConfiguration configuration)
{
    private readonly List<PathBezierProcessorPoint> processorPoints = [];

    /// <summary>If false, there is no point at the end of the curve.</summary>
    public bool generateLastPoint = true;

    public void GeneratePoints()
    {
        processorPoints.Clear();
        var step = configuration.distanceBetweenPoints / bezier.StoredTotalArcLength;
        var starts = FindStarts(step);
        // The number is calculated, not summed up, because a rounding error must not add a point just before the end.
        var count = (int)MathF.Ceiling(1 / step - 0.001f);
        for (var i = 0; i < count; i++) AddPoint(i * step, starts);
        if (generateLastPoint) AddPoint(1, starts);
    }

    public List<Vector2> GetPoints() => processorPoints.ConvertAll(static p => p.point);

    /// <summary>A lane next to the center line: left for positive numbers, right for negative ones.</summary>
    public List<Vector2> GetPointsWithOffset(float subpath)
    {
        if (processorPoints.Count < 2) throw new ArgumentOutOfRangeException(nameof(subpath), $"{bezier.Object.Path} is too short for lanes.");
        var points = new List<Vector2>(processorPoints.Count);
        for (var i = 0; i < processorPoints.Count; i++)
        {
            // The last point has no next one, so it uses the direction of its neighbor.
            var from = Math.Min(i, processorPoints.Count - 2);
            var way = Vector2.Normalize(processorPoints[from + 1].point - processorPoints[from].point);
            points.Add(processorPoints[i].point + new Vector2(-way.Y, way.X) * (processorPoints[from].width * subpath));
        }
        return points;
    }

    /// <summary>Applies the easing of the curve at this position. Both values are fractions of the path's length.</summary>
    public static float RecalculatePercentage(BezierPath curve, float percentage)
    {
        var curves = curve.NumberOfCurves;
        if (curves == 0) return percentage;
        var along = curve.GetNormalisedT(percentage) * curves;
        var point = curve.GetPointNumber(percentage);
        return curve.points[point].easing is { } easing
            ? curve.GetShareOfLength((point + easing.Evaluate(Math.Clamp(along - point, 0, 1))) / curves)
            : percentage;
    }

    private void AddPoint(float t, float[] starts)
    {
        var from = bezier.GetPointNumber(t);
        var to = Math.Min(from + 1, bezier.NumberOfControlPoints - 1);
        var length = starts[to] - starts[from];
        var width = float.Lerp(WidthAt(from), WidthAt(to), length == 0 ? t : (t - starts[from]) / length);
        processorPoints.Add(new PathBezierProcessorPoint(bezier.GetPathPosition(RecalculatePercentage(bezier, t)), width));
    }

    private float WidthAt(int point) =>
        bezier.points[point].metadata is { overridesDefault: true } own ? own.offsetBetweenSubpaths : configuration.offsetBetweenSubpaths;

    /// <summary>For each control point, the first step on the curve that begins there.</summary>
    private float[] FindStarts(float step)
    {
        var starts = new float[bezier.NumberOfControlPoints];
        var last = 0;
        for (var t = 0f; t < 1; t += step)
        {
            var point = bezier.GetPointNumber(t);
            while (last < point) starts[++last] = t; // a short curve can be between two steps
        }
        starts[^1] = 1;
        return starts;
    }

    public sealed class PathProcessorConfiguration
    {
        public float distanceBetweenPoints;
        public float offsetBetweenSubpaths;
        public int subpathLevels;
    }
}

/// <summary>A point of the center line, and its distance to the next lane.</summary>
public readonly record struct PathBezierProcessorPoint(Vector2 point, float width);
