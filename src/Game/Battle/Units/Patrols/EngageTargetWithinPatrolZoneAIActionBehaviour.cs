using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Units;

/// <summary>Moves a guard toward an enemy that enters its zone, until its attack action takes over.</summary>
public sealed class EngageTargetWithinPatrolZoneAIActionBehaviour : ActionBehaviour
{
    private const float recalculateTargetDistance = 10;

    public HealthBehaviour? health;
    public NavMovementBehaviour? movement;
    public PatrolZoneAIActionBehaviour? patrolZoneAiAction;
    public FollowPathBehaviour? followPath;

    private readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly Range range = new();
    private RangeAttack? rangeAttack;
    private PoolableStructReference<TargetableBehaviour> target;
    private Vector2? lastTargetPosition;

    /// <summary>True if the target was set from outside. The guard then follows it everywhere.</summary>
    public bool ForcedTarget { get; private set; }

    /// <summary>For units that change their attack; the default is the first one.</summary>
    public RangeAttack? RangeAttack { set => rangeAttack = value; }

    private PatrolZoneBehaviourBase? Zone => patrolZoneAiAction == null ? null : patrolZoneAiAction.GetPatrolZone();
    private bool FightsHandToHand => Exists(rangeAttack) && rangeAttack.Damage.rangeType == RangeType.Melee;

    /// <summary>With validation, only accepts targets that the attack could hit, regardless of their distance.</summary>
    public bool SetTarget(TargetableBehaviour? newTarget, bool validate)
    {
        if (validate && newTarget != null && Exists(rangeAttack) && !rangeAttack.ValidateTarget(newTarget)) return false;
        target.Reference = newTarget;
        if (Zone is EnemiesPatrolZoneBehaviour zone) zone.OnEnemiesSent();
        return true;
    }

    public void ForceTarget(TargetableBehaviour newTarget)
    {
        if (SetTarget(newTarget, validate: true)) ForcedTarget = true;
    }

    /// <summary>Units with ranged attacks can shoot on the way.</summary>
    public override bool ShouldContinueActionsExecution() => !FightsHandToHand;

    public override void RunPassive()
    {
        base.RunPassive();
        if (ForcedTarget && !isActive && !HasLivingTarget()) ForcedTarget = false; // he was still shooting at somebody else
        var zone = Zone;
        if (!Exists(rangeAttack) || zone == null) return;
        range.maxRange = zone.range;
        findTargetCooldown.Increase(Time.Delta);
        if (HasLivingTarget()) ReconsiderForcedTarget(rangeAttack);
        else FindTarget(rangeAttack, zone);
    }

    public override bool Run()
    {
        if (health != null && !health.IsAlive() || !Exists(rangeAttack) || movement == null || !movement.CanMove) return false;
        if (Exists(actions) && !actions.CanStopRunningAction(this) || !HasLivingTarget() || HasLeftZone()) return false;
        if (isActive)
        {
            if (movement.Move()) return true;
        }
        // Stopping a different action may have cleared the target.
        else if ((!Exists(actions) || actions.StopRunningAction(this)) && target.Reference is { } found)
        {
            UpdateDestination(movement, found);
            return isActive = true;
        }
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (FightsHandToHand) rangeAttack!.SetFindTarget(true);
        if (movement != null) movement.StandStill();
        lastTargetPosition = null;
        target.Reference = null;
        ForcedTarget = false;
    }

    public override void Reset()
    {
        base.Reset();
        target.Reference = null;
        ForcedTarget = false;
    }

    protected override void OnEnable()
    {
        if (health == null) health = Get<HealthBehaviour>();
        if (movement == null) movement = Get<NavMovementBehaviour>();
        if (patrolZoneAiAction == null) patrolZoneAiAction = Get<PatrolZoneAIActionBehaviour>();
        if (!Exists(rangeAttack)) rangeAttack = Get<RangeAttack>();
        if (followPath == null) followPath = Get<FollowPathBehaviour>();
    }

    private bool HasLivingTarget()
    {
        var t = target.Reference;
        return t != null && t.health != null && t.health.IsAlive() && t.IsActiveAndEnabled;
    }

    private void ReconsiderForcedTarget(RangeAttack attack)
    {
        if (!ForcedTarget || !findTargetCooldown.IsFull()) return;
        attack.FindClosestTarget();
        findTargetCooldown.Reset();
        if (attack.GetAttackTarget().HasTarget()) SetTarget(attack.GetAttackTarget().GetTarget(), validate: true);
    }

    /// <summary>Ignores targets that the attack can reach from here, because the attack action handles them.</summary>
    private void FindTarget(RangeAttack attack, PatrolZoneBehaviourBase zone)
    {
        if (attack.IsActive || !findTargetCooldown.IsFull()) return;
        findTargetCooldown.Reset();
        if (ForcedTarget) return;
        var found = attack.TargetSearcher.FindTarget(attack.TargetSearcherParams, range, zone.GetCenter().ToVector2());
        if (found != null && !attack.CanAttackTarget(found)) SetTarget(found, validate: false);
    }

    private bool HasLeftZone()
    {
        var zone = Zone;
        return !ForcedTarget && zone != null && !IsInZone(zone, Transform.Position.ToVector2()) && !IsInZone(zone, target.Reference!.GetPosition());
    }

    private static bool IsInZone(PatrolZoneBehaviourBase zone, Vector2 position) =>
        Vector2.Distance(zone.GetCenter().ToVector2(), position) <= zone.range;

    private void UpdateDestination(NavMovementBehaviour movement, TargetableBehaviour target)
    {
        var position = target.GetPosition();
        if (lastTargetPosition is { } last && Vector2.Distance(last, position) <= recalculateTargetDistance) return;
        lastTargetPosition = position;
        movement.SetDestination(position + ChaseTargetActionScript.GetDestinationOffset(target, rangeAttack!));
        if (FightsHandToHand) rangeAttack!.SetFindTarget(false);
    }
}
