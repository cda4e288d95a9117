using Quellmarch.Engine.Drawing;
using Quellmarch.Windows;

namespace Quellmarch.Controls;

/// <summary>Sets how much of the world its camera shows at zoom 1: less height on very wide displays.</summary>
[Order(-6)] // before the view is fitted into the map
public sealed class SetSprite2dCameraNativeScreenResolutionByPlatform : Component
{
    private Camera? _camera;

    protected override void OnCreate()
    {
        _camera = Get<Camera>();
        Fit();
    }

    // The player can resize the window at any time.
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (_camera == null) return;
        // On a usual display, a maximized window is a little wider than the display, but no wide screen.
        _camera.Size = CanvasScaleMatcherScript.IsSpecialAspectRatioStatic() && Screen.DisplayAspect > CanvasScaleMatcherScript.maxAspectConstantSupported
            ? PlatformScreenConfiguration.REFERENCE_WIDESCREEN_HEIGHT
            : PlatformScreenConfiguration.REFERENCE_SCREEN_HEIGHT;
    }
}
