using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>Shows another place.</summary>
public sealed class TriggerCinematicCameraAction : TriggerAction
{
    private const float DefaultSpeed = 600;

    public SceneObject? position;
    public ActionType actionType;

    /// <summary>World units a second, for <see cref="ActionType.MoveToOverrideSpeed"/>.</summary>
    [Authored] private float cameraSpeed = DefaultSpeed;

    public override string ActionName => actionType switch
    {
        ActionType.ResetCameraBounds => "Reset Camera Bounds",
        _ when position == null => "Camera position not configured",
        ActionType.Offer => $"Move Camera To {position.Name} when the player is free",
        ActionType.MoveTo => $"Move Camera To {position.Name} at default speed",
        ActionType.ChangePosition => $"Move Camera To {position.Name} instantly",
        _ => $"Move Camera To {position.Name} at speed {cameraSpeed}",
    };

    public override bool Perform()
    {
        var camera = UniqueGameObjects.GetScrollManager();
        if (camera == null) return true;
        if (actionType == ActionType.ResetCameraBounds)
        {
            camera.ResetCameraBounds();
            return true;
        }
        if (position == null) return GiveUp("Position");
        var place = position.Transform.Position.ToVector2();
        if (actionType == ActionType.ChangePosition) camera.ChangeCameraPosition(place);
        else if (actionType == ActionType.Offer) PoliteCamera.Offer(camera, place, GenericLogic.GetScrollTime(place, DefaultSpeed));
        else GenericLogic.MoveCameraToPosition(place, null, actionType == ActionType.MoveTo ? DefaultSpeed : cameraSpeed);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        if (actionType != ActionType.ResetCameraBounds) context.Validated("Position", position != null);
    }

    public enum ActionType
    {
        MoveTo,
        ChangePosition,
        MoveToOverrideSpeed,
        ResetCameraBounds,

        /// <summary>In the middle of a fight: waits until the player has his hands free, and does nothing if he sees the place already.</summary>
        Offer,
    }
}
