using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>With fingers, a squad is dragged to where it shall go. The view stands still meanwhile.</summary>
public sealed class UnitMovementDragControllerTouchBehaviour : UnitMovementControllerTouchBehaviour
{
    /// <summary>From there on the squad is selected.</summary>
    public float movementStartDistance = 20;

    /// <summary>From there on the line shows, and letting go is an order.</summary>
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
            ClearMultipleSelection(); // the tap itself is the squad's
            return;
        }
        var place = theCamera!.ScreenToWorld(touch.position);
        MoveTo(world.TruncateMovementDestinationInWorld(selectedSquad.Transform.Position.ToVector2(), place), showFeedback: true);
        if (DebugStaticGeneralConfiguration.LoseMultipleSelectionOnMove) ClearSelection();
    }

    /// <summary>After a drag the tap that ended it selects no other squad.</summary>
    public override bool CanSelect(SceneObject o) => !dragPerformed || o.Get<SquadBehaviour>() == null;

    /// <summary>The line follows squad and finger in every picture.</summary>
    protected override void OnLateFrame()
    {
        if (!isHeld || selectedSquad == null || GetDistance() < movementEndDistance)
        {
            lineDrawer.TurnOff();
            return;
        }
        dragPerformed = true;
        lineDrawer.TurnOn();
        (lineDrawer.startPoint, lineDrawer.endPoint) = (selectedSquad.Transform.Shown.ToVector2(), theCamera!.ScreenToWorld(touchPosition));
    }

    /// <summary>The finger keeps hold of a squad that changes its armour.</summary>
    private void OnSpecializeSquad(SquadBehaviour before, SquadBehaviour after)
    {
        if (!isHeld || selectedSquad != before) return;
        selectedSquad = after;
        after.EventSquadSwapCompleted.Add(OnSpecializeSquad);
        if (GetDistance() > 0) after.SelectSquad();
    }

    private float GetDistance() => Vector2.Distance(theCamera!.ScreenToWorld(touchPosition), beginTouchPosition);
}
