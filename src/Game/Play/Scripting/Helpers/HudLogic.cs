using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Changes what is shown on top of the battle.</summary>
public static class HudLogic
{
    extension(GenericLogic)
    {
        /// <summary>Removes all markers that point to goals.</summary>
        public static void DestroyAllObjectiveIndicators()
        {
            var indicators = new List<ObjectiveIndicatorScript>();
            SceneObject.FindAll(indicators);
            foreach (var indicator in indicators) indicator.Object.SetActive(false);
        }

        public static void UnselectObject() => CinematicHelperMethods.UnselectAllObjects();

        /// <summary>The clock over the battle; null in a scene without a HUD.</summary>
        public static TimerTextScript? GetGameCanvasTimer() =>
            UniqueGameObjects.GetTimerView() is { } view ? view.GetInChildren<TimerTextScript>(includeInactive: true) : null;
    }
}
