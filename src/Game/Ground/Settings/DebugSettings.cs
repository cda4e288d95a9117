namespace Quellmarch.Settings;

/// <summary>Options that testers can change while the game runs. They last until the program ends and are never stored.</summary>
public static class DebugSettings
{
    public static float ARMY_ENERGY_MULTIPLIER;
    public static float MAX_ENERGY_MULTIPLIER;
    public static float ARMY_HEALTH_MULTIPLIER;
    public static float MAX_HEALTH_MULTIPLIER;
    public static float MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER;
    public static float MAX_MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER;
    /// <summary>A returning hero is automatically deployed near the base.</summary>
    public static bool AUTODEPLOYHERO_NEARBASE;
    public static float UNITS_TOUCH_BOUNDS_MULTIPLIER;
    public static bool UNITS_TOUCH_BOUNDS_SHOW_RED_SQUARES;

    static DebugSettings()
    {
        Reset();
        GameLoop.OnReset(Reset);
    }

    private static void Reset()
    {
        ARMY_ENERGY_MULTIPLIER = 1;
        MAX_ENERGY_MULTIPLIER = 2;
        ARMY_HEALTH_MULTIPLIER = 1;
        MAX_HEALTH_MULTIPLIER = 2.1f;
        MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER = 1;
        MAX_MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER = 10;
        AUTODEPLOYHERO_NEARBASE = false;
        UNITS_TOUCH_BOUNDS_MULTIPLIER = 1.1f;
        UNITS_TOUCH_BOUNDS_SHOW_RED_SQUARES = false;
    }
}
