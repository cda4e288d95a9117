using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Handles the player's keys in a battle, and the edges of the window, which also move the view.</summary>
[Order(-10)] // runs before the view moves
public sealed partial class StandaloneHotkeysInputController : Component
{
    public StandaloneHotkeysConfigurationData hotkeysConfiguration = null!;

    private const string StopSquads = "StopSquads";

    [NameOf("text")] private const string NoBase = "REFUSED_NO_BASE";

    private readonly List<SquadBehaviour> squadsSelection = [], tmpSquadList = [];
    private StandaloneHotkeysConfigurationData hotkeysConfigurationCopy = null!;
    private UserSettings userSettings = null!;
    private CameraScrollBehaviour? scroll;
    private InputBlockerScript? inputBlocker;
    private TriggerLogic? director;
    private UnitMovementControllerTouchBehaviour? movement;
    private World? world;

    /// <summary>True while keys have an effect: there is no pause and no film, and nothing else blocks the player's input.</summary>
    public bool IsListening =>
        Time.Scale > 0 && (inputBlocker == null || !inputBlocker.IsBlocked()) && (director == null || !director.InCinematicMode);

    /// <summary>True if the action's key was pressed in this frame and keys have an effect.</summary>
    public bool GetKeyDown(string actionName) => hotkeysConfigurationCopy.GetKeyDown(actionName) && IsListening;

    /// <summary>True if the action's key is held and keys have an effect.</summary>
    public bool GetKey(string actionName) => hotkeysConfigurationCopy.GetKey(actionName) && IsListening;

    /// <summary>The player's own key bindings, as used in this battle.</summary>
    public StandaloneHotkeysConfigurationData GetHotkeysConfiguration() => hotkeysConfigurationCopy;

    public CameraScrollBehaviour? GetScrollBehaviour() => scroll;

    /// <summary>
    /// Where a pointer at an edge of the window moves the view: at the left edge, X is -1. This only works while the window has the focus, and
    /// not on a button that reaches there.
    /// </summary>
    public static Vector2 GetMouseCameraMovement()
    {
        // When the pointer leaves the window, its last position at the edge is kept. Before it is first seen, it is at exactly 0, 0, which no
        // mouse reaches.
        if (!Screen.Focused || Input.Pointer == Vector2.Zero || Pointers.IsOverInterface()) return default;
        var place = Input.Pointer / new Vector2(Screen.Width, Screen.Height);
        var edge = PlatformInputConfiguration.CAMERA_EDGE_MOVEMENT_DISTANCE;
        return new Vector2(Side(place.X <= edge, place.X >= 1 - edge), Side(place.Y <= edge, place.Y >= 1 - edge));
    }

    /// <summary>False if the squad can't be selected. With tweenCamera, the view moves to it.</summary>
    public bool SelectSquad(SquadBehaviour squad, bool tweenCamera)
    {
        if (!squad.IsSelectable() || !squad.HasUnits()) return false;
        if (movement == null) return true;
        tmpSquadList.Clear();
        tmpSquadList.Add(squad);
        movement.Select(tmpSquadList);
        if (tweenCamera) PlayersView.Center(squad.Transform.Position.ToVector2());
        return true;
    }

    /// <summary>Opens the options window with the list of keys.</summary>
    public static void ShowHotkeysScreen()
    {
        if (UniqueGameObjects.GetGameOptions() is not StandaloneGameOptionsViewScript options) return;
        options.selectHotkeysScreen = true;
        GameSceneScript.GetInstance().ShowGameOptions();
    }

    protected override void OnStart()
    {
        (scroll, inputBlocker, world) = (UniqueGameObjects.GetScrollManager(), UniqueGameObjects.GetInputBlocker(), UniqueGameObjects.GetWorld());
        (director, movement) = (TriggerLogic.Current, SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>());
        userSettings = GameManager.GetInstance().UserSettings;
        hotkeysConfigurationCopy = DataAsset.Copy(hotkeysConfiguration);
        hotkeysConfigurationCopy.SetUserSettings(userSettings);
        hotkeysConfigurationCopy.LoadSavegame();
        if (scroll != null)
            scroll.movementVelocityMaxSpeed = userSettings.MaxCameraSpeedMultiplier * PlatformInputConfiguration.INGAME_CAMERA_MOVEMENT_MAX_SPEED;
        ListenToQuickMenus();
    }

    protected override void OnFrame()
    {
        if (!IsListening)
        {
            if (Pressed(nameof(HotkeyActionName.ShowHotkeys)) && UniqueGameObjects.GetGameOptions() is StandaloneGameOptionsViewScript options)
                options.CloseHotkeysScreen();
            return;
        }
        if (StandaloneControlGroupsController.PressedToStore < 0) PressButtons();
        if (scroll == null) return;
        scroll.ApplyStandaloneMovementInput(hotkeysConfigurationCopy.GetViewMovement(), accelerate: false);
        scroll.ApplyStandaloneMovementInput(GetMouseCameraMovement(), accelerate: true);
    }

    private void PressButtons()
    {
        if (Pressed(nameof(HotkeyActionName.ShowHotkeys))) ShowHotkeysScreen();
        if (Pressed(nameof(HotkeyActionName.ShowBase)) && scroll != null) ShowBase(scroll);
        PressHeroButtons();
        PressPowers();
        if (Pressed(nameof(HotkeyActionName.ToggleSmartCasting))) userSettings.SmartCast = !userSettings.SmartCast;
        if (Pressed(nameof(HotkeyActionName.SquadSelectNext))) SelectNextSquad();
        if (Pressed(StopSquads)) StopSelectedSquads();
        PressQuickMenuButtons();
    }

    /// <summary>Without a base, soldiers are shown instead. If they already are, the player is told why nothing happens.</summary>
    private void ShowBase(CameraScrollBehaviour view)
    {
        if (Bases.FindNext(view) is { } home) PlayersView.Center(home);
        else if (FindSoldiers() is { } soldiers && !Bases.IsCentered(view, soldiers)) PlayersView.Center(soldiers);
        else Refuse(NoBase);
    }

    private Vector2? FindSoldiers()
    {
        if (world == null || movement == null) return null;
        var squad = world.GetSquads().Find(squad => SquadsUnderPointer.CanSelectSquad(squad, movement.player));
        return squad == null ? null : squad.Transform.Position.ToVector2();
    }

    private static float Side(bool low, bool high) => (high ? 1 : 0) - (low ? 1 : 0);

    private bool Pressed(string action) => hotkeysConfigurationCopy.GetKeyDown(action);

    /// <summary>
    /// Selects the squad after the first selected one, in the order in which they joined the battle. The selected squad itself comes last.
    /// </summary>
    private void SelectNextSquad()
    {
        if (world == null || movement == null) return;
        CollectSelected();
        var squads = world.GetSquads();
        var current = squadsSelection.Count == 0 ? -1 : squads.IndexOf(squadsSelection[0]);
        for (var i = 1; i <= squads.Count; i++)
        {
            var squad = squads[(current + i) % squads.Count];
            if (SquadsUnderPointer.CanSelectSquad(squad, movement.player) && SelectSquad(squad, tweenCamera: true)) return;
        }
    }

    private void StopSelectedSquads()
    {
        if (movement == null) return;
        CollectSelected();
        foreach (var squad in squadsSelection) squad.HoldPosition();
    }

    private void CollectSelected()
    {
        squadsSelection.Clear();
        movement!.ClearDeathSquadsFromSelection();
        movement.CollectSelectedSquads(squadsSelection);
    }
}
