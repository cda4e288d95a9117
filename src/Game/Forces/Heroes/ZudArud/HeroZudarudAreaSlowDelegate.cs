using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>With an upgrade, a dragon from the ground also slows the enemies that it hurts. This is set for each use.</summary>
public sealed class HeroZudarudAreaSlowDelegate : Component, AreaEffectDelegate
{
    public AreaEffectDamage areaEffect = null!;
    public string modifierIdentifier = "";

    // Shown on enemies that are hurt, and on those that are also slowed.
    public Template? modifierEffectControllerTemplate;
    public Template? slowModifierEffectControllerTemplate;

    private readonly Action<SpeedModifier> modifierConfigurator;
    private float modifierDuration = 1;
    private float speedMultiplier = 0.5f;
    private bool slowEnabled;

    public HeroZudarudAreaSlowDelegate() => modifierConfigurator = slow => slow.Configure(null, speedMultiplier, modifierDuration);

    public void Configure(bool enabled, float slowFactor, float slowDuration)
    {
        (slowEnabled, speedMultiplier) = (enabled, slowFactor);
        modifierDuration = Math.Max(slowDuration, Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME); // a shorter modifier would end before it is renewed
        areaEffect.modifierEffectControllerTemplate = enabled ? slowModifierEffectControllerTemplate : modifierEffectControllerTemplate;
    }

    public void ApplyEffect(TargetableBehaviour target)
    {
        if (slowEnabled) ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, modifierConfigurator);
    }

    protected override void OnCreate() => areaEffect.AddAreaEffectDelegate(this);
}
