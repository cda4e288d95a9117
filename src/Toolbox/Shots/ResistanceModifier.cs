using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Reduces the damage of one type.</summary>
public sealed class ResistanceModifier : StatModifier<ResistanceStatMultiplier>
{
    public void Configure(Template? effectControllerTemplate, DamageType damageType, float resistance, float duration)
    {
        Configure(effectControllerTemplate, duration);
        stat.DamageType = damageType;
        stat.Set(resistance);
    }

    /// <summary>Keeps the visible effect and the damage type.</summary>
    public void Reconfigure(float resistance, float duration)
    {
        stat.Set(resistance);
        Duration.total = duration;
    }
}
