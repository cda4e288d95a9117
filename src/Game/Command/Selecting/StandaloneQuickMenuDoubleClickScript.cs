using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>A double click on a squad opens its menu, if the player wants that. Both clicks must be on the same squad.</summary>
public sealed class StandaloneQuickMenuDoubleClickScript : DoubleTapTouchBehaviour
{
    public UnitMovementControllerTouchBehaviour unitsMovementController = null!;

    private SelectedObjectQuickMenuScript? menus; // from the start on
    private SquadBehaviour? first, second;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID || worldCamera == null) return false;
        (first, second) = (second, unitsMovementController.GetNearestSelectable(worldCamera.ScreenToWorld(touch.position)));
        return base.BeginTouch(touch);
    }

    /// <summary>A quick click elsewhere is a click of its own.</summary>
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
        if (second == null || first != second || StandaloneUnitsSelectionTouchBehaviour.IsAddToGroupKeyPressed()) return;
        if (!GameManager.GetInstance().GetUserSettings().DoubleClickOpensSquadMenu) return;
        if (menus != null) menus.CheckSelectedObject(second.Object, isDoubleTap: true);
        touch.canceled = true;
    }
}
