using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Hits the ground, which breaks open below his enemy.</summary>
public sealed class EnemyRaadGeonEnforcerRangeAttackBehaviour : RangeAttackBehaviour
{
    public Template projectileTemplate = null!;

    public override bool Fire()
    {
        fireCount++;
        FireProjectile();
        return true;
    }

    private void FireProjectile()
    {
        var strike = PoolManager.Spawn(projectileTemplate);
        if (strike == null) return;
        var load = strike.Get<ProjectileDamageScript>();
        if (load != null) load.Configure(Object, damage, searcherParams.GetTargetPlayers(), damageModifier);
        strike.GetInChildren<ProjectileAnimated>()!.Fire(attackTarget);
    }
}
