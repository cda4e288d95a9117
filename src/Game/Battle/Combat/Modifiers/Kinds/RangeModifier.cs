namespace Quellmarch.Combat;

/// <summary>Changes the range of the unit's attacks.</summary>
public sealed class RangeModifier : StatModifier<RangeStatMultiplier>
{
    public void Configure(Template? effectControllerTemplate, float duration, float rangeMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(rangeMultiplier);
    }

    public override string ToString() => FormattableString.Invariant($"[rangeMultiplier:{stat.Get()}]");
}
