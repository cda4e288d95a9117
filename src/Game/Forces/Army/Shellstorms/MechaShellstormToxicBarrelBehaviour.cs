using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Throws a barrel that poisons the ground where it bursts. Its template has a <see cref="GenericAreaCreatorGrenadeScript"/>.</summary>
[Setting("toxicBarrel?.enabled", false, Into = "abilityEnabled")]
[Setting("toxicBarrel?.range", Into = "range.maxRange")]
[Setting("toxicBarrel?.cooldown", Into = "cooldown")]
public partial class MechaShellstormToxicBarrelBehaviour : LobAbilityBehaviour, IConfigurationReceiver
{
    private GenericAreaDamageConfiguration areaConfiguration;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("toxicBarrel", null) is not { } block) return;
        ConfigurationUtils.ConfigureDamage(configuration, projectileDamage, Search, "toxicBarrel");
        areaConfiguration = ConfigurationUtils.ConfigureGenericAreaDamage(block.GetConfiguration("areaEffect"), areaConfiguration);
    }

    protected override void Prepare(SceneObject projectile) => projectile.Get<GenericAreaCreatorGrenadeScript>()!.Configure(areaConfiguration);
}
