using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Leaves burning or toxic ground where the projectiles of an attack land.</summary>
public class RangeAttackProjectileAreaEffectConfigurator : Component, IConfigurationReceiver
{
    /// <summary>The first on or below the object, if content names none.</summary>
    [Authored] private RangeAttackBehaviourWithReloadAndProjectile? _rangeAttack;
    [Authored] private Template? _areaEffectTemplate;

    /// <summary>The path of the block with its numbers.</summary>
    [Authored] private string _areaEffectConfiguration = "areaEffect";

    private GenericAreaDamageConfiguration _areaDamageConfiguration;

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfigurationFromPath(_areaEffectConfiguration, null) ?? configuration.GetConfiguration(_areaEffectConfiguration);
        _areaDamageConfiguration = ConfigurationUtils.ConfigureGenericAreaDamage(block, _areaDamageConfiguration);
        _areaDamageConfiguration.damageSource = Object;
    }

    protected override void OnCreate()
    {
        if (_rangeAttack == null) _rangeAttack = GetInChildren<RangeAttackBehaviourWithReloadAndProjectile>();
        if (_rangeAttack != null) _rangeAttack.EventProjectileFired.Add(OnProjectileFired);
    }

    protected override void OnDestroy()
    {
        if (_rangeAttack != null) _rangeAttack.EventProjectileFired.Remove(OnProjectileFired);
    }

    private void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        if (_areaEffectTemplate == null) return;
        var effect = PoolManager.Spawn(_areaEffectTemplate);
        if (effect == null) return;
        effect.Transform.Place(destination);
        effect.SetActive(false);
        // The unit may have changed sides since it was configured.
        _areaDamageConfiguration.targetPlayers = _rangeAttack!.targetable!.EnemyPlayers;
        effect.Get<AreaEffectDamage>()!.Init(_areaDamageConfiguration);
        projectile.Get<ProjectileActivateObjectOnHit>()!.AddObjectToActivate(effect);
    }
}
