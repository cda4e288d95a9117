using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Whom it hits can't do anything for a while.</summary>
public class HeroSparasProjectileModifierScript : ProjectileModifierBaseScript
{
    public string modifierIdentifier = "";

    private readonly Action<BaseStunModifier> configurator;

    public HeroSparasProjectileModifierScript() => configurator = stun => stun.Configure(modifierEffectController, duration);

    protected override void AddModifier(TargetableBehaviour target) => ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, configurator);
}
