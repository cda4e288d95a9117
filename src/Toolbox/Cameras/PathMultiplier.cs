using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Replaces a curve with several parallel copies.</summary>
[Order(-10)] // before the stage's paths are created from the curves
public sealed class PathMultiplier : Component
{
    public BezierPath? path;

    /// <summary>The number of copies on each side.</summary>
    public int numPaths = 2;

    public float offsetDistance = 15;

    /// <summary>The distance between two points of a copy, as a fraction of the path.</summary>
    public float dist_between_points = 0.025f;

    protected override void OnCreate()
    {
        if (path == null || path.NumberOfControlPoints < 2) return;
        AddCopy(0, path.points);
        for (var i = 1; i <= 2 * numPaths; i++) AddCopy(i, PointsBeside(i % 2 == 1 ? 90 : -90, (i + 1) / 2 * offsetDistance));
        path.points = [];
        path.RecalculateStoredValues();
    }

    private void AddCopy(int number, List<BezierPoint> points)
    {
        var copy = new SceneObject($"{path!.Object.Name}_{number}", path.Object).Add<BezierPath>();
        copy.points = points;
        copy.roadWidth = 0;
    }

    private List<BezierPoint> PointsBeside(float degrees, float distance)
    {
        var points = new List<BezierPoint>();
        var steps = (int)(1 / dist_between_points + 0.001f);
        for (var i = 0; i <= steps; i++)
        {
            var place = path!.GetPathPosition((float)i / steps);
            var back = i < steps ? place - path.GetPathPosition((float)(i + 1) / steps) : path.GetPathPosition((float)(i - 1) / steps) - place;
            var beside = place + Vector2.Normalize(back).Rotate(float.DegreesToRadians(degrees)) * distance;
            points.Add(new BezierPoint { position = path.Transform.ToLocal(beside.ToVector3()).ToVector2() });
        }
        return points;
    }
}
