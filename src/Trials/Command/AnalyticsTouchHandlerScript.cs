using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Records for each drag whether it moved a squad or the view. Listening doesn't affect anything else.</summary>
internal sealed class AnalyticsTouchHandlerScript : TouchBehaviour
{
    private UnitMovementControllerTouchBehaviour? unitMovementDragController;
    private TouchType touchType;
    private bool moved;

    private enum TouchType
    {
        UnitMovement,
        CameraMovement,
    }

    public override bool BeginTouch(KelvTouch touch)
    {
        moved = false;
        return true;
    }

    /// <summary>The last movement decides.</summary>
    public override void MovedTouch(KelvTouch touch)
    {
        moved = true;
        touchType = unitMovementDragController != null && unitMovementDragController.GetCurrentMovingSquad() != null
            ? TouchType.UnitMovement : TouchType.CameraMovement;
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (!moved) return;
        if (touchType == TouchType.UnitMovement) TouchAnalizer.UnitMoved();
        else TouchAnalizer.CameraMoved();
    }

    public override bool SwallowTouches() => false;

    protected override void OnStart() => unitMovementDragController = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>();
}
