using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Stages;

/// <summary>Changes how far one unit sees, for as long as the modifier lasts.</summary>
public sealed class SpecialEclipseModifier : BaseDurationModifier
{
    private UnitVisionScript? vision;

    /// <summary>A factor that must not be 0. It is set before the modifier is added.</summary>
    public float VisionBuff { get; set; } = 1;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        vision = modifiers.GetInChildren<UnitVisionScript>();
        if (vision != null) vision.AddVisionMultiplier(VisionBuff);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (vision != null) vision.RemoveVisionMultiplier(VisionBuff);
        vision = null;
        base.OnRemoved(modifiers);
    }
}
