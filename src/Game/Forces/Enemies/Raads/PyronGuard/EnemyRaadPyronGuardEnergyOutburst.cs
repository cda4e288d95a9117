using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Sets the ground around him on fire.</summary>
public sealed class EnemyRaadPyronGuardEnergyOutburst : EnemyRaadEnergyOutburst, IConfigurationReceiver
{
    public readonly Damage damage = new();
    public Template areaEffectTemplate = null!;

    private GenericAreaDamageConfiguration areaConfiguration;

    public override void DoEffect()
    {
        base.DoEffect();
        var fire = PoolManager.Spawn(areaEffectTemplate);
        if (fire == null) return;
        fire.Transform.Place(Transform.Position);
        areaConfiguration.targetPlayers = targetable!.EnemyPlayers;
        fire.Get<FireAreaEffectDamageScript>()!.Init(areaConfiguration, damage);
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("energy_outburst");
        ConfigurationUtils.ConfigureDamage(block, damage, null);
        areaConfiguration = ConfigurationUtils.ConfigureGenericAreaDamage(block.GetConfiguration("fireFloor"), areaConfiguration);
        areaConfiguration.damageSource = Object;
    }
}
