using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The bite attack.</summary>
public sealed class HeroSparasNotadogRangeAttackBehaviour : RangeAttackMeleeEventBehaviour, ISparasMionionAttack
{
    public bool SpecialExtraDmgEnabled { get; set; }
    public float ExtraDmgMultiplier { get; set; } = 1;

    public override void DoDamage(TargetableBehaviour? t)
    {
        SparasMinionDamage.Prepare(this, damage, t);
        base.DoDamage(t);
        SparasMinionDamage.Reset(damage);
    }
}
