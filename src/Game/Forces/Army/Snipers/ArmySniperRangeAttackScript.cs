using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>The upgrades of a sniper's rifle: deadly shots, and armor-piercing rounds.</summary>
[Setting("specialInstakill.enabled?", Into = "instakillEnabled")]
[Setting("specialInstakill.probability?", Into = "instakillProbability")]
[Setting("specialInstakill.cooldown?", Into = "instakillCooldown")]
public sealed partial class ArmySniperRangeAttackScript : BaseSniperRangeAttackScript
{
    public Template? sniperUpgradedProjectile;

    private Template? plainProjectile;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        instakillCooldown.Deplete();

        var piercing = configuration.GetConfiguration("specialAPDS");
        plainProjectile ??= projectileTemplate;
        var isPiercing = piercing.GetBool("enabled", false);
        projectileTemplate = sniperDefaultProjectile = isPiercing && sniperUpgradedProjectile != null ? sniperUpgradedProjectile : plainProjectile;
        if (!isPiercing) return;
        damage.armorPenetration = piercing.GetFloat("armorPenetration", damage.armorPenetration);
        sniperDefaultDamage.SetDamage(damage);
    }
}
