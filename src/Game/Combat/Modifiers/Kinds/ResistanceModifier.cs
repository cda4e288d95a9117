using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Protects from one type of damage.</summary>
public class ResistanceModifier : BaseDurationModifier
{
    private readonly ResistanceStatMultiplier resistancesMultiplier = new(DamageType.Normal);

    public void Configure(Template? effectControllerTemplate, DamageType damageType, float resistance, float duration)
    {
        Configure(effectControllerTemplate, duration);
        resistancesMultiplier.DamageType = damageType;
        resistancesMultiplier.Set(resistance);
    }

    /// <summary>Keeps the look and the type.</summary>
    public void Reconfigure(float resistance, float duration)
    {
        resistancesMultiplier.Set(resistance);
        Duration.total = duration;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        resistancesMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        resistancesMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }
}
