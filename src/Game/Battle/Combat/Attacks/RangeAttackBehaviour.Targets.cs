using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Combat;

// The targets and the range. If there is no target, FindClosestTarget selects one, which is kept until CanAttackTarget
// returns false. All other searches (chases, patrols) use FindBestTarget and don't change the target.
public partial class RangeAttackBehaviour
{
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    [Authored] protected readonly TargetSearcherParams searcherParams = new();

    private readonly Accumulator loseTargetCooldown = new() { total = Utils.RATE_LOSE_TARGET_TIME };
    private readonly Range temporaryRange = new();
    private bool findTargetEnabled = true;

    public TargetSearcher TargetSearcher => targetSearcher;
    public TargetSearcherParams TargetSearcherParams => searcherParams;
    public MovementSpaceType TargetSpace => searcherParams.movementTargetType;
    public TargetType TargetKind => searcherParams.targetType;

    private SquadBehaviour? Squad => squadMemberBehaviour == null ? null : squadMemberBehaviour.squad;

    /// <summary>Units with melee attacks each have their own range. The others use that of their squad, measured from its center.</summary>
    private SquadBehaviour? ShootingSquad => damage.rangeType == RangeType.Melee ? null : Squad;

    /// <summary>Melee hits don't have to be spread over time. An inactive squad has no timing, for example that of a gun without legs.</summary>
    private bool MustWaitForItsTurn => ShootingSquad is { Exists: true } squad && squad.IsActiveAndEnabled && !squad.Turns.IsTurnOf(Object);

