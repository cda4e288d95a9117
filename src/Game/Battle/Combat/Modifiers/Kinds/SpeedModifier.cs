namespace Quellmarch.Combat;

/// <summary>Slows or speeds up a unit.</summary>
public class SpeedModifier : StatModifier<SpeedStatMultiplier>, IConfigurableModifier
{
    public void Configure(Template? effectControllerTemplate, float speedMultiplier, float duration)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(speedMultiplier);
    }

    public void Configure(Modifier template)
    {
        if (template is SpeedModifier speed) Configure(speed.modifierEffectControllerTemplate, speed.stat.Get(), speed.Duration.total);
    }

    /// <summary>Keeps the visible effect.</summary>
    public void Reconfigure(float speedMultiplier, float duration)
    {
        stat.Set(speedMultiplier);
        Duration.total = duration;
    }
}
