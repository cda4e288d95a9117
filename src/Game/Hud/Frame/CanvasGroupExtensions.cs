using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

internal static class CanvasGroupExtensions
{
    /// <summary>Can be seen and used, or neither. What is below it goes on working.</summary>
    public static void SetShown(this CanvasGroup group, bool shown) =>
        (group.Alpha, group.BlocksPointer, group.Interactable) = (shown ? 1 : 0, shown, shown);
}
