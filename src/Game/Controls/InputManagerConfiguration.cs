using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>What the touch manager of every scene goes by.</summary>
public static class InputManagerConfiguration
{
    private const int LeftButton = 1;

    static InputManagerConfiguration() => GameLoop.OnReset(static () => maxMouseFingerCount = LeftButton);

    /// <summary>So many buttons of the mouse, beginning with the left one, touch things. Where a battle has its controls they set it.</summary>
    public static int maxMouseFingerCount { get; set; } = LeftButton;

    /// <summary>Of touch areas that name no other camera.</summary>
    public static string defaultCameraName { get; set; } = UniqueGameObjects.WORLD_CAMERA_ID;
}
