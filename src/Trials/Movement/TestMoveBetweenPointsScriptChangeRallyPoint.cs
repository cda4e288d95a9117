using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Orders its unit to one of two places, and from there to the other.</summary>
internal sealed class TestMoveBetweenPointsScriptChangeRallyPoint : Component
{
    public Vector2 start, end;

    private ChangeRallyPointBehaviourBase changeRallyPoint = null!;
    private bool movingToEnd;

    public void ChangeDestination()
    {
        movingToEnd = !movingToEnd;
        changeRallyPoint.ChangeRallyPoint(movingToEnd ? end : start, showFeedback: true);
    }

    protected override void OnCreate()
    {
        changeRallyPoint = Get<ChangeRallyPointBehaviourBase>()!;
        changeRallyPoint.EventRallyPointReached.Add((_, _) => ChangeDestination());
    }

    protected override void OnStart() => ChangeDestination();
}
