namespace Quellmarch.Menus;

/// <summary>A line made of straight segments. If its ends differ in both directions, it bends halfway.</summary>
public sealed class DependencyLineScript : Component, DependencyLine
{
    private const float Tolerance = 0.5f;

    /// <summary>The template of one segment.</summary>
    public Template dependencyLineTemplate = null!;

    private readonly List<DependencyLine> lines = [];
    private readonly List<Vector2> linePoints = [];
    private Transform onContainer = null!, offContainer = null!; // set in ConfigureContainers

    public void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd)
    {
        lines.ForEach(static line => line.Destroy());
        lines.Clear();
        GetDependencyLinePoints(start, end, linePoints);
        for (var i = 0; i + 1 < linePoints.Count; i++)
        {
            var line = dependencyLineTemplate.Instantiate(Object).Get<DependencyLine>()!;
            line.Configure(linePoints[i], linePoints[i + 1], i == 0, i + 2 == linePoints.Count);
            line.ConfigureContainers(onContainer, offContainer);
            lines.Add(line);
        }
    }

    public void ConfigureContainers(Transform on, Transform off)
    {
        (onContainer, offContainer) = (on, off);
        foreach (var line in lines) line.ConfigureContainers(on, off);
    }

    public void Activate() => lines.ForEach(static line => line.Activate());

    public void Deactivate() => lines.ForEach(static line => line.Deactivate());

    void DependencyLine.Destroy() => Object.Destroy();

    public static void GetDependencyLinePoints(Vector2 start, Vector2 end, List<Vector2> points)
    {
        points.Clear();
        points.Add(start);
        if (Math.Abs(start.Y - end.Y) > Tolerance && Math.Abs(start.X - end.X) > Tolerance)
        {
            var middle = (start.X + end.X) / 2;
            points.Add(start with { X = middle });
            points.Add(end with { X = middle });
        }
        points.Add(end);
    }
}
