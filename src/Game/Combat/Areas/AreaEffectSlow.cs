using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Slows the units inside.</summary>
public class AreaEffectSlow : AreaEffectModifierBehaviour
{
    /// <summary>The factor for their speed.</summary>
    public float modifierSpeedFactor;
    public float modifierDuration;

    private Action<SpeedModifier>? modifierConfigurator;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        var slow = configuration.GetConfiguration("slow");
        modifierDuration = slow.GetFloat("duration");
        modifierSpeedFactor = slow.GetFloat("multiplier");
    }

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
