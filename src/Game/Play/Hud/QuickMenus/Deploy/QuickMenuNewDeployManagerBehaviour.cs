using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>
/// The menu of the three families. The chosen one moves to the top. While the pointer is on them they stay where they are, so that a second
/// click doesn't hit another family.
/// </summary>
public sealed class QuickMenuNewDeployManagerBehaviour : QuickMenuManagerBehaviour
{
    private const int LowerLeft = 31, Top = 32, LowerRight = 33;
    private const float TurnSeconds = 0.18f, ResetSeconds = 0.1f;
    private const float Radius = 68; // the squads begin outside it

    private MenuButtonBehaviour? armyButton, mechaButton, psyButton;
    private QuickMenuNewDeployMenuScript? selectedQuickMenu;
    private (int Army, int Mecha, int Psy, float Seconds)? nextTurn; // waits until the pointer has left the families

    public bool HasOpenFamily => selectedQuickMenu != null;

    /// <summary>The squads of the open family, once they are there.</summary>
    public ScreenMenuBehaviour? OpenSquads =>
        selectedQuickMenu is { Exists: true, quickSubMenu: { Exists: true } squads } && squads.IsShowing() ? squads.QuickMenu : null;

    /// <summary>Closes the squads of the previous family.</summary>
    public void SetSelected(QuickMenuNewDeployMenuScript family)
    {
        if (selectedQuickMenu != null && selectedQuickMenu != family) selectedQuickMenu.HideSubMenu();
        selectedQuickMenu = family;
        RotateMenu(family);
    }

    /// <summary>Closes the squads of the open family. The families stay where they are: if they opened again, the view would follow them.</summary>
    public void CloseFamily()
    {
        if (selectedQuickMenu != null) selectedQuickMenu.HideSubMenu();
        selectedQuickMenu = null;
        QuickMenu.ForgetFirstPress();
        ResetPositions();
        EventShow.Raise(this); // the keys are theirs again
    }

    /// <summary>A key that follows quickly is meant for the squads, even if they haven't been drawn yet.</summary>
    public void FinishOpening()
    {
        if (selectedQuickMenu != null) selectedQuickMenu.FinishOpening();
    }

    public void RotateMenu(QuickMenuNewDeployMenuScript family)
    {
        (int Army, int Mecha, int Psy)? places = family.GetSquadType() switch
        {
            SquadFamily.ARMY => (Top, LowerRight, LowerLeft),
            SquadFamily.MECHA => (LowerLeft, Top, LowerRight),
            SquadFamily.PSY => (LowerRight, LowerLeft, Top),
            _ => null,
        };
        if (places is var (army, mecha, psy)) nextTurn = (army, mecha, psy, IsAt(armyButton, army) ? 0 : TurnSeconds);
        TurnIfFree();
    }

    public void ResetPositions()
    {
        nextTurn = (Top, LowerRight, LowerLeft, ResetSeconds);
        TurnIfFree();
    }

    public override void HideQuickMenu()
    {
        if (selectedQuickMenu != null) selectedQuickMenu.HideSubMenu(); // includes a menu that is only about to open
        selectedQuickMenu = null;
        if (!IsShowing()) return;
        base.HideQuickMenu();
        ResetPositions();
    }

    protected override void OnStart()
    {
        base.OnStart();
        var buttons = new List<MenuButtonBehaviour>();
        QuickMenu.Object.GetAllInChildren(buttons, includeInactive: true);
        psyButton = buttons.Find(static button => button.buttonPositionOriginalIndex == LowerLeft);
        armyButton = buttons.Find(static button => button.buttonPositionOriginalIndex == Top);
        mechaButton = buttons.Find(static button => button.buttonPositionOriginalIndex == LowerRight);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        TurnIfFree();
    }

    private static bool IsAt(MenuButtonBehaviour? button, int place) =>
        button != null && Vector2.DistanceSquared(button.Transform.LocalPosition.ToVector2(), QuickMenuPlaces.Of(place)) < 1;

    private bool IsUnderPointer() => IsShowing() && UniqueGameObjects.GetGuiCamera() is { } gui
        && Vector2.Distance(gui.ScreenToWorld(Input.Pointer), QuickMenu.Transform.Position.ToVector2()) < Radius;

    private void TurnIfFree()
    {
        if (nextTurn is not var (army, mecha, psy, seconds) || IsUnderPointer()) return;
        nextTurn = null;
        Move(armyButton, army, seconds);
        Move(mechaButton, mecha, seconds);
        Move(psyButton, psy, seconds);
    }

    private static void Move(MenuButtonBehaviour? button, int place, float seconds)
    {
        if (button == null) return;
        Work.Cancel(button.Object);
        button.IsTouchable = true; // a key can press the button before it has arrived
        Tween.MoveLocal(button.Object, new Vector3(QuickMenuPlaces.Of(place), button.Transform.LocalPosition.Z), seconds);
    }
}
