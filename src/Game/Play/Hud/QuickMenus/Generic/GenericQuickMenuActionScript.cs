namespace Quellmarch.Hud;

/// <summary>A button in the generic menu. Without a configuration, it can't be used.</summary>
public sealed class GenericQuickMenuActionScript : QuickMenuActionBehaviourAdapter
{
    [NotAuthored] public GenericQuickMenuActionAdapter? adapter;
    [NotAuthored] public GenericQuickMenuActionConfiguration? configuration;

    public override string GetMainSprite() => configuration == null ? GetLockedSprite() : configuration.mainSprite;
    public override int GetPrice() => configuration?.cost ?? 0;
    public override int GetMaxUpgradeLevel() => configuration?.maxLevel ?? 0;
    public override int GetCurrentUpgradeLevel() => configuration?.currentLevel ?? 0;
    public override bool IsDisabled() => configuration == null || configuration.disabled;
    public override bool IsLocked() => configuration == null || configuration.locked;
    public override string? GetDisabledSprite() => null;
    public override string? GetTooltipTitle() => configuration != null && Exists(adapter) ? adapter.GetTooltipTitle(configuration) : null;
    public override string? GetTooltipDescription() => configuration != null && Exists(adapter) ? adapter.GetTooltipDescription(configuration) : null;

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (configuration != null && Exists(adapter)) adapter.ActionConfirmed(configuration, quickMenu, button);
        base.ActionConfirmed(quickMenu, button);
    }
}
