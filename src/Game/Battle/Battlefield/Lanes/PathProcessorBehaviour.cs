using Quellmarch.Engine.Drawing;

namespace Quellmarch.Battlefield;

/// <summary>
/// Contains the curves that enemies follow, and creates the world's paths from them. The paths are numbered in the order of their
/// objects' names: "1 North", "2 South".
/// </summary>
public sealed class PathProcessorBehaviour : Component
{
    public float distanceBetweenPoints = 10;
    public float offsetBetweenSubpaths = 15;

    /// <summary>The number of lanes on each side of a center line.</summary>
    public int defaultSubpathsLevels = 1;

    /// <summary>If this is empty, all paths below this object are used.</summary>
    public List<BezierPath> paths = [];

    /// <summary>Displays the lanes as lines for developers.</summary>
    [Authored] private bool debug = true;

    private List<Path> generated = [];

    public bool Debug { get => debug; set => debug = value; }

    public List<Path> RegenerateWorldPaths()
    {
        generated = GeneratePaths();
        var world = UniqueGameObjects.GetWorld();
        if (world != null)
        {
            world.gamePaths.Clear();
            world.gamePaths.AddRange(generated);
        }
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetActive(false);
        return generated;
    }

    public List<Path> GeneratePaths()
    {
        var curves = paths.Count > 0 ? paths : GetPathBeziers();
        return [.. curves.OrderBy(static curve => curve.Object.Name, StringComparer.Ordinal).Select(GeneratePath)];
    }

    public List<BezierPath> GetPathBeziers()
    {
        var curves = new List<BezierPath>();
        Object.GetAllInChildren(curves, includeInactive: true);
        curves.RemoveAll(static curve => curve.NumberOfControlPoints == 0); // it was replaced by its copies
        return curves;
    }

    protected override void OnCreate() => RegenerateWorldPaths();

    protected override void OnFrame()
    {
        if (!debug || !DebugLines.Shown) return;
        foreach (var path in generated)
            for (var lane = 0; lane < path.SubpathCount; lane++)
                for (var i = 1; i < path.GetSubpath(lane).Points.Count; i++)
                    DebugLines.Line(path.GetNode(lane, i - 1), path.GetNode(lane, i), Color.White);
    }

    private Path GeneratePath(BezierPath curve)
    {
        var metadata = curve.Get<PathBezierProcessorMetadata>();
        var (spacing, levels) = metadata != null && metadata.overridesDefault
            ? (metadata.offsetBetweenSubpaths, metadata.subpathsLevels)
            : (offsetBetweenSubpaths, defaultSubpathsLevels);
        var lanes = PathProcessor.GenerateSubpathsFromBezierPath(curve, distanceBetweenPoints, spacing, levels);
        if (metadata != null) lanes.ForEach(lane => lane.SetLoop(metadata.loop));
        return new Path(lanes);
    }
}
