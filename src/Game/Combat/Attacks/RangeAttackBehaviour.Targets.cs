using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Combat;

// Whom it attacks, and how far it reaches.
public partial class RangeAttackBehaviour
{
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    [Authored] protected readonly TargetSearcherParams searcherParams = new();

    private readonly Range temporaryRange = new();
    private bool findTargetEnabled = true;

    public TargetSearcher TargetSearcher => targetSearcher;
    public TargetSearcherParams TargetSearcherParams => searcherParams;
    public TargetSearcherParams SearcherParams => searcherParams;

    private SquadBehaviour? Squad => squadMemberBehaviour == null ? null : squadMemberBehaviour.squad;

    /// <summary>Those who fight hand to hand each have their own reach; the others shoot as far as their squad, from its centre.</summary>
    private SquadBehaviour? ShootingSquad => damage.rangeType == RangeType.Melee ? null : Squad;

    public AttackTarget GetAttackTarget() => attackTarget;
    public TargetableBehaviour? GetTarget() => attackTarget.GetTarget();
    public virtual bool HasTarget() => attackTarget.HasTarget();
    public void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);
    public void LoseTarget() => attackTarget.LoseTarget();

    public void LoseTargetCheck()
    {
        if (HasTarget() && !CanAttackTarget(GetTarget())) LoseTarget();
    }

    public bool IsCurrentTarget(SceneObject o)
    {
        var target = GetTarget();
        return target != null && target.Object == o;
    }

    public void SetFindTarget(bool enabled) => findTargetEnabled = enabled;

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

    /// <summary>The best one in range, without taking it.</summary>
    public virtual TargetableBehaviour? FindTarget() => FindTarget(GetRange());

    public virtual TargetableBehaviour? FindTarget(Range range) => targetSearcher.FindTarget(searcherParams, range, GetRangeCenter());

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

    public static bool IsInAngle(Vector2 position, Vector2 targetPosition, float lookingAngle, float angleDifference) =>
        Utils.IsTargetInFireAngle(position, targetPosition, lookingAngle, angleDifference);

    /// <summary>Whether the gun, if it has to turn, points at the target.</summary>
    public virtual bool IsTargetInFireAngle()
    {
        var target = GetTarget();
        return rotationTracking == null || target == null
            || IsInAngle(GetPosition(), target.GetPosition(), rotationTracking.currentAngle, rotationTracking.angleInterval);
    }

    public virtual bool ShouldLoseTargetOnLeaveRange() => !useCooldownForLoseTargetOnLeaveRange || damageCooldown.IsReady();

    protected virtual bool ShouldFindTarget() => true;

    protected virtual bool ShouldLoseTargetIfCantAttackOnRunPassive() => true;

    protected virtual void UpdateSearcherParams()
    {
        if (prioritizeStructures && searcherParams.priorityTargetType == TargetType.All) searcherParams.priorityTargetType = TargetType.Structure;
        searcherParams.smartTarget = smartTarget;
    }

    private void LoseTargetNowAndThen()
    {
        if (!HasTarget() || !loseTargetCooldown.IsFull()) return;
        loseTargetCooldown.Reset();
        LoseTargetCheck();
    }

    /// <summary>
    /// Keeps the target or finds one, if it is time to. Members of a squad take turns at it. Their further shots don't count
    /// there: one man with a fast gun would keep all others from ever finding a target.
    /// </summary>
    private bool AcquireTarget()
    {
        LoseTargetNowAndThen();
        findTargetCooldown.Increase(Time.Delta);
        if (HasTarget()) return !smartTarget || CanAttack && findTargetEnabled;
        if (!CanAttack || !findTargetEnabled || !findTargetCooldown.IsFull()) return false;
        if (Squad != null && !Squad.squadFireCooldown.IsFull() || !ShouldFindTarget()) return false;
        findTargetCooldown.Reset();
        FindClosestTarget();
        if (!HasTarget()) return false;
        if (Squad != null) Squad.squadFireCooldown.Reset();
        return true;
    }
}
