using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Moves its unit between several points while it has nothing else to do.</summary>
public sealed class PatrolPointsScript : ActionBehaviour
{
    public List<Vector2> points = [];

    /// <summary>If none is set, the one on the same unit is used.</summary>
    public ChangeRallyPointBehaviourBase? changeRallyPoint;

    private int currentPointIndex;

    public override bool Run()
    {
        if (isActive || Exists(actions) && actions.HasActionRunning()) return false;
        MoveToNextPoint();
        return true;
    }

    /// <summary>Does nothing if there is only one point.</summary>
    public void MoveToNextPoint()
    {
        if (points.Count < 2 || changeRallyPoint == null) return;
        changeRallyPoint.ChangeRallyPoint(points[currentPointIndex], showFeedback: true);
        currentPointIndex = (currentPointIndex + 1) % points.Count;
    }

    protected override void OnStart()
    {
        if (changeRallyPoint == null) changeRallyPoint = Get<ChangeRallyPointBehaviourBase>();
    }
}
