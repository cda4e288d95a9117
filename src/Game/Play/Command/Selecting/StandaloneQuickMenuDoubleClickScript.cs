using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Double-clicking a squad opens its menu, if the player has turned that on. Both clicks must be on the same squad.</summary>
public sealed class StandaloneQuickMenuDoubleClickScript : DoubleTapTouchBehaviour
{
    public UnitMovementControllerTouchBehaviour unitsMovementController = null!;

    private SelectedObjectQuickMenuScript? menus;
    private SquadBehaviour? first, second;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID || worldCamera == null) return false;
        (first, second) = (second, unitsMovementController.GetNearestSelectable(worldCamera.ScreenToWorld(touch.position)));
        return base.BeginTouch(touch);
    }

    /// <summary>A quick second click elsewhere counts as a separate click.</summary>
    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        base.OnStart();
        menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();
    }

    protected override void OnDefaultTouchLogic(KelvTouch touch) { }

    protected override void OnSingleTapNoScrolling(KelvTouch touch) { }

    protected override void OnDoubleTap(KelvTouch touch)
    {
        if (second == null || first != second || !second.isSelected || StandaloneUnitsSelectionTouchBehaviour.IsAddToGroupKeyPressed()) return;
        if (!GameManager.GetInstance().UserSettings.DoubleClickOpensSquadMenu) return;
        if (menus != null) menus.CheckSelectedObject(second.Object, isDoubleTap: true);
        touch.canceled = true;
    }
}
