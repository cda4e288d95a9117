using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Combat;

// Whom it attacks, and how far it reaches. A target is taken when there is none, by FindClosestTarget, and kept until
// CanAttackTarget says no. Everything else that searches (chases, patrols) asks FindBestTarget and leaves the target alone.
public partial class RangeAttackBehaviour
{
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    [Authored] protected readonly TargetSearcherParams searcherParams = new();

    private readonly Accumulator loseTargetCooldown = new() { total = Utils.RATE_LOSE_TARGET_TIME };
    private readonly Range temporaryRange = new();
    private bool findTargetEnabled = true;

    public TargetSearcher TargetSearcher => targetSearcher;
    public TargetSearcherParams TargetSearcherParams => searcherParams;

    private SquadBehaviour? Squad => squadMemberBehaviour == null ? null : squadMemberBehaviour.squad;

    /// <summary>Those who fight hand to hand each have their own reach; the others shoot as far as their squad, from its center.</summary>
    private SquadBehaviour? ShootingSquad => damage.rangeType == RangeType.Melee ? null : Squad;

    /// <summary>A squad that is switched off, as that of a gun without legs, keeps no time.</summary>
    private bool MustWaitForItsTurn => Squad is { Exists: true } squad && squad.IsActiveAndEnabled && !squad.squadFireCooldown.IsFull();

    public AttackTarget GetAttackTarget() => attackTarget;
    public TargetableBehaviour? GetTarget() => attackTarget.GetTarget();
    public virtual bool HasTarget() => attackTarget.HasTarget();
    public void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);
    public void LoseTarget() => attackTarget.LoseTarget();

    public Vector2 GetPosition() => targetable != null ? targetable.GetPosition() : Transform.LocalPosition.ToVector2();

    public override Vector2 GetFireDirection()
    {
        var target = GetTarget();
        return target == null ? Vector2.Zero : target.GetPosition() - GetPosition();
    }

    /// <summary>With everything that adds to it. Good until the next call.</summary>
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

    /// <summary>Within its own range, whatever adds to that.</summary>
    public virtual void CollectValidTargets(List<TargetableBehaviour> targets) =>
        targetSearcher.CollectValidTargets(searcherParams, range, GetRangeCenter(), targets);

    /// <summary>Off while something else chooses the targets.</summary>
    public void SetFindTarget(bool enabled) => findTargetEnabled = enabled;

    /// <summary>Whether the gun, if it has to turn, points at the target.</summary>
    public virtual bool IsTargetInFireAngle()
    {
        var target = GetTarget();
        return rotationTracking == null || target == null || rotationTracking.IsInAngle(GetPosition(), target.GetPosition());
    }

    /// <summary>For units that move while they shoot: whether a target that leaves the range is lost.</summary>
    public virtual bool ShouldLoseTargetOnLeaveRange() => !useCooldownForLoseTargetOnLeaveRange || damageCooldown.IsReady();

    protected virtual bool ShouldFindTarget() => true;

    protected virtual bool ShouldLoseTargetIfCantAttackOnRunPassive() => true;

    protected virtual void UpdateSearcherParams()
    {
        if (prioritizeStructures && searcherParams.priorityTargetType == TargetType.All) searcherParams.priorityTargetType = TargetType.Structure;
        searcherParams.smartTarget = smartTarget;
    }

    /// <summary>Drops a target that can't be attacked any more. That costs a search, so it is asked four times a second.</summary>
    private void CheckTargetNowAndThen()
    {
        if (!HasTarget() || !loseTargetCooldown.IsFull()) return;
        loseTargetCooldown.Reset();
        if (!CanAttackTarget(GetTarget())) LoseTarget();
    }

    /// <summary>Whether there is somebody worth the rest of the shot.</summary>
    private bool IsShotWorthwhile()
    {
        if (!validateTargetBeforePlayAnimation) return true;
        var target = GetTarget();
        if (target != null && !target.IsAlive()) LoseTarget();
        CheckTargetNowAndThen();
        return HasTarget();
    }

    /// <summary>
    /// Keeps the target or finds one, if it is time to. Members of a squad take turns at it. Their further shots don't count
    /// there: one man with a fast gun would keep all others from ever finding a target.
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
        if (Squad != null) Squad.squadFireCooldown.Reset();
        return true;
    }
}
