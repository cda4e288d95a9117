using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The unit can't be hurt. If a shield is shown, it reacts to each hit.</summary>
public sealed class HeroMarinePowerInvencibleModifier : BlowModifier
{
    protected override void OnDamage(HealthBehaviour.HealthEvent blow)
    {
        (blow.damageData.damage, blow.damageData.instakill) = (0, false);
        if (modifierEffectsController is HeroMarinePowerInvencibleModifierEffectsControllerScript shield) shield.DoDamageFx();
    }
}
