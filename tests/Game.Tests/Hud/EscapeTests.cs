namespace Quellmarch.Game.Tests.Hud;

/// <summary>Whatever is open in a battle, each Escape closes one step of it. Only when nothing is open does it pause the battle.</summary>
public sealed class EscapeTests : HudTest
{
    private static SelectedObjectQuickMenuScript Menus => SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!;

    private static GameOptionsViewScript? Options => SceneObject.FindFirst<GameOptionsViewScript>();

    [Theory]
    [InlineData("nothing", "battle, options, battle")]
    [InlineData("question in the options", "question, options, battle, options")]
    [InlineData("armed power", "aim, battle, options")]
    [InlineData("landing hero", "aim, battle, options")]
    [InlineData("place of a tower", "ring, battle, options")]
    [InlineData("first press", "press, ring, battle, options")]
    [InlineData("squads of a family", "press, squads, ring, battle, options")]
    [InlineData("ring of a squad", "ring, selected squad, options, selected squad")]
    [InlineData("group", "selected squad, options, selected squad")]
    [InlineData("explanation", "explanation, battle, options")]
    [InlineData("tutorial", "explanation, explanation")] // only its button closes it
    [InlineData("window that was away", "away, battle, options")]
    public void It_goes_back_one_step(string opened, string expected)
    {
        Open(opened);
        GameLoop.RunSeconds(0.6);
        var seen = new List<string> { State() };
        while (seen.Count < expected.Split(", ").Length)
        {
            InputFeed.Tap(Key.Escape);
            GameLoop.RunSeconds(0.6);
            seen.Add(State());
        }
        Assert.Equal(expected, string.Join(", ", seen));
        Assert.Empty(complaints);
    }

    private static void Open(string what)
    {
        var powers = UniqueGameObjects.GetPowersUI()!;
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().FindAll(static squad => squad.squadFamily == SquadFamily.ARMY);
        switch (what)
        {
            case "question in the options":
                GameSceneScript.GetInstance().ShowGameOptions();
                GameLoop.RunSeconds(0.6);
                Click(Options!.restartButton);
                break;
            case "armed power":
                Click(powers.GetPowerView(0)!);
                break;
            case "landing hero":
                var panel = (HeroPortraitUIScript)UniqueGameObjects.GetMainHeroPortrait()!;
                panel.OnRecallHero();
                GameLoop.RunSeconds(2);
                panel.OnDeploySelected();
                break;
            case "place of a tower":
            case "first press":
                Select(SceneObject.FindFirst<CheckpointArmyStructureScript>()!.towerHolders[1].Object);
                if (what == "first press") PressFirstButton();
                break;
            case "squads of a family":
                Select(SceneObject.FindFirst<UnitDeployerScript>()!.Object);
                InputFeed.Tap(Key.T);
                GameLoop.RunSeconds(0.5);
                PressFirstButton();
                break;
            case "ring of a squad":
                SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([squads[0]]);
                Menus.CheckSelectedObject(squads[0].Object, isDoubleTap: true);
                break;
            case "group":
                var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
                SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([squads[0], hero]);
                break;
            case "explanation":
            case "tutorial":
                var type = what == "tutorial" ? PauseNotificationTypes.Tutorial : PauseNotificationTypes.Enemy;
                var about = new SecondaryNotificationConfigurationData { type = type, localizationKey = "NOTICE_ORDERS" };
                new PauseNotificationsManager().ShowNotification(new SecondaryNotification("orders", about));
                break;
            case "window that was away":
                GameLoop.Pause(true);
                GameLoop.Pause(false);
                break;
        }
    }

    private static void Select(SceneObject o)
    {
        UniqueGameObjects.GetGameBackgroundTouch()!.SetSelected(o);
        GameLoop.RunSeconds(0.5);
    }

    private static void PressFirstButton()
    {
        var buttons = new List<MenuButtonBehaviour>();
        SceneObject.FindAll(buttons);
        var button = buttons.Find(static button => button.IsActiveAndEnabled && button.IsTouchable && button.Action.IsConfirmationEnabled()
            && !button.Action.IsLocked() && button.quickMenu.IsSubMenu() == IsFamilyOpen())!;
        Click(UniqueGameObjects.GetGuiCamera()!.WorldToScreen(button.Transform.Position.ToVector2()));
    }

    private static bool IsFamilyOpen() => SceneObject.FindFirst<QuickMenuNewDeployManagerBehaviour>()!.HasOpenFamily;

    /// <summary>The foremost thing on the screen.</summary>
    private static string State()
    {
        var questions = new List<ConfirmDialogScript>();
        SceneObject.FindAll(questions);
        if (questions.Exists(static question => question.IsOpen)) return "question";
        if (Options is { Exists: true } options && options.IsOpen()) return "options";
        if (SceneObject.FindFirst<PauseNotificationView>() is { } window && GamePause.Instance.IsPaused()) return "explanation";
        if (GamePause.Instance.IsPaused()) return "away";
        var selection = UniqueGameObjects.GetGameBackgroundTouch()!;
        if (selection.ExistsPowerSelected()) return "aim";
        if (SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>() != null) return "press";
        if (Menus.IsShowing()) return IsFamilyOpen() ? "squads" : "ring";
        return selection.Selected != null ? "selected squad" : "battle";
    }
}
