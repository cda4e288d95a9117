using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Does and explains what the buttons of a generic menu stand for.</summary>
public interface GenericQuickMenuActionAdapter : IEngineObject
{
    void ActionConfirmed(GenericQuickMenuActionConfiguration configuration, ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);
    string? GetTooltipTitle(GenericQuickMenuActionConfiguration configuration);
    string? GetTooltipDescription(GenericQuickMenuActionConfiguration configuration);

    // The buttons themselves go by the flags of the configuration.
    bool IsDisabled(GenericQuickMenuActionConfiguration configuration);
    bool IsLocked(GenericQuickMenuActionConfiguration configuration);
}
