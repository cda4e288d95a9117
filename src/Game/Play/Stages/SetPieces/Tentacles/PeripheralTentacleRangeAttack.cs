using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>Shoots at everyone except its own kind. The ground is sticky for a while where a shot lands.</summary>
public sealed partial class PeripheralTentacleRangeAttack : RangeAttackBehaviourWithReloadAndProjectile, TargetSearcherValidator
{
    public Template? slowAreaTemplate;

    /// <summary>The radius of the sticky ground, and how many seconds it lasts.</summary>
    [Setting("projectileSlow?.areaRange?")] public float areaEffectRange;
    [Setting("projectileSlow?.areaDuration?")] public float areaEffectDuration;

    /// <summary>How much the sticky ground slows units, and for how many seconds.</summary>
    [Setting("projectileSlow?.modifierSpeedFactor", 1)] public float modifierSpeedFactor = 1;
    [Setting("projectileSlow?.modifierDuration", 1)] public float modifierDuration;

    public bool IsValidTarget(TargetableBehaviour target) => target.Get<PeripheralTentacleMonsterController>() == null;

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
