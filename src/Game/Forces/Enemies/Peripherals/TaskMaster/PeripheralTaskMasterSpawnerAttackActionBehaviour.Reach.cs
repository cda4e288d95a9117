/*
 * Answers the chase's questions about range and targets with the same searcher and parameters that
 * the spawner uses, so both judge targets by the same rules. The chase's choice is kept in
 * attackTarget, apart from the spawner's own targets list. FindTargets and OnPooled clear it
 * through LoseTarget.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

// For chasing and patrolling, which bring it close enough to send units.
public sealed partial class PeripheralTaskMasterSpawnerAttackActionBehaviour
{
    private readonly AttackTarget attackTarget = new(); // set by the chase, until the next search
    private readonly Damage damage = new() { rangeType = RangeType.Ranged };

    TargetSearcher RangeAttack.TargetSearcher => targetSearcher;
    TargetSearcherParams RangeAttack.TargetSearcherParams => searcherParams;
    bool RangeAttack.IsActive => isActive;
    Range RangeAttack.Range => attackRange;
    Damage RangeAttack.Damage => damage;

    public Range GetAttackRange() => attackRange;

    public Vector2 GetRangeCenter() => Place;

    public AttackTarget GetAttackTarget() => attackTarget;

    public void FindClosestTarget() => FindClosestTarget(attackRange, Place);

    public void FindClosestTarget(Range range, Vector2 rangeCenter) => attackTarget.SetTarget(FindBestTarget(range, rangeCenter));

    /// <summary>
    /// Gives null while the unit can't attack, and FindClosestTarget then stores that null in place
    /// of the earlier target.
    /// </summary>
    public TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter) =>
        targetable.CanAttack ? targetSearcher.FindTarget(searcherParams, range, rangeCenter) : null;

    /// <summary>
    /// Unlike the ValidateTarget methods, this also fails while the unit can't attack.
    /// </summary>
    public bool CanAttackTarget(TargetableBehaviour? target) => targetable.CanAttack && ValidateTarget(attackRange, Place, target);

    public bool ValidateTarget(Range range, Vector2 rangeCenter, TargetableBehaviour? t) =>
        targetSearcher.ValidateTarget(searcherParams, range, rangeCenter, t);

    public bool ValidateTarget(TargetableBehaviour? t) => targetSearcher.ValidateTarget(searcherParams, null, Vector2.Zero, t);

    /// <summary>
    /// Adds neither a check of CanAttack nor the maxTargetCount limit, which FindTargets applies
    /// itself.
    /// </summary>
    public void CollectValidTargets(List<TargetableBehaviour> targets) => targetSearcher.CollectValidTargets(searcherParams, attackRange, Place, targets);

    /// <summary>Does nothing, because it always looks for targets itself.</summary>
    public void SetFindTarget(bool enabled) { }

    private void LoseTarget() => attackTarget.LoseTarget();
}
