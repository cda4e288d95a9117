using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

internal static class CanvasGroupExtensions
{
    /// <summary>A hidden group can't be seen or clicked, but its children continue to run.</summary>
    public static void SetShown(this CanvasGroup group, bool shown) =>
        (group.Alpha, group.BlocksPointer, group.Interactable) = (shown ? 1 : 0, shown, shown);
}
