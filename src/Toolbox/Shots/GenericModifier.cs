using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

public struct GenericModifierConfiguration
{
    public float speedMultiplier;
    public float damageMultiplier;
    /// <summary>Stuns if this is 1 or more.</summary>
    public int stunCount;
}

/// <summary>Changes the speed and damage of a unit, and can stun it.</summary>
public sealed class GenericModifier : BaseDurationModifier, IConfigurableModifier
{
    private readonly SpeedStatMultiplier speedStatMultiplier = new();
    private readonly DamageStatMultiplier damageStatMultiplier = new();
    private readonly StunStatMultiplier stunStatMultiplier = new();

    public void Configure(Template? effectControllerTemplate, float duration, GenericModifierConfiguration configuration)
    {
        Configure(effectControllerTemplate, duration);
        speedStatMultiplier.Set(configuration.speedMultiplier);
        damageStatMultiplier.Set(configuration.damageMultiplier);
        stunStatMultiplier.Set(configuration.stunCount);
    }

    public void Configure(Modifier template)
    {
        if (template is not GenericModifier other) return;
        Configure(other.modifierEffectControllerTemplate, other.Duration.total, new GenericModifierConfiguration
        {
            speedMultiplier = other.speedStatMultiplier.Get(),
            damageMultiplier = other.damageStatMultiplier.Get(),
            stunCount = (int)other.stunStatMultiplier.Get(),
        });
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        speedStatMultiplier.Add(modifiers.Object);
        damageStatMultiplier.Add(modifiers.Object);
        stunStatMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        speedStatMultiplier.Remove(target);
        damageStatMultiplier.Remove(target);
        stunStatMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }
}
