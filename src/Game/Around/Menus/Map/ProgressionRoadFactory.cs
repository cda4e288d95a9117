using Quellmarch.Battlefield;

namespace Quellmarch.Menus;

/// <summary>Places dots along the curves that are drawn on a planet.</summary>
public sealed class ProgressionRoadFactory
{
    public List<ProgressionRoad> CreateRoads(IEnumerable<BezierPath> curves, Template pointTemplate, SceneObject parent, float distanceBetweenPoints) =>
        [.. curves.Select(curve => CreateRoad(curve, pointTemplate, parent, distanceBetweenPoints))];

    /// <summary>There is no dot at the end of the curve, because the next marker is there.</summary>
    public ProgressionRoad CreateRoad(BezierPath curve, Template pointTemplate, SceneObject parent, float distanceBetweenPoints)
    {
        var processor =
            new PathBezierProcessor(curve, new() { distanceBetweenPoints = distanceBetweenPoints, offsetBetweenSubpaths = 1 }) { generateLastPoint = false };
        processor.GeneratePoints();
        return new ProgressionRoad(pointTemplate, parent, processor.GetPoints());
    }
}
