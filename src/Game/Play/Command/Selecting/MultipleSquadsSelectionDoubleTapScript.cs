using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>On touch screens, a double tap selects the player's squads around it, and a tap on the ground deselects them.</summary>
public sealed class MultipleSquadsSelectionDoubleTapScript : DoubleTapTouchBehaviour
{
    public float selectionRange = 150;
    public UnitMovementControllerTouchBehaviour unitDragController = null!;
    public SelectionIndicatorViewScript selectionIndicator = null!;

    private readonly List<SquadBehaviour> temporarySquadList = [];
    private SquadBehaviour? touchedSquad;

    public override bool BeginTouch(KelvTouch touch)
    {
        touchedSquad = worldCamera == null ? null : unitDragController.GetNearestSelectable(worldCamera.ScreenToWorld(touch.position));
        return base.BeginTouch(touch);
    }

    public void MakeMultipleSelection(Vector2 centre)
    {
        temporarySquadList.Clear();
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            if (SquadsUnderPointer.CanSelectSquad(squad, unitDragController.player)
                && squad.squadSlots.Exists(slot => slot.unit != null && Utils.IsInRange(centre, slot.unit.Transform.Position.ToVector2(), selectionRange)))
                temporarySquadList.Add(squad);
        unitDragController.MakeSelection(temporarySquadList);
        selectionIndicator.ShowRange(centre);
    }

    public void ClearMultipleSelection() => unitDragController.ClearMultipleSelection();

    protected override void OnStart()
    {
        base.OnStart();
        selectionIndicator.Configure(selectionRange);
    }

    protected override void OnDefaultTouchLogic(KelvTouch touch) { }

    protected override void OnSingleTapNoScrolling(KelvTouch touch)
    {
        if (touchedSquad == null) ClearMultipleSelection();
    }

    protected override void OnDoubleTap(KelvTouch touch) => MakeMultipleSelection(worldCamera!.ScreenToWorld(touch.position));
}
