using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Enemies;

/// <summary>Delays the strike until the shocker has come out of the ground. Chasing actions ask it for targets as if it were a gun.</summary>
[Requires(typeof(PeripheralShockerMovementActionBehaviour))]
public sealed class PeripheralShockerLightningAttackActionBehaviour : PeripheralLightningAttackActionBehaviour, RangeAttack
{
    private readonly Accumulator loseTargetCooldown = new() { total = Utils.RATE_LOSE_TARGET_TIME };

    private PeripheralShockerMovementActionBehaviour shockerScript = null!;

    public TargetSearcher TargetSearcher => targetSearcher;
    public TargetSearcherParams TargetSearcherParams => searcherParams;
    public bool IsActive => isActive;
    public Range Range => attackRange;
    public Damage Damage => attackDamage;

    Vector2 RangeAttack.GetRangeCenter() => GetRangeCenter();

    public AttackTarget GetAttackTarget() => attackTarget;

    public float GetEffectiveRange() => attackRange.maxRange;

    public void FindClosestTarget() => FindClosestTarget(attackRange, GetRangeCenter());

    public void FindClosestTarget(Range range, Vector2 rangeCenter) =>
        attackTarget.SetTarget(targetSearcher.FindTarget(searcherParams, range, rangeCenter));

    public TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter) =>
        targetable!.CanAttack ? targetSearcher.FindTarget(searcherParams, range, rangeCenter) : null;

    public bool CanAttackTarget(TargetableBehaviour? target) => targetable!.CanAttack && ValidateTarget(attackRange, GetRangeCenter(), target);

    public bool ValidateTarget(Range range, Vector2 rangeCenter, TargetableBehaviour? t) =>
        targetSearcher.ValidateTarget(searcherParams, range, rangeCenter, t);

    public bool ValidateTarget(TargetableBehaviour? t) => targetSearcher.ValidateTarget(searcherParams, null, Vector2.Zero, t);

    public void CollectValidTargets(List<TargetableBehaviour> targets) =>
        targetSearcher.CollectValidTargets(searcherParams, attackRange, GetRangeCenter(), targets);

    public void SetFindTarget(bool enabled) => findTargetEnabled = enabled;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        shockerScript.OnAttackFinished();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        shockerScript = Get<PeripheralShockerMovementActionBehaviour>()!;
        shockerScript.EventOnCanAttack.Add(Strike);
    }

    protected override void OnDestroy()
    {
        if (shockerScript != null) shockerScript.EventOnCanAttack.Remove(Strike);
    }

    protected override void CheckLoseTarget()
    {
        if (!loseTargetCooldown.IsDue(Time.Delta)) return;
        if (!CanAttackTarget(attackTarget.GetTarget())) LoseTarget();
    }

    protected override void Attack() => shockerScript.RequestAttack();

    private void Strike() => base.Attack();
}
