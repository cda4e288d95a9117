using Quellmarch.Command;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

internal static class DoorExtensions
{
    /// <summary>Shuts or opens the shutter over a button, which says so to whoever asks what it does. It slides if it has an animator.</summary>
    public static void SetShut(this Image door, StateAnimator? animator, bool shut)
    {
        door.Object.SetActive(shut || animator != null);
        if (animator != null) animator.Play(shut ? "Closing" : "Opening", 0); // open, it switches itself off
        door.GetInParents<HotkeyViewElementScript>(includeInactive: true)?.obstacleKey = shut ? LockReasons.NotNow : "";
    }
}
