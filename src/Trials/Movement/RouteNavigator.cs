/*
 * Walks a route with a single SegmentNavigator that is handed one segment after another. Steps
 * within a segment are passed on to it, and Enter changes the segment. The route needs at least
 * one segment, as the first is taken at construction.
 */
using Quellmarch.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Follows the segments of a route one after the other, always in the same lane.</summary>
public sealed class RouteNavigator(Route route, int subpath) : Navigator
{
    private readonly SegmentNavigator segmentNavigator = new(route.GetSegment(0), subpath);
    private int currentSegmentIndex;

    public Segment CurrentSegment => route.GetSegment(currentSegmentIndex);

    public Vector2 GetNextStepPosition() => segmentNavigator.GetNextStepPosition();

    public void NextStep()
    {
        // Must not be called once IsOnLastStep is true, as there is no further segment to enter.
        if (segmentNavigator.IsOnLastStep()) Enter(currentSegmentIndex + 1);
        else segmentNavigator.NextStep();
    }

    /// <summary>
    /// With three segments, this needs the index 2 and the last step there.
    /// </summary>
    public bool IsOnLastStep() => currentSegmentIndex == route.GetSegmentCount() - 1 && segmentNavigator.IsOnLastStep();

    public void RecalculateNextStep(Vector3 position) => segmentNavigator.RecalculateNextStep(position);

    public void Reset() => Enter(0);

    public bool IsNearEndStep(int minSteps) => false;

    private void Enter(int segment)
    {
        // Set first, because CurrentSegment reads it in the next line.
        currentSegmentIndex = segment;
        segmentNavigator.SetSegment(CurrentSegment, subpath);
    }
}
