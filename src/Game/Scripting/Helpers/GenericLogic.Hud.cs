using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Scripting;

// What lies over the battle.
public static partial class GenericLogic
{
    public static void UnselectObject() => CinematicHelperMethods.UnselectAllObjects();

    /// <summary>The clock over the battle; null in a scene without a HUD.</summary>
    public static TimerTextScript? GetGameCanvasTimer() =>
        UniqueGameObjects.GetTimerView() is var view && view != null ? view.GetInChildren<TimerTextScript>(includeInactive: true) : null;
}
