namespace Quellmarch.Controls;

/// <summary>The screen sizes for which the game is designed, in reference pixels.</summary>
public static class PlatformScreenConfiguration
{
    public const int REFERENCE_SCREEN_WIDTH = 1024, REFERENCE_SCREEN_HEIGHT = 768;
    public const int REFERENCE_WIDESCREEN_WIDTH = 1150, REFERENCE_WIDESCREEN_HEIGHT = 600;

    /// <summary>The zoom to which the view returns after a cutscene. A negative value leaves it unchanged.</summary>
    public const float DEFAULT_CAMERA_ZOOM = -1;
}
