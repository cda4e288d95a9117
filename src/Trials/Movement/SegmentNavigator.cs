using Quellmarch.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Follows one segment of a path.</summary>
public sealed class SegmentNavigator(Segment segment, int lane) : Navigator
{
    private Segment segment = segment;
    private SubpathNavigator subpathNavigator = Begin(segment, lane);

    public void SetSegment(Segment segment, int lane) => (this.segment, subpathNavigator) = (segment, Begin(segment, lane));

    public Vector2 GetNextStepPosition() => subpathNavigator.GetNextStepPosition();

    public void NextStep() => subpathNavigator.NextStep();

    public bool IsOnLastStep() => subpathNavigator.CurrentPathNode >= segment.toPointIndex;

    public void RecalculateNextStep(Vector3 position) => subpathNavigator.RecalculateNextStep(position);

    public void Reset() => subpathNavigator.CurrentPathNode = segment.fromPointIndex;

    public bool IsNearEndStep(int minSteps) => false;

    private static SubpathNavigator Begin(Segment segment, int lane) =>
        new(segment.path.GetSubpath(lane), Utils.NO_PATH) { CurrentPathNode = segment.fromPointIndex };
}
