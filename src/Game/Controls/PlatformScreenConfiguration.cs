namespace Quellmarch.Controls;

/// <summary>The screens for which the game is laid out, in reference pixels.</summary>
public static class PlatformScreenConfiguration
{
    public const int REFERENCE_SCREEN_WIDTH = 1024, REFERENCE_SCREEN_HEIGHT = 768;
    public const int REFERENCE_WIDESCREEN_WIDTH = 1150, REFERENCE_WIDESCREEN_HEIGHT = 600;

    /// <summary>The zoom to which films return; below 0 they leave it as it is.</summary>
    public const float DEFAULT_CAMERA_ZOOM = -1;
}
