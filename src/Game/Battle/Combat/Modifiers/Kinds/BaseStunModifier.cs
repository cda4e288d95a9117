namespace Quellmarch.Combat;

public struct StunConfiguration
{
    public float duration;
    public Template? effectTemplate;
}

/// <summary>Stuns a unit for as long as the unit allows it.</summary>
public class BaseStunModifier : BaseDurationModifier, IConfigurableModifier
{
    /// <summary>Null while this modifier isn't stunning a unit.</summary>
    private StunActionScript? stunAction;

    public void Configure(StunConfiguration configuration) => Configure(configuration.effectTemplate, configuration.duration);

    public void Configure(Modifier template)
    {
        if (template is BaseStunModifier stun) Configure(stun.modifierEffectControllerTemplate, stun.Duration.total);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        stunAction = modifiers.Get<StunActionScript>();
        if (stunAction == null) return;
        Duration.total *= stunAction.StunDurationMultiplier;
        if (stunAction.StunDurationMultiplier > 0) stunAction.Stun();
        else stunAction = null;
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (stunAction != null) stunAction.RemoveStun();
        stunAction = null;
        base.OnRemoved(modifiers);
    }
}
