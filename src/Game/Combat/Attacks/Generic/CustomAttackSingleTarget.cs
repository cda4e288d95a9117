using Quellmarch.Battlefield;
using Quellmarch.Battlefield.Targeting;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat.Attacks;

/// <summary>Keeps the best target in range, for abilities, towers and powers.</summary>
public class CustomAttackSingleTarget
{
    public readonly TargetSearcherParams searcherParameters = new();
    public readonly Range range = new();

    private readonly AttackTarget _attackTarget = new();
    private readonly Accumulator recalculateTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private TargetSearcher targetSearcher = null!;
    private Transform transform = null!;

    public AttackTarget GetAttackTarget() => _attackTarget;

    public void Init(TargetSearcher targetSearcher, Transform transform)
    {
        this.targetSearcher = targetSearcher;
        this.transform = transform;
        targetSearcher.Init();
    }

    /// <summary>True when it searched anew.</summary>
    public bool Update(float dt)
    {
        recalculateTargetsCooldown.Increase(dt);
        if (!recalculateTargetsCooldown.IsFull()) return false;
        ForceCollect();
        recalculateTargetsCooldown.Reset();
        return true;
    }

    public void ForceCollect() => _attackTarget.SetTarget(targetSearcher.FindTarget(searcherParameters, range, transform.Position.ToVector2()));

    public bool ValidateTarget(TargetableBehaviour? target) =>
        targetSearcher.ValidateTarget(searcherParameters, range, transform.Position.ToVector2(), target);
}
