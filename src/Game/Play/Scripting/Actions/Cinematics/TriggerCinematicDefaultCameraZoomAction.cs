using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>Goes back to the usual zoom, on platforms that have one.</summary>
public sealed class TriggerCinematicDefaultCameraZoomAction : TriggerAction
{
    // Seconds.
    [Authored] private float duration = 1.6f;
    [Authored] private float delay;

    public override string ActionName => "Set Camera Zoom To Default Value";

    public override bool Perform()
    {
        var zoom = PlatformScreenConfiguration.DEFAULT_CAMERA_ZOOM;
        if (zoom > 0 && UniqueGameObjects.GetScrollManager() is { } camera)
            camera.SetZoomFactor(zoom, duration, block: true, Easing.QuadOut, delay);
        return true;
    }
}
