using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Stages;

namespace Quellmarch.Bosses;

/// <summary>A post whose beam burns like the boss's lasers, and doesn't help anyone.</summary>
public sealed class RaadBossPowerLaserNodeScript : PeripheralBarrierNodeScript
{
    private readonly Damage laserDamage = new();

    public override void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, laserDamage, attack.searcherParameters);
        attackDistance = configuration.GetFloat("laserWidth", 2 * attackDistance) / 2;
    }

    protected override void ApplyGoodEffect(TargetableBehaviour target) { }

    protected override void ApplyBadEffect(TargetableBehaviour target) =>
        Utils.DoDirectDamage(Object, target.GetPosition().ToVector3(), new DamageParameter { target = target, damage = laserDamage });
}
