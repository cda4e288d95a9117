using Quellmarch.Controls;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>On touch screens, squads are dragged to their destination. The view doesn't move during the drag.</summary>
public sealed class UnitMovementDragControllerTouchBehaviour : UnitMovementControllerTouchBehaviour
{
    /// <summary>The squad is selected once the finger has moved this far.</summary>
    public float movementStartDistance = 20;

    /// <summary>Once the finger has moved this far, the line appears and letting go gives the order.</summary>
    public float movementEndDistance = 50;

    public LineDrawerScript lineDrawer = null!;

    private Vector2 beginTouchPosition, touchPosition;
    private bool isHeld, dragPerformed;

    public override bool BeginTouch(KelvTouch touch)
    {
        base.BeginTouch(touch);
        if (theCamera == null) return false;
        (isHeld, dragPerformed, touchPosition) = (false, false, touch.position);
        beginTouchPosition = theCamera.ScreenToWorld(touch.position);
        var squad = GetNearestSelectable(beginTouchPosition);
        if (squad == null) return false;
        if (!multipleSquadsSelection.Contains(squad)) ClearMultipleSelection();
        (selectedSquad, isHeld) = (squad, true);
        squad.EventSquadSwapCompleted.Add(OnSpecializeSquad);
        if (cameraScroll != null) cameraScroll.Enabled = false;
        return true;
    }

    public override void MovedTouch(KelvTouch touch)
    {
        touchPosition = touch.position;
        if (selectedSquad == null || gameBackgroundTouchBehaviour == null) return;
        if (GetDistance() < movementStartDistance || gameBackgroundTouchBehaviour.IsSelectedObject(Object)) return;
        gameBackgroundTouchBehaviour.SetSelected(Object, this);
        selectedSquad.SelectSquad();
    }

    public override void EndTouch(KelvTouch touch)
    {
        base.EndTouch(touch);
        isHeld = false;
        lineDrawer.TurnOff();
        touchPosition = touch.position;
        if (touch.IsBrokenOff || selectedSquad == null || world == null) return;
        if (GetDistance() < movementEndDistance)
        {
            ClearMultipleSelection(); // the squad handles the tap itself
            return;
        }
        var place = theCamera!.ScreenToWorld(touch.position);
        MoveTo(world.TruncateMovementDestinationInWorld(selectedSquad.Transform.Position.ToVector2(), place), showFeedback: true);
        if (DebugStaticGeneralConfiguration.LoseMultipleSelectionOnMove) ClearSelection();
    }

    /// <summary>After a drag, the tap that ended it doesn't select a different squad.</summary>
    public override bool CanSelect(SceneObject o) => !dragPerformed || o.Get<SquadBehaviour>() == null;

    /// <summary>The line follows the squad and the finger in every frame, and the marker the finger.</summary>
    protected override void OnLateFrame()
    {
        if (!isHeld || selectedSquad == null || GetDistance() < movementEndDistance)
        {
            lineDrawer.TurnOff();
            if (marker != null) marker.SetActive(false);
            return;
        }
        dragPerformed = true;
        lineDrawer.TurnOn();
        (lineDrawer.startPoint, lineDrawer.endPoint) = (selectedSquad.Transform.Shown.ToVector2(), theCamera!.ScreenToWorld(touchPosition));
        if (marker == null) return;
        marker.SetActive(true);
        marker.Transform.SetPosition2(lineDrawer.endPoint);
    }

    /// <summary>If the squad changes its specialization during the drag, the drag continues with the new squad.</summary>
    private void OnSpecializeSquad(SquadBehaviour before, SquadBehaviour after)
    {
        if (!isHeld || selectedSquad != before) return;
        selectedSquad = after;
        after.EventSquadSwapCompleted.Add(OnSpecializeSquad);
        if (GetDistance() > 0) after.SelectSquad();
    }

    private float GetDistance() => Vector2.Distance(theCamera!.ScreenToWorld(touchPosition), beginTouchPosition);
}
