using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The unit can't be hurt. If a shield is shown, it reacts to each hit.</summary>
public sealed class HeroMarinePowerInvencibleModifier : HitModifier
{
    protected override void OnDamage(HealthBehaviour.HealthEvent hit)
    {
        (hit.damageData.damage, hit.damageData.instakill) = (0, false);
        if (modifierEffectsController is HeroMarinePowerInvencibleModifierEffectsControllerScript shield) shield.DoDamageFx();
    }
}
