namespace Quellmarch.Battlefield;

public static class PathProcessor
{
    /// <summary>The lanes of a curve: its center line, and then the left and right lane of each level.</summary>
    public static List<Subpath> GenerateSubpathsFromBezierPath(BezierPath bezierPath,
        float distanceBetweenPoints, float offsetBetweenSubpaths, int subpathsLevels)
    {
        var processor = new PathBezierProcessor(bezierPath, new PathBezierProcessor.PathProcessorConfiguration
        {
            distanceBetweenPoints = distanceBetweenPoints, offsetBetweenSubpaths = offsetBetweenSubpaths, subpathLevels = subpathsLevels,
        });
        processor.GeneratePoints();
        var lanes = new List<Subpath> { new(processor.GetPoints()) };
        for (var level = 1; level <= subpathsLevels; level++)
        {
            lanes.Add(new Subpath(processor.GetPointsWithOffset(level)));
            lanes.Add(new Subpath(processor.GetPointsWithOffset(-level)));
        }
        return lanes;
    }
}
