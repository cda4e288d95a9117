using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Windows;

namespace Quellmarch.Controls;

/// <summary>How much of the world the camera beside it shows at zoom 1: less in height where the window is very wide.</summary>
public sealed class SetSprite2dCameraNativeScreenResolutionByPlatform : Component
{
    private Camera? _camera;

    protected override void OnCreate()
    {
        _camera = Get<Camera>();
        Fit();
    }

    // The player may draw the window to any shape.
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (_camera == null) return;
        _camera.Size = CanvasScaleMatcherScript.IsSpecialAspectRatioStatic()
            ? PlatformScreenConfiguration.REFERENCE_WIDESCREEN_HEIGHT
            : PlatformScreenConfiguration.REFERENCE_SCREEN_HEIGHT;
    }
}
