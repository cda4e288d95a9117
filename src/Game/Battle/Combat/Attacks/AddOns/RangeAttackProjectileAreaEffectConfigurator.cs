using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Leaves burning or toxic ground where the projectiles of an attack land.</summary>
public sealed class RangeAttackProjectileAreaEffectConfigurator : Component, IConfigurationReceiver
{
    /// <summary>If content sets none, the first one on or below the object is used.</summary>
    [Authored] private RangeAttackBehaviourWithReloadAndProjectile? rangeAttack;
    public Template? areaEffectTemplate;

    /// <summary>The path of the block with its numbers.</summary>
    [Authored] private string areaEffectConfiguration = "areaEffect";

    private GenericAreaDamageConfiguration areaDamageConfiguration;

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfigurationFromPath(areaEffectConfiguration, null) ?? configuration.GetConfiguration(areaEffectConfiguration);
        areaDamageConfiguration = ConfigurationUtils.ConfigureGenericAreaDamage(block, areaDamageConfiguration);
        areaDamageConfiguration.damageSource = Object;
    }

    protected override void OnCreate()
    {
        if (rangeAttack == null) rangeAttack = GetInChildren<RangeAttackBehaviourWithReloadAndProjectile>();
        if (rangeAttack != null) rangeAttack.EventProjectileFired.Add(OnProjectileFired);
    }

    protected override void OnDestroy()
    {
        if (rangeAttack != null) rangeAttack.EventProjectileFired.Remove(OnProjectileFired);
    }

    private void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        if (areaEffectTemplate == null) return;
        var effect = PoolManager.Spawn(areaEffectTemplate);
        if (effect == null) return;
        effect.Transform.Place(destination);
        effect.SetActive(false);
        // The unit may have changed sides since it was configured.
        areaDamageConfiguration.targetPlayers = rangeAttack!.targetable!.EnemyPlayers;
        effect.Get<AreaEffectDamage>()!.Init(areaDamageConfiguration);
        projectile.Get<ProjectileActivateObjectOnHit>()!.AddObjectToActivate(effect);
    }
}
