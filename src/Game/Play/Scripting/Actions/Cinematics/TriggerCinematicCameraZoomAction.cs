using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>
/// Zooms in or out, and can move the camera to a different place at the same time. Very wide screens, which would show less of the height, stay
/// farther away.
/// </summary>
public sealed class TriggerCinematicCameraZoomAction : TriggerAction
{
    /// <summary>From 0 (farthest) to 1 (as near as the player can go).</summary>
    [Authored] private float zoomFactor;

    public SceneObject? position;
    public ActionType actionType;

    /// <summary>Seconds.</summary>
    [Authored] private float duration = 2;

    [Authored] private Easing easing = Easing.QuadOut;

    public override string ActionName => actionType == ActionType.Zoom ? $"Set Camera Zoom To {zoomFactor}"
        : position == null ? "Camera position not configured" : $"Move Camera To {position.Name} and Zoom Factor {zoomFactor}";

    public override bool Perform()
    {
        var camera = UniqueGameObjects.GetScrollManager();
        if (camera == null || camera.theCamera == null) return true;
        var zoom = float.Lerp(camera.minZoomFactor, camera.maxZoomFactor, Math.Clamp(zoomFactor, 0, 1))
            * camera.theCamera.Size / PlatformScreenConfiguration.REFERENCE_SCREEN_HEIGHT;
        if (actionType == ActionType.Zoom) camera.SetZoomFactor(zoom, duration, block: true, easing, delay: 0);
        else if (position == null) return GiveUp("Position");
        else camera.TweenCameraPositionAndZoom(position.Transform.Position.ToVector2(), zoom, duration, easing);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        if (actionType == ActionType.MoveAndZoom) context.Validated("Position", position != null);
    }

    public enum ActionType
    {
        MoveAndZoom,
        Zoom,
    }
}
