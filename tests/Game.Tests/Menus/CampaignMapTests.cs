using Quellmarch.Developer;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Developer;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>Goes from the title over the map into a stage, using only mouse and keys.</summary>
public sealed class CampaignMapTests : SceneTest
{
    private const int RoomsOfMap = 7;

    private static BriefingViewScript Briefing => SceneObject.FindFirst<BriefingViewScript>()!;

    private static PlanetViewImplScript Planet => SceneObject.FindFirst<PlanetViewImplScript>()!;

    private static AlternativeModeController Modes => SceneObject.FindFirst<AlternativeModeController>()!;

    private static DifficultySelectionView Picker => SceneObject.FindFirst<DifficultySelectionView>()!;

    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    private static StagesManager Stages => GameManager.GetInstance().GetStagesManager();

    [Fact]
    public void A_map_at_rest_allocates_nothing()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(12);
        Sightings.Rest(); // it needs memory
        Assert.Equal(0, Allocated.By(() => GameLoop.RunSeconds(0.2)));
    }

    [Fact]
    public void Clicks_lead_from_the_title_into_a_stage_and_Escape_leads_back()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Win(3);
        GameLoop.RunSeconds(5.5);
        Click("Title/Menu/Start");
        Click("Title/Menu/Start");
        GameLoop.RunSeconds(5);
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName);

        Planet.GetStageButton("stages_campaign_04")!.sceneName = "Nowhere";
        ClickStage(4); // the first briefing asks for the difficulty first
        Assert.False(Briefing.IsOpen());
        Tap(Key.Escape);
        Assert.False(Savegame.IsDifficultySelected());
        ClickStage(4);
        Picker.OnDifficultySelected(GameDifficulty.Normal);
        GameLoop.RunSeconds(1);
        Assert.True(Briefing.IsOpen());
        Assert.Equal("4. Three for the cannon", Briefing.titleText!.GetText().Text);
        Click("briefing/Window/Veteran");
        Click("briefing/Window/Impossible"); // still locked
        Assert.Equal((GameDifficulty.Veteran, GameDifficulty.Veteran),
            (GameQuality.GameDifficulty, Savegame.GetSelectedDifficulty()));

        Click("briefing/Window/Start"); // that stage doesn't exist yet
        Assert.False(LoadingSceneScript.IsChanging);
        Tap(Key.Escape);
        Assert.True(Briefing.IsOpen());
        Tap(Key.Escape);
        Assert.False(Briefing.IsOpen());
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName);

        Tap(Key.Escape);
        GameLoop.RunSeconds(9);
        Assert.Equal(LoadingSceneScript.MAIN_MENU_SCENE_NAME, Scenes.ActiveName);
        Click("Title/Menu/Start");
        GameLoop.RunSeconds(5);
        ClickStage(1);
        Click("briefing/Window/Start");
        GameLoop.RunSeconds(5);
        Assert.Equal("Stage1", Scenes.ActiveName);

        GameSceneScript.ReturnToLevelSelectionScene();
        GameLoop.RunSeconds(5);
        Assert.Equal((LoadingSceneScript.MAP_SCENE_NAME, false), (Scenes.ActiveName, LoadingSceneScript.IsChanging));
        ClickStage(2);
        Assert.True(Briefing.IsOpen());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_press_that_drags_the_map_opens_nothing_and_a_click_beside_the_briefing_closes_it()
    {
        PlayMap(won: 2);
        var camera = SceneObject.FindFirst<Camera>()!;
        var from = camera.WorldToScreen(new Vector2(-60, 60));
        InputFeed.MovePointer(from);
        InputFeed.Press(Key.Mouse0);
        for (var i = 0; i < 10; i++)
        {
            InputFeed.MovePointer(from + new Vector2(-i * 12, 0));
            GameLoop.Run(1);
        }
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(1);
        Assert.InRange(camera.Transform.Position.X, 90, 200);
        Assert.False(Briefing.IsOpen());

        ClickStage(3);
        var closed = 0;
        Briefing.EventWindowClosed.Add(_ => closed++);
        Assert.False(Input.Multitouch);
        ClickAt(new Vector2(60, 60));
        GameLoop.RunSeconds(2);
        Assert.Equal((1, true, 0f), (closed, Input.Multitouch, MathF.Round(camera.Transform.Position.X)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_wheel_and_a_drag_also_work_on_a_marker()
    {
        PlayMap(won: 2);
        var camera = SceneObject.FindFirst<Camera>()!;
        var marker = PlaceOf(Planet.GetStageButton("stages_campaign_03")!);
        InputFeed.MovePointer(Marker());
        GameLoop.Run(2);
        InputFeed.TurnWheel(2);
        GameLoop.RunSeconds(0.5);
        Assert.True(camera.Zoom > 1.1f);

        var before = camera.Transform.Position.X;
        Drag(Marker(), Marker() - new Vector2(120, 0));
        Assert.InRange(camera.Transform.Position.X, before + 20, before + 200);
        Assert.False(Briefing.IsOpen());

        Vector2 Marker() => camera.WorldToScreen(marker);
    }

    [Fact]
    public void A_click_on_a_different_stage_changes_the_briefing()
    {
        PlayMap(won: 3);
        ClickStage(3);
        ClickStage(2);
        Assert.Equal((true, "2."), (Briefing.IsOpen(), Briefing.titleText!.GetText().Text[..2]));
        ClickStage(2);
        Assert.True(Briefing.IsOpen()); // it is this stage's briefing
        Click("briefing/Window/Close");
        Assert.False(Briefing.IsOpen());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("hud/Bottom/Heroes")]
    [InlineData("hud/Bottom/Upgrades")]
    [InlineData("hud/Bottom/Store")]
    [InlineData("hud/Bottom/Achievements")]
    [InlineData("hud/Bottom/Settings")]
    public void The_first_click_after_closing_a_window_counts(string button)
    {
        PlayMap(won: Victories.ForAllRooms);
        GameLoop.RunSeconds(2);
        var place = PlaceOf(button);
        ClickAt(place, 2);
        var window = FindOpen();
        for (var i = 0; i < 3 && window!.IsOpen(); i++) Tap(Key.Escape, 0.3); // the first visit is explained
        Assert.True(LevelSelectionSceneScript.GetInstance()!.NoWindowOpen);
        GameLoop.RunSeconds(0.4); // the panel works again when it has come back
        foreach (var isStage in (bool[])[false, true])
        {
            ClickAt(place, 1);
            Assert.Equal(window, FindOpen());
            Tap(Key.Escape, isStage ? 0.32 : 0.65);
            if (isStage) ClickStage(2);
            else ClickAt(place, 1);
            Assert.Equal(isStage ? Briefing : window, FindOpen());
            Tap(Key.Escape, 1);
        }
        Assert.Empty(complaints);

        static WindowViewScript? FindOpen()
        {
            var windows = new List<WindowViewScript>();
            SceneObject.FindAll(windows);
            return windows.Find(static window => window is MapWindow or BriefingViewScript && window.IsOpen());
        }
    }

    [Fact]
    public void A_double_click_on_a_button_leaves_its_window_open()
    {
        PlayMap(won: Victories.ForAllRooms);
        GameLoop.RunSeconds(2);
        var place = PlaceOf("hud/Bottom/Settings");
        ClickAt(place, 0.15);
        ClickAt(place, 1); // beside the window, where a click closes it
        Assert.True(SceneObject.FindFirst<SettingsViewScript>()!.IsOpen());
    }

    [Fact]
    public void While_a_briefing_slides_away_a_click_already_opens_the_next_one()
    {
        PlayMap(won: 3);
        ClickStage(3);
        Click("briefing/Window/Close", 0.05);
        ClickStage(2);
        Assert.Equal((true, "2."), (Briefing.IsOpen(), Briefing.titleText!.GetText().Text[..2]));
        Tap(Key.Escape, 1);
        Assert.True(LevelSelectionSceneScript.GetInstance()!.NoWindowOpen);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_locked_mission_beside_an_open_briefing_only_says_why_and_the_map_stays_usable()
    {
        PlayMap(won: 14);
        var mission = PlaceOf(Planet.GetStageButton("stages_minigame_14")!);
        ClickStage(Enumerable.Range(1, 8).MinBy(stage => Vector2.Distance(mission, PlaceOf(Planet.GetStageButton($"stages_campaign_{stage:D2}")!))));
        Assert.True(Briefing.IsOpen());
        ClickAt(SceneObject.FindFirst<Camera>()!.WorldToScreen(mission), 1);
        var message = SceneObject.FindFirst<MessageTooltipScript>()!;
        Assert.Equal((false, true), (Briefing.IsOpen(), message.IsOpen));
        Tap(Key.Escape);
        Assert.Equal((false, true), (message.IsOpen, LevelSelectionSceneScript.GetInstance()!.NoWindowOpen));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_keys_that_move_the_view_in_a_battle_also_move_the_map()
    {
        PlayMap(won: 2);
        var camera = SceneObject.FindFirst<Camera>()!.Transform;
        foreach (var key in (Key[])[Key.D, Key.RightArrow])
        {
            var before = camera.Position.X;
            InputFeed.Press(key);
            GameLoop.Run(6);
            InputFeed.Release(key);
            GameLoop.Run(12);
            Assert.True(camera.Position.X > before + 10, $"{key}: {before} to {camera.Position.X}");
        }
    }

    [Fact]
    public void After_a_victory_the_road_grows_to_the_next_marker()
    {
        PlayMap(won: 3);
        var before = Dots();
        var earned = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS)!;
        GameManager.GetInstance().GetCurrency().AddCredits(30); // in the battle
        Stages.CompleteStage(Stages.GetStageDefinition("stages_campaign_04"));
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(0.5);
        var next = Planet.GetStageButton("stages_campaign_05")!.Indicator;
        Assert.Equal((before, 0f), (Dots(), next.canvasGroup.Alpha));
        GameLoop.RunSeconds(5);
        Assert.Equal(1, next.canvasGroup.Alpha);
        Assert.Equal(GameManager.GetInstance().GetCurrency().GetCreditsCollected(), earned.Current);
        Assert.InRange(Dots(), before + 8, before + 16);
        ClickStage(5);
        Assert.True(Briefing.IsOpen());

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME); // it is only shown once
        GameLoop.Run(2);
        Assert.Equal(1, Planet.GetStageButton("stages_campaign_05")!.Indicator.canvasGroup.Alpha);
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_award_that_was_won_just_before_the_game_ended_is_announced_on_the_map()
    {
        PlayMap(won: 3);
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_MARINE_SQUADS)!;
        award.State.stateType = AchievementStateType.Completed;
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(5);
        Assert.True(award.IsNotified());
    }

    [Fact]
    public void A_mode_is_played_at_the_chosen_difficulty_and_leads_back_to_the_map()
    {
        PlayMap(won: 6);
        var mode = Modes.data.GetMissions().Find(static mode => mode.stageId == "stages_modo_03")!;
        Modes.Open();
        GameLoop.RunSeconds(1);
        Modes.OpenBriefing(mode);
        var briefing = SceneObject.FindFirst<AlternativeModeBriefing>()!;
        briefing.difficultyButtons[(int)GameDifficulty.Veteran].Get<Button>()!.Clicked.Raise();
        briefing.playButton.Clicked.Raise();
        GameLoop.RunSeconds(5);
        Assert.Equal(GameDifficulty.Veteran, GameQuality.GameDifficulty);
        GameSceneScript.RestartScene();
        GameLoop.RunSeconds(5);
        Assert.Equal(mode.stage!.Name, Scenes.ActiveName);
        GameSceneScript.ReturnToLevelSelectionScene();
        GameLoop.RunSeconds(8);
        Assert.Equal((LoadingSceneScript.MAP_SCENE_NAME, false), (Scenes.ActiveName, Modes.IsOpen()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_victory_leads_back_to_a_road_that_has_grown()
    {
        PlayMap(won: 0);
        ClickStage(1);
        Click("briefing/Window/Start");
        GameLoop.RunSeconds(5);
        GenericLogic.Victory();
        GameLoop.RunSeconds(4);
        GameSceneScript.ReturnToLevelSelectionScene();
        GameLoop.RunSeconds(8);
        Assert.Equal((LoadingSceneScript.MAP_SCENE_NAME, false), (Scenes.ActiveName, LoadingSceneScript.IsChanging));
        Assert.InRange(Dots(), 5, 16);

        ClickStage(2);
        Click("briefing/Window/Start");
        GameLoop.RunSeconds(5);
        Assert.Equal("Stage2", Scenes.ActiveName);
        GameSceneScript.ReturnToLevelSelectionScene();
        GameLoop.RunSeconds(8);
        ClickStage(1); // again, with nothing left from the first time
        Click("briefing/Window/Start");
        GameLoop.RunSeconds(5);
        Assert.Equal("Stage1", Scenes.ActiveName);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_settings_make_room_for_the_difficulties_and_come_back()
    {
        PlayMap(won: 1);
        var settings = SceneObject.FindFirst<SettingsViewScript>()!;
        Click("hud/Bottom/Settings");
        GameLoop.RunSeconds(0.5);
        Assert.True(settings.IsOpen());
        Click("settings/Window/Difficulty/Choice");
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (settings.IsOpen(), Picker.IsOpen()));
        Picker.OnDifficultySelected(GameDifficulty.Veteran);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, false, "Veteran"), (settings.IsOpen(), Picker.IsOpen(), settings.difficultyText.GetText().Text));
        Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (settings.IsOpen(), LevelSelectionSceneScript.GetInstance()!.NoWindowOpen));
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName);
        ClickStage(2);
        Assert.True(Briefing.IsOpen());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    [InlineData(3440, 1440)]
    [InlineData(800, 900)]
    public void Everything_fits_into_the_window_in_both_languages(int width, int height)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Win(3);
        Savegame.SetSelectedDifficulty(GameDifficulty.Normal);
        Screen.Resize(width, height);
        GameLoop.RunSeconds(5.5);
        Tap(Key.Escape); // the question whether to quit
        CheckLayout();

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        CheckLayout();
        foreach (var language in (string[])["en_US", "de"])
        {
            Localization.SwitchLanguage(language);
            for (var stage = 1; stage <= 8; stage++)
            {
                Briefing.Open("none", $"stages_campaign_{stage:D2}");
                GameLoop.RunSeconds(0.6);
                CheckLayout();
            }

            Briefing.HideWindow();
            Picker.Open();
            GameLoop.RunSeconds(0.6);
            CheckLayout();
            Picker.HideWindow();
            GameLoop.RunSeconds(1); // the rooms are created one after another
            var windows = new List<WindowViewScript>();
            SceneObject.FindAll(windows);
            Assert.Equal(RoomsOfMap, windows.Count(static window => window is MapWindow));
            foreach (var window in windows)
            {
                if (window is not MapWindow room) continue;
                var seconds = window is PlanetSelectionView ? 2 : 0.6; // the planets are far away
                room.Open();
                GameLoop.RunSeconds(seconds);
                CheckLayout();
                if (window is PlanetSelectionView) window.Close();
                else window.HideWindow();
                GameLoop.RunSeconds(seconds);
            }

            SceneObject.FindFirst<ComicsSelectorView>()!.Show(static () => { });
            GameLoop.RunSeconds(0.6);
            CheckLayout();
            SceneObject.FindFirst<ComicsSelectorView>()!.HideWindow();
        }

        Localization.SwitchLanguage("en_US");
        LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(0.7);
        CheckLayout();
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_one_change_runs_and_an_unknown_scene_changes_nothing()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        Assert.False(LoadingSceneScript.LoadScene("nowhere"));
        GameLoop.RunSeconds(1);
        Assert.Equal((LoadingSceneScript.MAP_SCENE_NAME, 1), (Scenes.ActiveName, complaints.Count));

        Assert.True(LoadingSceneScript.LoadSceneWithSimpleTransition("demo"));
        Assert.False(LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME));
        GameLoop.RunSeconds(4);
        Assert.Equal(("demo", false), (Scenes.ActiveName, LoadingSceneScript.IsChanging));
        Assert.Null(SceneObject.Find("LoadingSimpleTransition"));
    }

    private void PlayMap(int won)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Win(won);
        Savegame.SetSelectedDifficulty(GameDifficulty.Normal);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
    }

    /// <summary>This many stages were won, some time ago.</summary>
    private static void Win(int stages)
    {
        GameManager.GetInstance().GetCurrentSavegame().MarkComicShown("IntroComic");
        Victories.Win(stages);
    }

    private static int Dots()
    {
        var dots = new List<ProgressionPoint>();
        SceneObject.FindAll(dots);
        return dots.Count;
    }

    /// <summary>No text is cut off, and everything on the screen that can be clicked or read is completely visible.</summary>
    private static void CheckLayout()
    {
        var seen = 0;
        var labels = new List<Label>();
        SceneObject.FindAll(labels);
        foreach (var label in labels)
        {
            if (label.GetInParents<Canvas>() is not Canvas { Mode: CanvasMode.Screen } || IsHidden(label)) continue;
            var (size, area) = (label.Layout.Size, label.Rect.Area);
            Assert.True(size.X <= area.Width + 1 && size.Y <= area.Height + 4, $"{label.Object.Path} holds \"{label.Text}\": {size} in {area.Size}");
            if (label.GetInParents<Mask>() != null) continue; // a list continues below the edge
            seen++;
            var on = area.Moved(label.Transform.Matrix);
            Assert.True(on.X >= 0 && on.Y >= 0 && on.Right <= Screen.Width && on.Top <= Screen.Height,
                $"{label.Object.Path} reaches over the edge of {Screen.Width} x {Screen.Height}: {on}");
        }
        Assert.InRange(seen, 2, 250);
    }

    private static bool IsHidden(Component shown)
    {
        for (Transform? t = shown.Transform; t != null; t = t.Parent)
            if (t.Object.Get<CanvasGroup>() is CanvasGroup { Alpha: 0 }) return true;
        return false;
    }

    private static void ClickStage(int number)
    {
        ClickAt(SceneObject.FindFirst<Camera>()!.WorldToScreen(PlaceOf(Planet.GetStageButton($"stages_campaign_{number:D2}")!)), 1);
    }
}
