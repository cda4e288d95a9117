namespace Quellmarch.Controls;

/// <summary>How the player's hands reach the battle on this kind of machine. Fingers 0 to 2 are the left, the right and the middle button.</summary>
public static class PlatformInputConfiguration
{
    public static bool IS_STANDALONE_VERSION { get; set; } = true;
    public static int CAMERA_SCROLL_FINGER_ID { get; set; } = 2;
    public static int SELECTION_FINGER_ID { get; set; }
    public static int PRIORITY_TARGET_FINGER_ID { get; set; }
    public static int MOVEMENT_FINGER_ID { get; set; } = 1;

    /// <summary>So many buttons of the mouse are fingers.</summary>
    public static int MAX_MOUSE_FINGER_COUNT { get; set; } = 3;

    /// <summary>Seconds in which a second tap must begin.</summary>
    public const float DOUBLE_TAP_COOLDOWN = 0.4f;

    /// <summary>World units a second, for a player who leaves the view's speed as it is.</summary>
    public static float INGAME_CAMERA_MOVEMENT_MAX_SPEED { get; set; } = 1000;

    /// <summary>The part of the window at its edges where the pointer moves the view.</summary>
    public static float CAMERA_EDGE_MOVEMENT_DISTANCE { get; set; } = 0.01f;

    /// <summary>World units a second on the campaign map, by the edges of the window and by keys.</summary>
    public static float LEVEL_SELECTION_CAMERA_EDGE_MOVEMENT_SPEED { get; set; } = 600;
    public static float LEVEL_SELECTION_CAMERA_KEYBOARD_MOVEMENT_SPEED { get; set; } = 800;
}
