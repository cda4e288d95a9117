using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Stuns the units inside its area.</summary>
public sealed class AreaEffectStunDelegate : Component, AreaEffectDelegate, IConfigurationReceiver
{
    public AreaEffectBehaviour areaEffect = null!;
    public string modifierIdentifier = "";

    /// <summary>The dotted path of its block in the settings.</summary>
    public string configurationPath = "";

    /// <summary>In seconds.</summary>
    public float duration;
    public Template? effectTemplate;

    private Action<BaseStunModifier> configurator = null!;

    public void ApplyEffect(TargetableBehaviour target) => ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, configurator);

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfigurationFromPath(configurationPath, null) is { } block) duration = block.GetFloat("duration", duration);
    }

    protected override void OnCreate()
    {
        configurator = stun => stun.Configure(effectTemplate, duration);
        areaEffect.AddAreaEffectDelegate(this);
    }
}
