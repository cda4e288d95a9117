using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Walks between random places within a zone and waits at each of them. Does nothing until it has a zone.</summary>
public class PatrolZoneBaseActionBehaviour : ActionBehaviour
{
    /// <summary>As a fraction of the zone's range.</summary>
    public static readonly float patrolZoneMaxPointDistanceConstant = 0.9f;

    private const float NearestPoint = 0.1f;

    private readonly PatrolZone zone = new();
    private readonly Accumulator holdPositionCooldown = new() { total = 1 };
    private HealthBehaviour? health;

    /// <summary>The waiting time at each place.</summary>
    public Accumulator HoldPositionCooldown => holdPositionCooldown;
    public NavMovementBase? NavMovement { get; set; }

    /// <summary>The guarded area. It has no reference if there is none.</summary>
    public PatrolZone Zone => zone;

    /// <summary>Sends the unit there with its next decision.</summary>
    public void SetPatrolZone(SceneObject reference, float range, Vector2 offset)
    {
        (zone.reference, zone.range, zone.offset) = (reference, range, offset);
        holdPositionCooldown.Fill();
    }

    /// <summary>From now on, the unit never waits.</summary>
    public void DisableHoldPosition()
    {
        holdPositionCooldown.total = 0;
        holdPositionCooldown.Fill();
    }

    /// <summary>Uses the distance on the screen, where zones are round.</summary>
    public bool IsInZone(Vector2 position) => Vector2.DistanceSquared(zone.GetCenter().ToVector2(), position) < zone.range * zone.range;

    /// <summary>The patrol ends when the unit finds a target.</summary>
    public override bool ShouldContinueActionsExecution() => true;

    public override void Reset()
    {
        base.Reset();
        zone.reference = null;
    }

    public override bool Run()
    {
        if (health != null && !health.IsAlive() || Exists(actions) && !actions.CanStopRunningAction(this)) return false;
        if (zone.reference == null || !Exists(NavMovement) || !NavMovement.CanMove)
        {
            if (isActive) StopRunning();
            return false;
        }
        if (!isActive) return StartWalk(NavMovement);
        if (NavMovement.Move()) return true;
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (Exists(NavMovement)) NavMovement.StandStill();
    }

    protected override void OnCreate() => health = Get<HealthBehaviour>();

    protected override void OnEnable()
    {
        if (!Exists(NavMovement)) NavMovement = Get<NavMovementBase>();
    }

    private bool StartWalk(NavMovementBase movement)
    {
        if (IsInZone(Transform.Position.ToVector2()))
        {
            holdPositionCooldown.Increase(Time.Delta);
            if (!holdPositionCooldown.IsFull()) return false;
        }
        var distance = Rng.Range(NearestPoint, patrolZoneMaxPointDistanceConstant) * zone.range;
        movement.SetDestination(zone.GetCenter().ToVector2().RandomInRange(distance));
        holdPositionCooldown.Reset();
        return isActive = true;
    }
}
