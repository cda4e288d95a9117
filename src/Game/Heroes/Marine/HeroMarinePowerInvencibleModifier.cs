using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>No blow does anything to the unit. Those that come in ring on the shield, if one is seen.</summary>
public class HeroMarinePowerInvencibleModifier : BlowModifier
{
    protected override void OnDamage(HealthBehaviour.HealthEvent blow)
    {
        (blow.damageData.damage, blow.damageData.instakill) = (0, false);
        if (modifierEffectsController is HeroMarinePowerInvencibleModifierEffectsControllerScript shield) shield.DoDamageFx();
    }
}
