namespace Quellmarch.Hud;

/// <summary>Carries out and explains the actions of a generic menu.</summary>
public interface GenericQuickMenuActionAdapter : IEngineObject
{
    void ActionConfirmed(GenericQuickMenuActionConfiguration configuration, ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);
    string? GetTooltipTitle(GenericQuickMenuActionConfiguration configuration);
    string? GetTooltipDescription(GenericQuickMenuActionConfiguration configuration);

    // The buttons themselves use the flags in the configuration.
    bool IsDisabled(GenericQuickMenuActionConfiguration configuration);
    bool IsLocked(GenericQuickMenuActionConfiguration configuration);
}
