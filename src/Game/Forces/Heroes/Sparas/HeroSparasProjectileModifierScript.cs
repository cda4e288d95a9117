using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The target can't do anything for a while after the hit.</summary>
public sealed class HeroSparasProjectileModifierScript : ProjectileModifierBaseScript
{
    public string modifierIdentifier = "";

    private readonly Action<BaseStunModifier> configurator;

    public HeroSparasProjectileModifierScript() => configurator = stun => stun.Configure(modifierEffectController, duration);

    protected override void AddModifier(TargetableBehaviour target) => ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, configurator);
}
