using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Changes how far the unit sees.</summary>
public class VisionRangeModifier : BaseDurationModifier
{
    private readonly VisionStatMultiplier visionStatMultiplier = new();

    public void Configure(Template? effectControllerTemplate, float duration, float visionRangeMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        visionStatMultiplier.Set(visionRangeMultiplier);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        visionStatMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        visionStatMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }

    public override string ToString() => FormattableString.Invariant($"[visionMultiplier:{visionStatMultiplier.Get()}]");
}
