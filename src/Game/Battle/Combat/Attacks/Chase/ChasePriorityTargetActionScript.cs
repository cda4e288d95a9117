using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Makes one member of a squad follow the target marked by the player. <see cref="ChasePriorityTargetSquadScript"/> controls the
/// squad.
/// </summary>
public sealed class ChasePriorityTargetActionScript : ActionBehaviour
{
    private RangeAttack? rangeAttack;
    private NavMovementBehaviour? movement;
    private TargetableBehaviour? target;
    private Vector2? destination; // applied in the next run
    private float approachRange;

    public void SetTarget(TargetableBehaviour? target) => this.target = target;

    public void SetApproachRange(float range) => approachRange = range;

    public float GetApproachRange() => approachRange;

    /// <summary>Also before the chase has begun, because without a destination it would end immediately.</summary>
    public void SetDestination(Vector2 destination)
    {
        if (target != null) this.destination = destination;
    }

    public void StopChasing()
    {
        if (isActive) StopRunning();
    }

    public override void RunPassive()
    {
        if (!isActive && target != null && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (target == null) return false;
        var aim = Exists(rangeAttack) ? rangeAttack.GetAttackTarget() : null;
        if (aim != null && aim.GetTarget() != target) aim.LoseTarget();
        // The attack takes over and finds the target itself.
        if (target.CollidesRange(Transform.Position.ToVector2(), approachRange) || movement == null || !isActive) return false;
        if (destination is { } place)
        {
            movement.SetDestination(place);
            destination = null;
        }
        return movement.Move();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null && IsRunning()) movement.StandStill(); // otherwise somebody else is walking, for example an order
        destination = null;
        target = null;
    }

    protected override void OnCreate()
    {
        rangeAttack = GetInChildren<RangeAttack>();
        movement = GetInChildren<NavMovementBehaviour>();
    }
}
