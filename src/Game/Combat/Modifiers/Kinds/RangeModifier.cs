using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Changes how far the unit's attacks reach.</summary>
public class RangeModifier : BaseDurationModifier
{
    private readonly RangeStatMultiplier rangeMultiplier = new();

    public void Configure(Template? effectControllerTemplate, float duration, float rangeMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        this.rangeMultiplier.Set(rangeMultiplier);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        rangeMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        rangeMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }

    public override string ToString() => FormattableString.Invariant($"[rangeMultiplier:{rangeMultiplier.Get()}]");
}
