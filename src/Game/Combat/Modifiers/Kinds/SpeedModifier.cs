using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Slows or hastens.</summary>
public class SpeedModifier : BaseDurationModifier, IConfigurableModifier
{
    private readonly SpeedStatMultiplier speedStatMultiplier = new();

    public void Configure(Template? effectControllerTemplate, float speedMultiplier, float duration)
    {
        Configure(effectControllerTemplate, duration);
        speedStatMultiplier.Set(speedMultiplier);
    }

    public void Configure(Modifier template)
    {
        if (template is SpeedModifier speed) Configure(speed.modifierEffectControllerTemplate, speed.speedStatMultiplier.Get(), speed.Duration.total);
    }

    /// <summary>Keeps the look.</summary>
    public void Reconfigure(float speedMultiplier, float duration)
    {
        speedStatMultiplier.Set(speedMultiplier);
        Duration.total = duration;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        speedStatMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        speedStatMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }
}
