namespace Quellmarch.Controls;

/// <summary>What buttons on the screen and keys can both do. The map of keys calls its actions the same.</summary>
public enum HotkeyActionName
{
    /// <summary>No key does it.</summary>
    None,

    CameraUp, CameraDown, CameraLeft, CameraRight,
    HeroRecallDeploy, HeroPower1, HeroPower2, Dropgun, Power1, Power2, Power3,
    HeroSelect, SquadSelectNext,
    QuickMenuAction1, QuickMenuAction2, QuickMenuAction3, QuickMenuAction4, QuickMenuAction5, QuickMenuAction6,
    ToggleSmartCasting, ShowHotkeys,
}
