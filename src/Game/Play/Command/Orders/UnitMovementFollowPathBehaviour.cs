using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Leads a squad along a drawn path, and shows the rest of the path.</summary>
[Requires(typeof(SquadBehaviour))]
public sealed class UnitMovementFollowPathBehaviour : Component
{
    /// <summary>Once the squad is this close to a point, it continues to the next.</summary>
    public float distanceToDestination = 5;

    private readonly Accumulator standing = new() { total = 0.5f }; // how long it waits at a point that can't be reached before it gives up
    private readonly List<Vector2> path = [];
    private SquadBehaviour squad = null!;
    private bool isMoving;

    public void Move(List<Vector2> points)
    {
        path.Clear();
        path.AddRange(points);
        (Enabled, isMoving) = (path.Count > 0, false);
        ShowPath();
    }

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;

    protected override void OnPhysicsStep()
    {
        if (path.Count == 0) return;
        if (!isMoving)
        {
            isMoving = true;
            squad.ChangeSquadPosition(path[0], showFeedback: true);
            return;
        }
        if (squad.IsMoving()) standing.Deplete();
        else standing.Increase(Time.Delta);
        if (Vector2.Distance(squad.Transform.Position.ToVector2(), path[0]) >= distanceToDestination && !standing.IsFull()) return;
        standing.Deplete();
        path.RemoveAt(0);
        ShowPath();
        if (path.Count > 0) squad.ChangeSquadPosition(path[0], showFeedback: false);
        else Enabled = false;
    }

    protected override void OnDisable()
    {
        path.Clear();
        ShowPath();
    }

    private void ShowPath() => UnitMovementDragPathControllerTouchBehaviour.Show(Get<LineRenderer>(), path);
}
