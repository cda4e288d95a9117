using System.Numerics;

namespace Quellmarch.Units;

/// <summary>Sends its unit around a few points whenever it has nothing else to do.</summary>
public class PatrolPointsScript : ActionBehaviour
{
    public List<Vector2> points = [];

    /// <summary>That of the same unit, if it isn't set.</summary>
    public ChangeRallyPointBehaviourBase? changeRallyPoint;

    private int currentPointIndex;

    public override bool Run()
    {
        if (isActive || Exists(actions) && actions.HasActionRunning()) return false;
        MoveToNextPoint();
        return true;
    }

    /// <summary>One point is no way to go.</summary>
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
