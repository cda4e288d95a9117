namespace Quellmarch.Controls;

/// <summary>The settings for the touch manager of every scene.</summary>
public static class InputManagerConfiguration
{
    private const int LeftButton = 1;

    static InputManagerConfiguration() => GameLoop.OnReset(static () => maxMouseFingerCount = LeftButton);

    /// <summary>The number of mouse buttons that act as fingers, starting with the left one. The controls of a battle set it.</summary>
    public static int maxMouseFingerCount { get; set; } = LeftButton;

    /// <summary>Used by touch areas that don't name a camera.</summary>
    public static string defaultCameraName { get; set; } = UniqueGameObjects.WORLD_CAMERA_ID;
}
