using Quellmarch.Battlefield;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Sends a unit to a control point to capture it, and then to guard it.</summary>
public sealed class CaptureCheckpointAIActionBehaviour : ActionBehaviour
{
    private const float SamePlace = 10;
    private const float NearestPart = 0.35f, FarthestPart = 0.75f; // shares of the capture range

    public NavMovementBehaviour? movement;
    public PatrolZoneAIActionBehaviour? patrolZoneAIBehaviour;
    public TargetableBehaviour? targetable;
    public CheckpointScript? checkpoint;

    private HealthBehaviour? health;
    private Vector2 destination;

    private Vector2 Position => Transform.Position.ToVector2();

    public override bool Run()
    {
        if (health != null && !health.IsAlive()) return false;
        if (checkpoint == null || movement == null)
        {
            if (isActive) StopRunning();
            return false;
        }
        if (!isActive) return !IsTaken(checkpoint) && !IsCapturing(checkpoint) && GoThere(movement, checkpoint);
        if (movement.Move()) return true;
        if (patrolZoneAIBehaviour != null && Vector2.Distance(Position, destination) <= SamePlace)
            patrolZoneAIBehaviour.SetPatrolZone(checkpoint.Get<PatrolZoneBehaviourBase>());
        StopRunning();
        return true;
    }

    protected override void OnCreate() => health = Get<HealthBehaviour>();

    protected override void OnEnable()
    {
        if (movement == null) movement = Get<NavMovementBehaviour>();
        if (patrolZoneAIBehaviour == null) patrolZoneAIBehaviour = Get<PatrolZoneAIActionBehaviour>();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    /// <summary>Once this is true, the unit only guards the point.</summary>
    private bool IsTaken(CheckpointScript point) => targetable != null && point.currentPlayer == targetable.playerName;

    /// <summary>The unit doesn't have to do anything except be there.</summary>
    private bool IsCapturing(CheckpointScript point)
    {
        var capturable = point.capturableScript!;
        return Vector2.Distance(Position, point.Transform.Position.ToVector2()) < capturable.range
            && targetable != null && capturable.capturePlayer == targetable.playerName;
    }

    private bool GoThere(NavMovementBehaviour movement, CheckpointScript point)
    {
        var distance = Rng.Range(NearestPart, FarthestPart) * point.capturableScript!.range;
        destination = point.Transform.Position.ToVector2().RandomInRange(distance);
        movement.SetDestination(destination);
        return isActive = true;
    }
}
