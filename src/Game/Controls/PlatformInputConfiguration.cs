namespace Quellmarch.Controls;

/// <summary>Input settings for this kind of device. Fingers 0 to 2 are the left, right and middle mouse button.</summary>
public static class PlatformInputConfiguration
{
    public static bool IS_STANDALONE_VERSION { get; set; } = true;
    public static int CAMERA_SCROLL_FINGER_ID { get; set; } = 2;
    public static int SELECTION_FINGER_ID { get; set; }
    public static int PRIORITY_TARGET_FINGER_ID { get; set; }
    public static int MOVEMENT_FINGER_ID { get; set; } = 1;

    /// <summary>The number of mouse buttons that act as fingers.</summary>
    public static int MAX_MOUSE_FINGER_COUNT { get; set; } = 3;

    /// <summary>The second tap has to begin within this many seconds.</summary>
    public const float DOUBLE_TAP_COOLDOWN = 0.4f;

    /// <summary>World units per second, at the default scroll speed.</summary>
    public static float INGAME_CAMERA_MOVEMENT_MAX_SPEED { get; set; } = 1000;

    /// <summary>The part of the window along its edges where the pointer scrolls the view.</summary>
    public static float CAMERA_EDGE_MOVEMENT_DISTANCE { get; set; } = 0.01f;

    /// <summary>The scroll speed on the campaign map in world units per second, for keys and screen edges.</summary>
    public static float LEVEL_SELECTION_CAMERA_EDGE_MOVEMENT_SPEED { get; set; } = 600;
    public static float LEVEL_SELECTION_CAMERA_KEYBOARD_MOVEMENT_SPEED { get; set; } = 800;
}
