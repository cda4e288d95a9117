using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Slows the units inside.</summary>
public sealed partial class AreaEffectSlow : AreaEffectModifierBehaviour
{
    /// <summary>The factor for their speed.</summary>
    [Setting("slow.multiplier")] public float modifierSpeedFactor;
    [Setting("slow.duration")] public float modifierDuration;

    private Action<SpeedModifier>? modifierConfigurator;

    protected override void OnCreate()
    {
        base.OnCreate();
        modifierConfigurator = m => m.Configure(modifierEffectControllerTemplate, modifierSpeedFactor, modifierDuration);
    }

    protected override void ApplyEffect(AreaEffect areaEffect, TargetableBehaviour target)
    {
        base.ApplyEffect(areaEffect, target);
        ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, modifierConfigurator);
    }
}
