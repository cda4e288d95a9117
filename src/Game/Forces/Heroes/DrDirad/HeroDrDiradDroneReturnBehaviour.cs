using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Brings a drone back to its doctor when he is farther away than it can shoot. Otherwise, it would stay with its target while he is
/// attacked somewhere else.
/// </summary>
public sealed class HeroDrDiradDroneReturnBehaviour : ActionBehaviour
{
    private PatrolZoneBaseActionBehaviour patrol = null!;
    private NavMovementBehaviour movement = null!;
    private RangeAttackBehaviour attack = null!;

    private Vector2 Place => Transform.Position.ToVector2();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_2;

    public override void RunPassive()
    {
        if (!isActive && IsLeftBehind() && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (patrol.Zone.reference != null && movement.CanMove && !patrol.IsInZone(Place))
        {
            movement.SetDestination(patrol.Zone.GetCenter().ToVector2()); // he may be walking
            if (movement.Move()) return true;
        }
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        movement.StandStill();
    }

    protected override void OnCreate()
    {
        patrol = Get<PatrolZoneBaseActionBehaviour>()!;
        movement = Get<NavMovementBehaviour>()!;
        attack = Get<RangeAttackBehaviour>()!;
    }

    private bool IsLeftBehind() => patrol.Zone.reference != null && movement.CanMove
        && Vector2.Distance(patrol.Zone.GetCenter().ToVector2(), Place) > attack.range.maxRange;
}
