using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A line made of straight segments. If its ends differ in both directions, it bends halfway.</summary>
public sealed class DependencyLineScript : Component, DependencyLine
{
    private const float Tolerance = 0.5f;
    private const float DropSpeed = 120, DropDistance = 260;
    private const float RushSeconds = 0.35f;

    /// <summary>The template of one segment.</summary>
    public Template dependencyLineTemplate = null!;

    /// <summary>A drop of energy that runs along the line again and again while it is lit.</summary>
    public Image? drop;

    private readonly List<DependencyLine> lines = [];
    private readonly List<Vector2> linePoints = [];
    private Transform onContainer = null!, offContainer = null!; // set in ConfigureContainers
    private bool isLit;
    private double litSince;
    private float length;

    public void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd)
    {
        lines.ForEach(static line => line.Destroy());
        lines.Clear();
        GetDependencyLinePoints(start, end, linePoints);
        length = Math.Abs(start.X - end.X) + Math.Abs(start.Y - end.Y);
        for (var i = 0; i + 1 < linePoints.Count; i++)
        {
            var line = dependencyLineTemplate.Instantiate(Object).Get<DependencyLine>()!;
            line.Configure(linePoints[i], linePoints[i + 1], i == 0, i + 2 == linePoints.Count);
            line.ConfigureContainers(onContainer, offContainer);
            lines.Add(line);
        }
        for (var i = 0; i < linePoints.Count; i++) linePoints[i] = ToLocal(linePoints[i]); // the drop follows when the window moves everything
    }

    public void ConfigureContainers(Transform on, Transform off)
    {
        (onContainer, offContainer) = (on, off);
        foreach (var line in lines) line.ConfigureContainers(on, off);
    }

    public void Activate()
    {
        if (!isLit) litSince = Time.Now;
        isLit = true;
        lines.ForEach(static line => line.Activate());
    }

    public void Deactivate()
    {
        isLit = false;
        lines.ForEach(static line => line.Deactivate());
    }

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

    /// <summary>
    /// The first drop rushes to the end. The others move to the right together in all lines, so that energy seems to flow through the
    /// whole tree.
    /// </summary>
    protected override void OnFrame()
    {
        if (drop == null) return;
        var way = isLit ? FindDrop() : length;
        drop.Enabled = way < length;
        for (var i = 0; i + 1 < linePoints.Count && drop.Enabled; i++)
        {
            var piece = Vector2.Distance(linePoints[i], linePoints[i + 1]);
            if (way <= piece)
            {
                drop.Transform.LocalPosition = new Vector3(Vector2.Lerp(linePoints[i], linePoints[i + 1], way / piece), 0);
                return;
            }
            way -= piece;
        }
    }

    /// <summary>How far the drop has come; beyond the end while there is none.</summary>
    private float FindDrop()
    {
        var rush = (float)(Time.Now - litSince) / RushSeconds;
        if (rush < 1) return rush * length;
        var distance = Math.Max(DropDistance, length);
        var way = (float)(Time.Now * DropSpeed % distance) - linePoints[0].X % distance;
        return (way + distance) % distance;
    }

    private Vector2 ToLocal(Vector2 world)
    {
        var local = Transform.ToLocal(new Vector3(world, 0));
        return new Vector2(local.X, local.Y);
    }
}
