using Quellmarch.Command;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

internal static class DoorExtensions
{
    /// <summary>
    /// Closes or opens the shutter over a button. While it is closed, the button's tooltip says so. The shutter slides if it has an
    /// animator.
    /// </summary>
    public static void SetShut(this Image door, StateAnimator? animator, bool shut)
    {
        door.Object.SetActive(shut || animator != null);
        if (animator != null) animator.Play(shut ? "Closing" : "Opening", 0); // it switches itself off when it is open
        door.GetInParents<HotkeyViewElementScript>(includeInactive: true)?.obstacleKey = shut ? LockReasons.NotNow : "";
    }
}
