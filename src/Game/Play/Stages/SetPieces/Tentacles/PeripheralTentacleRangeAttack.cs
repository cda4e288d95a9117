using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>Shoots at everyone except its own kind. The ground is sticky for a while where a shot lands.</summary>
public sealed class PeripheralTentacleRangeAttack : RangeAttackBehaviourWithReloadAndProjectile, TargetSearcherValidator
{
    public Template? slowAreaTemplate;

    /// <summary>The radius of the sticky ground, and how many seconds it lasts.</summary>
    public float areaEffectRange, areaEffectDuration;

    /// <summary>How much the sticky ground slows units, and for how many seconds.</summary>
    public float modifierSpeedFactor = 1, modifierDuration;

    public bool IsValidTarget(TargetableBehaviour target) => target.Get<PeripheralTentacleMonsterController>() == null;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        var slow = configuration.GetConfiguration("projectileSlow", null);
        if (slow == null) return;
        modifierDuration = slow.GetFloat("modifierDuration", 1);
        modifierSpeedFactor = slow.GetFloat("modifierSpeedFactor", 1);
        areaEffectRange = slow.GetFloat("areaRange", areaEffectRange);
        areaEffectDuration = slow.GetFloat("areaDuration", areaEffectDuration);
    }

    protected override void OnStart()
    {
        base.OnStart();
        searcherParams.validator = this;
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        if (areaEffectRange <= 0 || areaEffectDuration <= 0 || slowAreaTemplate == null) return;
        var carrier = projectile.Get<ProjectileActivateObjectOnHit>();
        if (carrier == null) return;
        var puddle = PoolManager.Spawn(slowAreaTemplate);
        if (puddle == null) return;
        carrier.AddObjectToActivate(puddle); // this switches it off until the projectile hits
        var slow = puddle.Get<AreaEffectSlow>()!;
        slow.Duration = areaEffectDuration;
        slow.areaEffect.TargetPlayers = searcherParams.GetTargetPlayers();
        slow.areaEffect.Range = areaEffectRange;
        (slow.modifierDuration, slow.modifierSpeedFactor) = (modifierDuration, modifierSpeedFactor);
        slow.Init();
    }
}
