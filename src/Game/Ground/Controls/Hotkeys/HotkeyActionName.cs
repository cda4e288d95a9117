namespace Quellmarch.Controls;

/// <summary>Actions that have both a button on the screen and a key. The key map uses the same names.</summary>
public enum HotkeyActionName
{
    /// <summary>An action without a key.</summary>
    None,

    CameraUp, CameraDown, CameraLeft, CameraRight,
    HeroRecallDeploy, HeroPower1, HeroPower2, Dropgun, Power1, Power2, Power3,
    HeroSelect, SquadSelectNext,
    QuickMenuAction1, QuickMenuAction2, QuickMenuAction3, QuickMenuAction4, QuickMenuAction5, QuickMenuAction6,
    QuickMenuAction7,
    ToggleSmartCasting, ShowBase, ShowHotkeys,
}
