using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The jumps of the glaive. Each hit heals her like the first one.</summary>
public sealed class HeroShatraRicochetPowerProjectileController : RicochetPowerProjectileController
{
    private float damagePercentHealed;
    private HealthBehaviour? shatraHealth;

    public void SetSpecialHealing(float percent, HealthBehaviour? health) => (damagePercentHealed, shatraHealth) = (percent, health);

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        projectile.Get<HeroShatraGlaiveDamageScript>()!.ConfigureForSpecialHealing(damagePercentHealed, shatraHealth);
    }
}
