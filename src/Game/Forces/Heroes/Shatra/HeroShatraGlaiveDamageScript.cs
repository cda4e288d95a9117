using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>A hit of the glaive, which can heal her.</summary>
public sealed class HeroShatraGlaiveDamageScript : MissileDamageScript
{
    [PerUse] private HealthBehaviour? shatraHealth;
    [PerUse] private float damagePercentHealed;

    /// <summary>With 0 percent, there is no healing.</summary>
    public void ConfigureForSpecialHealing(float percent, HealthBehaviour? health) => (damagePercentHealed, shatraHealth) = (percent, health);

    protected override void ProcessDamage(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        base.ProcessDamage(projectile, target);
        if (damagePercentHealed <= 0 || damageSource == null || shatraHealth == null || !shatraHealth.IsAlive()) return;
        shatraHealth.Heal(Rng.Range(damage.minDamage, damage.maxDamage) * damagePercentHealed / 100);
    }
}
