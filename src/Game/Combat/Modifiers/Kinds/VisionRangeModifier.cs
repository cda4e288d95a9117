using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Changes how far the unit sees.</summary>
public class VisionRangeModifier : StatModifier<VisionStatMultiplier>
{
    public void Configure(Template? effectControllerTemplate, float duration, float visionRangeMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(visionRangeMultiplier);
    }

    public override string ToString() => FormattableString.Invariant($"[visionMultiplier:{stat.Get()}]");
}
