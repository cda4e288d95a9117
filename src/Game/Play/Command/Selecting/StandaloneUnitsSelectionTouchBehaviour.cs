using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// Selects squads with the mouse: a click selects one, and a rectangle selects all squads that it touches. With Shift they are added to the
/// group, and clicking a squad that is already in the group removes it. In a crowd, a second click takes the building behind the squad.
/// </summary>
public sealed class StandaloneUnitsSelectionTouchBehaviour : TouchBehaviour
{
    /// <summary>Once the pointer has moved this far in the world, the press is a rectangle.</summary>
    public float minDistanceToShowView = 20;

    public StandaloneUnitsSelectionView view = null!;
    public UnitMovementControllerTouchBehaviour unitsMovementController = null!;

    private readonly List<SquadBehaviour> selection = [];
    private readonly List<SquadBehaviour> group = [];
    private GameBackgroundTouchBehaviour? gameBackgroundTouchBehaviour;
    private SelectedObjectQuickMenuScript? menus;
    private World? world;
    private Camera? theCamera;
    private KelvTouch? held; // while the button is down
    private SquadBehaviour? touchedSquad;
    private SelectObjectBehaviour? touchedStructure; // only if a squad is there too, which would take the click
    private Vector2 touchStart;

    public static bool IsAddToGroupKeyPressed() => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID || PlayersHand.IsAiming || theCamera == null || world == null) return false;
        touchStart = theCamera.ScreenToWorld(touch.position);
        var selected = gameBackgroundTouchBehaviour == null || IsAddToGroupKeyPressed() ? null : gameBackgroundTouchBehaviour.Selected;
        (touchedSquad, touchedStructure) = PointedAt.ForSelection(world, unitsMovementController.player, touchStart, theCamera, selected);
        held = touch;
        return true;
    }

    public override void EndTouch(KelvTouch touch)
    {
        var wasPressed = held != null;
        held = null;
        view.Hide();
        if (!wasPressed || touch.canceled || PlayersHand.IsAiming) return;
        var end = theCamera!.ScreenToWorld(touch.position);
        var isRectangle = IsRectangle(end);
        selection.Clear();
        if (isRectangle) CollectSquadsOnSelectionArea(end);
        var changing = selection.Find(static squad => squad.Successor != null);
        if (selection.Count == 1 && changing != null) selection.Clear(); // it can't be selected alone before it is done
        var isClick = selection.Count == 0 && touchedSquad != null && SquadsUnderPointer.CanSelectSquad(touchedSquad, unitsMovementController.player)
            && (!isRectangle || unitsMovementController.GetNearestSelectable(end) == touchedSquad); // the hand only trembled, so this is still a click
        if (isClick) selection.Add(touchedSquad!);
        if (!isClick && !isRectangle && touchedStructure != null)
        {
            touchedStructure.EndTouch(touch);
            touch.canceled = true;
            return;
        }
        if (!isClick && !isRectangle && !IsAddToGroupKeyPressed()) return; // the click was on something else or on the ground

        touch.canceled = true; // otherwise it would also count as a tap on what is below
        if (IsAddToGroupKeyPressed()) ChangeGroup(isClick);
        else
        {
            unitsMovementController.Select(selection);
            // With single clicks for menus, this opens its ring.
            if (isClick && menus != null && !menus.IsShowing()) menus.CheckSelectedObject(touchedSquad!.Object, isDoubleTap: false);
        }
        if (changing != null && !isClick) unitsMovementController.SelectAfterSwap(changing);
    }

    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        gameBackgroundTouchBehaviour = UniqueGameObjects.GetGameBackgroundTouch();
        menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();
        world = UniqueGameObjects.GetWorld();
        theCamera = UniqueGameObjects.GetWorldCamera();
    }

    /// <summary>The rectangle follows the pointer in every frame, even if only the view moves.</summary>
    protected override void OnLateFrame()
    {
        if (held == null) return;
        if (UniqueGameObjects.GetInputBlocker() is { } blocker && blocker.IsBlocked())
        {
            held = null; // a film has begun
            view.Hide();
            return;
        }
        var end = theCamera!.ScreenToWorld(held.position);
        if (IsRectangle(end)) view.Show(touchStart, end);
        else view.Hide();
    }

    private bool IsRectangle(Vector2 end) => Vector2.Distance(touchStart, end) >= minDistanceToShowView;

    private void ChangeGroup(bool isClick)
    {
        if (selection.Count == 0) return;
        group.Clear();
        unitsMovementController.CollectSelectedSquads(group);
        foreach (var squad in selection)
            if (!group.Contains(squad)) group.Add(squad);
            else if (isClick) group.Remove(squad);
        unitsMovementController.Select(group);
    }

    private void CollectSquadsOnSelectionArea(Vector2 end)
    {
        var (low, high) = (Vector2.Min(touchStart, end), Vector2.Max(touchStart, end));
        foreach (var squad in world!.GetSquads())
        {
            var isChanging = squad.Successor != null; // then nobody is to be seen there for a moment
            if (!isChanging && !SquadsUnderPointer.CanSelectSquad(squad, unitsMovementController.player)) continue;
            if (squad.targetable != null && squad.targetable.player != unitsMovementController.player) continue;
            foreach (var slot in squad.squadSlots)
            {
                if (slot.unit == null || !slot.unit.ActiveInScene && !isChanging) continue;
                var member = slot.unit.GetTargetable();
                if (!IsBetween(slot.unit.Transform.Position.ToVector2()) && (member == null || !IsBetween(member.GetTargetPoint()))) continue;
                selection.Add(squad);
                break;
            }
        }

        bool IsBetween(Vector2 place) => place == Vector2.Clamp(place, low, high);
    }
}
