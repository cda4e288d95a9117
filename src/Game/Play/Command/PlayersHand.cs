using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Hud;

namespace Quellmarch.Command;

/// <summary>Tells whether the player is in the middle of something, so that the view shouldn't be taken away from him.</summary>
internal static class PlayersHand
{
    /// <summary>True while a ring is open, a mouse button or finger is down, the player scrolls, or a power waits for its target.</summary>
    public static bool IsBusy => Input.HasFingers || Input.Held(Key.Mouse0) || Input.Held(Key.Mouse1) || Input.Held(Key.Mouse2)
        || UniqueGameObjects.GetScrollManager() is { IsCameraMoving: true }
        || SceneObject.FindFirst<SelectedObjectQuickMenuScript>() is { } menus && menus.IsShowing() || IsAiming;

    /// <summary>True while a power or the hero's landing waits for a click on the ground.</summary>
    public static bool IsAiming => UniqueGameObjects.GetGameBackgroundTouch() is { } background && background.ExistsPowerSelected();

    /// <summary>True while the next click is for the ground, even on a sign at the edge of the screen.</summary>
    public static bool AimsThroughSigns => UniqueGameObjects.GetGameBackgroundTouch() is { } background && background.FindArmedPower() is { WasRefused: false };
}
