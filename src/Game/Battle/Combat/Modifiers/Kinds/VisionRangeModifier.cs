namespace Quellmarch.Combat;

/// <summary>Changes the vision range of the unit.</summary>
public sealed class VisionRangeModifier : StatModifier<VisionStatMultiplier>
{
    public void Configure(Template? effectControllerTemplate, float duration, float visionRangeMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(visionRangeMultiplier);
    }

    public override string ToString() => FormattableString.Invariant($"[visionMultiplier:{stat.Get()}]");
}
