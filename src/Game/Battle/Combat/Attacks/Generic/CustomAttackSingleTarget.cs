using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Keeps the best target in range, for abilities, towers and powers.</summary>
public sealed class CustomAttackSingleTarget : TargetsLookout
{
    private readonly AttackTarget attackTarget = new();

    public AttackTarget GetAttackTarget() => attackTarget;

    public override void ForceCollect() =>
        attackTarget.SetTarget(targetSearcher.FindTarget(searcherParameters, range, transform.Position.ToVector2()));
}
