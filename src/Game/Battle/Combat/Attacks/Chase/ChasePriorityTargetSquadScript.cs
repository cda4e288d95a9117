using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Moves a squad toward a target marked by the player, even if it is slightly outside the squad's range, until it can be attacked. Nobody
/// follows it onto a trap or through a closed barrier.
/// </summary>
[Requires(typeof(SquadBehaviour))]
public sealed class ChasePriorityTargetSquadScript : Component, TargetSearcherValidator
{
    /// <summary>The target has to be inside the range, not at its edge.</summary>
    public const float PartOfRange = 0.9f;

    // Some units shoot as far as they see. They follow an enemy who walks away before he is out of sight, and come close enough for some shots.
    private const float PartOfSight = 0.8f;
    private const float PartOfSightAfterwards = 0.65f;

    private readonly Accumulator findChaseTargetCooldown = new() { total = 0.75f };
    private readonly Accumulator updateMovementDestinationCooldown = new() { total = 0.5f };
    private readonly Range extendedRange = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams targetSearcherParameters = new();
    private SquadBehaviour squad = null!;
    private PoolableStructReference<TargetableBehaviour> target;
    private SquadOrder? order; // for which the target was found
    private bool isActive;

    /// <summary>False for channellers: a ball of energy would fly after its target without ever arriving.</summary>
    public bool CanChase => squad.squadSlots.Exists(static slot => slot.chasePriorityTarget is { Exists: true, Enabled: true });

    private Vector2 Position => Transform.Position.ToVector2();

    /// <summary>Sends the squad against this target, which it chases at any distance instead of searching for one; null ends that.</summary>
    public void SetForcedTarget(TargetableBehaviour? t) => squad.Order.Target = t;

    public void SetTarget(TargetableBehaviour? t)
    {
        target.Reference = t;
        for (var i = 0; i < squad.squadSlots.Count; i++)
        {
            var member = squad.squadSlots[i].chasePriorityTarget;
            if (member == null) continue;
            member.SetTarget(t);
            member.SetApproachRange(GetApproachRange() - squad.separation); // otherwise the squad's center could stay out of reach behind him
        }
    }

    public Range GetRange() => squad.attackRange;

    public Vector2 GetRangeCenter() => Position;

    public float GetApproachRange()
    {
        var range = PartOfRange * squad.attackRange.maxRange;
        return squad.targetable != null && target.Reference is { } enemy && enemy == squad.Order.Enemy && IsLeaving(enemy)
            ? Math.Min(range, (isActive ? PartOfSightAfterwards : PartOfSight) * squad.targetable.visionRange) : range;
    }

    public bool IsTargetInRange() => this.target.Reference is { } target && target.CollidesRange(Position, GetApproachRange());

    public bool IsSquadAlive()
    {
        for (var i = 0; i < squad.squadSlots.Count; i++)
            if (squad.squadSlots[i].unit is { Exists: true } unit && unit.ActiveInScene) return true;
        return false;
    }

    /// <summary>At least one member has to be able to attack it.</summary>
    public bool IsValidTarget(TargetableBehaviour t)
    {
        for (var i = 0; i < squad.squadSlots.Count; i++)
        {
            var unit = squad.squadSlots[i].unit;
            var attack = unit == null ? null : unit.Get<RangeAttack>();
            if (Exists(attack) && attack.ValidateTarget(extendedRange, Position, t)) return true;
        }
        return false;
    }

    /// <summary>Whether the squad goes to somebody whom the player has marked.</summary>
    public bool GoesTo(TargetableBehaviour marked) =>
        CanChase && targetSearcher.ValidateTarget(targetSearcherParameters, extendedRange, Position, marked) && CanFollow(marked);

    public void StopChasing()
    {
        for (var i = 0; i < squad.squadSlots.Count; i++)
            if (squad.squadSlots[i].chasePriorityTarget is { Exists: true } member) member.StopChasing();
        isActive = false;
        SetTarget(null);
    }

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;

    protected override void OnStart()
    {
        targetSearcher.Init();
        var p = targetSearcherParameters;
        p.source = squad.targetable;
        p.transform = Transform;
        p.smartTarget = false;
        p.targetType = TargetType.All;
        p.checkStraightNavPath = true;
        p.checkInsideVision = true;
        p.manualPriorityFilter = TargetSearcherParams.ManualPriorityFilter.OnlyManual;
        p.movementTargetType = MovementSpaceType.All;
        p.targetAllianceType = PlayerAllianceType.Enemy;
        p.validator = this;
    }

    protected override void OnPhysicsStep()
    {
        if (squad.Order != order) StopChasing();
        order = squad.Order;
        if (squad.attackRange.maxRange > 0 && IsSquadAlive()) FindTarget();
        if (!isActive && target.Reference != null && !IsTargetInRange())
        {
            isActive = true;
            updateMovementDestinationCooldown.Fill();
        }
        if (!ContinueChase()) StopChasing();
    }

    private void FindTarget()
    {
        if (!findChaseTargetCooldown.IsDue(Time.Delta)) return;
        extendedRange.minRange = squad.attackRange.minRange;
        extendedRange.maxRange = squad.attackRange.maxRange + Utils.PRIORITY_TARGET_CHASE_RANGE_INCREMENT;
        var forced = squad.Order.Enemy;
        var found = forced != null ? forced : targetSearcher.FindTarget(targetSearcherParameters, extendedRange, Position);
        SetTarget(found != null && (found.CollidesRange(Position, GetApproachRange()) || CanFollow(found)) ? found : null);
    }

    private bool IsLeaving(TargetableBehaviour enemy) => enemy.NavMovementBehaviour is { Exists: true } movement
        && Vector2.Dot(movement.GetCurrentVelocity(), enemy.GetPosition() - Position) > 0;

    private bool CanFollow(TargetableBehaviour target)
    {
        for (var i = 0; i < squad.squadSlots.Count; i++)
        {
            var unit = squad.squadSlots[i].unit;
            if (unit != null && unit.GetTargetable() is { } member && !member.CanLeapTo(target.GetPosition())) return false;
        }
        return true;
    }

    private bool ContinueChase()
    {
        var target = this.target.Reference;
        if (!isActive || target == null || !IsSquadAlive()) return false;
        SetTarget(target);
        if (IsTargetInRange()) return false;
        updateMovementDestinationCooldown.Increase(Time.Delta);
        if (!updateMovementDestinationCooldown.IsFull()) return true;
        updateMovementDestinationCooldown.Reset();
        if (!CanFollow(target)) return false;
        for (var i = 0; i < squad.squadSlots.Count; i++)
            if (squad.squadSlots[i].chasePriorityTarget is { Exists: true } member) member.SetDestination(target.GetPosition());
        return true;
    }
}