    public AttackTarget GetAttackTarget() => attackTarget;
    public TargetableBehaviour? GetTarget() => attackTarget.GetTarget();
    public virtual bool HasTarget() => attackTarget.HasTarget();
    public bool IsCurrentTarget(SceneObject o) => GetTarget() is { Exists: true } target && target.Object == o;
    public void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);
    public void LoseTarget() => attackTarget.LoseTarget();

    /// <summary>Drops a target that can't be attacked anymore.</summary>
    public virtual void LoseTargetCheck()
    {
        if (!CanAttackTarget(GetTarget())) LoseTarget();
    }

    public Vector2 GetPosition() => targetable != null ? targetable.GetPosition() : Transform.LocalPosition.ToVector2();

    public override Vector2 GetFireDirection()
    {
        var target = GetTarget();
        return target == null ? Vector2.Zero : target.GetPosition() - GetPosition();
    }

    /// <summary>Includes all bonuses. Valid until the next call.</summary>
    public virtual Range GetRange()
    {
        var squad = ShootingSquad;
        temporaryRange.SetRange(squad != null ? squad.attackRange : range);
        if (rangeMultiplier != null) rangeMultiplier.ApplyToRange(temporaryRange);
        return temporaryRange;
    }

    public virtual Vector2 GetRangeCenter()
    {
        if (rangeCenterTransform != null) return rangeCenterTransform.Position.ToVector2();
        var squad = ShootingSquad;
        return squad != null ? squad.Transform.Position.ToVector2() : GetPosition();
    }

    public virtual float GetEffectiveRange() => range.maxRange * (rangeMultiplier == null ? 1 : rangeMultiplier.rangeMultiplier);

    public virtual void FindClosestTarget() => FindClosestTarget(GetRange(), GetRangeCenter());

    public virtual void FindClosestTarget(Range range, Vector2 rangeCenter)
    {
        LoseTarget();
        SetTarget(FindBestTarget(range, rangeCenter));
    }

    public virtual TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        if (!CanAttack) return null;
        UpdateSearcherParams();
        return targetSearcher.FindTarget(searcherParams, range, rangeCenter);
    }

    public virtual bool CanAttackTarget(TargetableBehaviour? target)
    {
        if (!CanAttack) return false;
        UpdateSearcherParams();
        return targetSearcher.ValidateTarget(searcherParams, GetRange(), GetRangeCenter(), target);
    }

    public virtual bool ValidateTarget(Range range, Vector2 rangeCenter, TargetableBehaviour? t) =>
        targetSearcher.ValidateTarget(searcherParams, range, rangeCenter, t);

    public virtual bool ValidateTarget(TargetableBehaviour? t) => targetSearcher.ValidateTarget(searcherParams, null, Vector2.Zero, t);

    /// <summary>Uses the attack's own range without bonuses.</summary>
    public virtual void CollectValidTargets(List<TargetableBehaviour> targets) =>
        targetSearcher.CollectValidTargets(searcherParams, range, GetRangeCenter(), targets);

    /// <summary>Has to be false while something else selects the targets.</summary>
    public void SetFindTarget(bool enabled) => findTargetEnabled = enabled;

    /// <summary>Whether a rotating gun points at the target; otherwise always true.</summary>
    public virtual bool IsTargetInFireAngle()
    {
        var target = GetTarget();
        return rotationTracking == null || target == null || rotationTracking.IsInAngle(GetPosition(), target.GetPosition());
    }

    /// <summary>For units that move while they shoot: whether they lose a target that leaves the range.</summary>
    public virtual bool ShouldLoseTargetOnLeaveRange() => !useCooldownForLoseTargetOnLeaveRange || damageCooldown.IsReady();

    protected virtual bool ShouldFindTarget() => true;

    protected virtual bool ShouldLoseTargetIfCantAttackOnRunPassive() => true;

    protected virtual void UpdateSearcherParams()
    {
        if (prioritizeStructures && searcherParams.priorityTargetType == TargetType.All) searcherParams.priorityTargetType = TargetType.Structure;
        searcherParams.smartTarget = smartTarget;
    }

    /// <summary>This requires a search, so it only happens four times per second.</summary>
    private void CheckTargetNowAndThen()
    {
        if (!HasTarget() || !loseTargetCooldown.IsFull()) return;
        loseTargetCooldown.Reset();
        if (bulletsToFire > 1 && findTargetEnabled && FindChosen() is { Exists: true } chosen) SetTarget(chosen); // a magazine can last for seconds
        else LoseTargetCheck();
    }

    /// <summary>Whom the player has chosen, if he is in reach: the enemy of the unit's order or, unless its target is marked too, one who is marked.</summary>
    private TargetableBehaviour? FindChosen()
    {
        if (targetable == null || targetable.GetPlayerController() is not { Exists: true } player) return null;
        if (targetable.ManualTargetMove is { Exists: true } enemy && CanAttackTarget(enemy))
            return Squad is { Order.CanWait: true } && GetTarget() is { targetType: TargetType.Unit } ? null : enemy;
        if (GetTarget() is { Exists: true } current && player.IsManualTarget(current)) return null;
        foreach (var marked in player.GetManualTargets())
            if (CanAttackTarget(marked)) return marked;
        return null;
    }

    /// <summary>Cancels a shot that hasn't been fired yet if its target is gone. Once fired, it counts.</summary>
    private bool IsShotWorthwhile()
    {
        if (!validateTargetBeforePlayAnimation || firePerformed) return true;
        var target = GetTarget();
        if (target != null && !target.IsAlive()) LoseTarget();
        CheckTargetNowAndThen();
        return HasTarget();
    }

    /// <summary>
    /// Keeps the target or, at the right time, finds a new one. The members of a squad take turns at searching. Their later shots
    /// don't affect that, because a single member with a fast gun would keep the others from ever finding a target.
    /// </summary>
    private bool AcquireTarget()
    {
        CheckTargetNowAndThen();
        findTargetCooldown.Increase(Time.Delta);
        if (HasTarget()) return !smartTarget || CanAttack && findTargetEnabled;
        if (!CanAttack || !findTargetEnabled || !findTargetCooldown.IsFull()) return false;
        if (MustWaitForItsTurn || !ShouldFindTarget()) return false;
        findTargetCooldown.Reset();
        FindClosestTarget();
        if (!HasTarget()) return false;
        if (Squad != null) Squad.Turns.End(Object);
        return true;
    }
}
