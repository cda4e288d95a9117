using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Makes the glaive jump to further targets, with the same healing as the original throw.</summary>
public sealed class HeroShatraProjectileWithRicochetScript : ProjectileWithRicochetScript
{
    [PerUse] private float damagePercentHealed;

    /// <summary>0 for no healing.</summary>
    public void SetSpecialHealing(float percent) => damagePercentHealed = percent;

    protected override void Prepare(RicochetPowerProjectileController controller, TargetableBehaviour shooter) =>
        ((HeroShatraRicochetPowerProjectileController)controller).SetSpecialHealing(damagePercentHealed, shooter.health);
}
