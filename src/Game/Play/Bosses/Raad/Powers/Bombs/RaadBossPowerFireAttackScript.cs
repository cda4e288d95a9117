using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Bosses;

/// <summary>Throws bombs that set the ground on fire.</summary>
public sealed class RaadBossPowerFireAttackScript : RaadBossPowerProjectileAttackScript
{
    private GenericAreaDamageConfiguration fireAreaDamage;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        fireAreaDamage.Configure(configuration.GetConfiguration("fireArea"));
        fireAreaDamage.damageType = damage.damageType;
    }

    protected override void ConfigureProjectile(SceneObject bomb)
    {
        base.ConfigureProjectile(bomb);
        bomb.Get<TowerRocketNapalmBombScript>()!.ConfigureFire(fireAreaDamage with { damageSource = Object });
    }
}
