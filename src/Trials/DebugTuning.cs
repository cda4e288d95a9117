using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Debug settings that change the running scene.</summary>
public static class DebugTuning
{
    extension(DebugSettings)
    {
        /// <summary>Changes all energy sources in the scene. Those created later keep their own value.</summary>
        public static void SetPlayerEnergyMultiplier(float multiplier)
        {
            if (multiplier == DebugSettings.ARMY_ENERGY_MULTIPLIER) return;
            var sources = new List<EnergySourceScript>();
            SceneObject.FindAll(sources);
            foreach (var source in sources) source.energyExtractionMultiplier = multiplier;
            DebugSettings.ARMY_ENERGY_MULTIPLIER = multiplier;
        }

        public static void SetMultipleSelectionTouchAreaMultiplier(float multiplier)
        {
            if (multiplier == DebugSettings.MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER) return;
            if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.multipleSelectionTouchAreaMultiplier = multiplier;
            DebugSettings.MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER = multiplier;
        }
    }
}
