namespace Quellmarch.Settings;

/// <summary>What testers turn while the game runs. Kept for the whole process, never stored.</summary>
public static class DebugSettings
{
    public static float ARMY_ENERGY_MULTIPLIER = 1;
    public static float MAX_ENERGY_MULTIPLIER = 2;
    public static float ARMY_HEALTH_MULTIPLIER = 1;
    public static float MAX_HEALTH_MULTIPLIER = 2.1f;
    public static float MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER = 1;
    public static float MAX_MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER = 10;
    /// <summary>A hero who comes back is deployed near the base by himself.</summary>
    public static bool AUTODEPLOYHERO_NEARBASE;
    public static float UNITS_TOUCH_BOUNDS_MULTIPLIER = 1.1f;
    public static bool UNITS_TOUCH_BOUNDS_SHOW_RED_SQUARES;
}
