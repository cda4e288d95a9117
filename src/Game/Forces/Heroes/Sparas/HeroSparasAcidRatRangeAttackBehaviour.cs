using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The acid attack. Its projectile carries the damage.</summary>
public sealed class HeroSparasAcidRatRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile, ISparasMionionAttack
{
    public bool SpecialExtraDmgEnabled { get; set; }
    public float ExtraDmgMultiplier { get; set; } = 1;

    protected override void FireProjectile(Vector2 offset)
    {
        SparasMinionDamage.Prepare(this, damage, GetTarget());
        base.FireProjectile(offset);
        SparasMinionDamage.Reset(damage);
    }
}
