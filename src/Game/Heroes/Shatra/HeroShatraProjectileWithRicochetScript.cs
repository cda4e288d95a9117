using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Heroes;

/// <summary>Lets the glaive jump on, with the healing that the throw had.</summary>
public class HeroShatraProjectileWithRicochetScript : ProjectileWithRicochetScript
{
    [PerUse] private float damagePercentHealed;

    /// <summary>0 for none.</summary>
    public void SetSpecialHealing(float percent) => damagePercentHealed = percent;

    protected override void Prepare(RicochetPowerProjectileController controller, TargetableBehaviour shooter) =>
        ((HeroShatraRicochetPowerProjectileController)controller).SetSpecialHealing(damagePercentHealed, shooter.health);
}
