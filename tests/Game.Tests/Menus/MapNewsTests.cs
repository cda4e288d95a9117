using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Windows;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The news that a player finds on the map, visit by visit.</summary>
public sealed class MapNewsTests : SceneTest
{
    private static readonly string[] allRooms = ["Heroes", "Upgrades", "Store", "Achievements"];

    private static SceneObject Panel => SceneObject.Find("hud")!.Child("Bottom")!;

    [Theory]
    [InlineData(0, "Start here", "")]
    [InlineData(1, "Upgrades hint", "Upgrades")]
    [InlineData(2, "Heroes hint", "Heroes Upgrades")]
    [InlineData(3, "Store hint", "Heroes Upgrades Store")]
    [InlineData(4, "Achievements hint First mission", "Heroes Upgrades Store Achievements")]
    [InlineData(5, "Store hint First mission", "Heroes Upgrades Store Achievements")] // the player hasn't been there yet
    [InlineData(8, "Planet hint First mission", "Heroes Upgrades Store Achievements")]
    [InlineData(21, "First mission", "Heroes Upgrades Store Achievements")] // the player is congratulated on the whole campaign
    public void Each_opening_of_the_map_tells_what_is_new(int won, string hint, string rooms)
    {
        OpenMapAfter(won);
        Assert.Equal((hint, rooms), (Hints(), string.Join(' ', allRooms.Where(static room => Panel.Child(room)!.ActiveSelf))));
        var faults = new List<string>();
        foreach (var language in (string[])["en_US", "de"])
        {
            Localization.SwitchLanguage(language);
            foreach (var (width, height) in WindowLayout.Shapes)
            {
                Screen.Resize(width, height);
                GameLoop.Run(3);
                faults.AddRange(ShownHints().SelectMany(static hint => WindowLayout.FindFaults(hint.tooltip)).Select(fault => $"{language}, {width} x {height}: {fault}"));
            }
        }

        Localization.SwitchLanguage("en_US");
        faults.RemoveAll(static fault => fault.Contains("Stages/") && fault.Contains("cut off")); // their position is in the world
        Assert.Equal("", string.Join('\n', faults));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_hint_goes_when_the_player_has_been_where_it_points()
    {
        OpenMapAfter(won: 1);
        var hint = Assert.Single(ShownHints()).tooltip.Child("Plate")!.Transform.Position;
        InputFeed.Click(new Vector2(hint.X, hint.Y)); // as good as the button
        GameLoop.RunSeconds(1);
        Assert.Equal("", Hints());
        var windows = new List<WindowViewScript>();
        SceneObject.FindAll(windows);
        windows.Find(static window => window.IsOpen())!.HideWindow();
        GameLoop.RunSeconds(1);
        Assert.Equal((true, ""), (LevelSelectionSceneScript.GetInstance()!.NoWindowOpen, Hints()));

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
        Assert.Equal((true, ""), (Panel.Child("Upgrades")!.ActiveSelf, Hints()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_a_visit_to_the_store_the_map_announces_the_new_hero()
    {
        OpenMapAfter(won: 3);
        Assert.Equal("Store hint", Hints());
        SceneObject.FindFirst<HudViewScript>()!.storeButton.Clicked.Raise();
        GameLoop.RunSeconds(1);
        Assert.Equal("", Hints());
        var windows = new List<WindowViewScript>();
        SceneObject.FindAll(windows);
        windows.Find(static window => window.IsOpen())!.HideWindow();
        GameLoop.RunSeconds(1);
        Assert.Equal("New hero", Hints());
        Assert.Empty(complaints);
    }

    /// <summary>A player who has already bought one can be without the points for another.</summary>
    [Fact]
    public void Nothing_points_at_upgrades_that_nobody_can_pay()
    {
        OpenMapAfter(won: 1);
        GameManager.GetInstance().GetCurrency().SetTechpoints(20);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
        Assert.Equal("", Hints());
    }

    [Theory]
    [InlineData(ItemConstants.POWER_ORBITAL_STRIKE, 1, 0, true)]
    [InlineData(ItemConstants.POWER_TITAN_DOOM, 5, 0, false)] // a gift
    [InlineData(ItemConstants.POWER_TITAN_DOOM, 12, 0, true)]
    [InlineData(ItemConstants.POWER_TITAN_DOOM, 5, 3000, true)]
    public void Whoever_starts_over_can_choose_among_the_heroes_and_powers_that_he_keeps(string power, int count, int credits, bool hasStore)
    {
        OpenMapAfter(won: 5);
        var game = GameManager.GetInstance();
        game.GetHeroesManager().CheckUnlockedHeroes();
        game.GetCurrentSavegame().GetSavegamePowers().GetPower(power).count = count;
        game.GetCurrency().AddCredits(credits);
        game.GetSavegames().ClearSavegameProgress();
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
        Assert.Equal((true, hasStore, false), (Panel.Child("Heroes")!.ActiveSelf, Panel.Child("Store")!.ActiveSelf, Panel.Child("Upgrades")!.ActiveSelf));
    }

    [Fact]
    public void Whoever_has_been_to_the_store_can_return_when_he_has_spent_his_credits()
    {
        OpenMapAfter(won: 1);
        var currency = GameManager.GetInstance().GetCurrency();
        currency.AddCredits(3000);
        Reload();
        SceneObject.FindFirst<HudViewScript>()!.storeButton.Clicked.Raise();
        GameLoop.RunSeconds(1);
        currency.Consume(CurrencyType.Credits, currency.GetCurrencyValue(CurrencyType.Credits));
        Reload();
        Assert.True(Panel.Child("Store")!.ActiveSelf);

        static void Reload()
        {
            Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
            GameLoop.RunSeconds(3);
        }
    }

    [Fact]
    public void New_heroes_are_announced_when_the_store_is_known()
    {
        OpenMapAfter(won: 5);
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting("StoreViewShown", true);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
        Assert.Equal("New hero", Hints());
    }

    [Fact]
    public void The_first_special_mission_is_pointed_out_once()
    {
        OpenMapAfter(won: 4);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(5);
        Assert.Equal("Achievements hint", Hints());
        Assert.Empty(complaints);
    }

    /// <summary>They are hidden for each stage that is selected.</summary>
    [Fact]
    public void A_hint_that_has_gone_with_the_panels_stays_away()
    {
        OpenMapAfter(won: 4);
        var hint = ShownHints().Find(static hint => hint.Object.Name == "First mission")!.tooltip;
        var hud = SceneObject.FindFirst<HudViewScript>()!;
        hud.Hide();
        GameLoop.RunSeconds(1);
        hud.Hide();
        GameLoop.RunSeconds(0.05);
        Assert.False(hint.ActiveSelf);
    }

    [Fact]
    public void Missions_that_open_on_the_first_planet_are_news_on_another_until_they_are_seen()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(15);
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        foreach (var planet in (Planet[])[Planet.Peripheral, Planet.Raads]) savegame.SetBooleanSetting(SavegameConstants.PlanetLocked + planet, false);
        savegame.SetBooleanSetting(SavegameConstants.ModesTutorialShown, true);
        VisitRooms();
        foreach (var (planet, hint) in new[] { (Planet.Peripheral, "Elsewhere"), (Planet.Fellwright, "First mission"), (Planet.Peripheral, "") })
        {
            savegame.SetSelectedPlanet(planet);
            Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
            GameLoop.RunSeconds(5);
            Assert.Equal(hint, Hints());
        }
    }

    [Fact]
    public void The_ship_that_has_landed_hard_is_the_only_one_until_the_next_visit()
    {
        OpenMapAfter(won: 8);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedPlanet(Planet.Peripheral);
        foreach (var isFirst in (bool[])[true, false])
        {
            Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
            GameLoop.RunSeconds(5);
            LevelSelectionSceneScript.GetInstance()!.UpdateMissionProgress(); // as after each visit to the planets
            var planet = SceneObject.Find("PeripheralPlanet")!;
            Assert.Equal((isFirst, !isFirst), (planet.Child("Hard landing")!.ActiveSelf, planet.Child("Dropship")!.ActiveSelf));
        }
    }

    [Fact]
    public void The_first_mode_has_a_hint_and_later_ones_a_mark()
    {
        OpenMapAfter(won: 6);
        VisitRooms();
        var modes = SceneObject.FindFirst<AlternativeModeController>()!;
        modes.data = new AlternativeModeListData([new StageModeConfiguration { stageId = "stages_campaign_03" }]);
        var map = LevelSelectionSceneScript.GetInstance()!;
        SceneObject.FindFirst<HudViewScript>()!.Show(); // with a button for them
        map.UpdateMissionProgress();
        GameLoop.RunSeconds(1);
        Assert.Equal(("Modes hint", false), (Hints(), Mark()));
        modes.Open();
        GameLoop.RunSeconds(1);
        modes.HideWindow();
        GameLoop.RunSeconds(1);
        Assert.Equal(("", false), (Hints(), Mark()));

        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.ModesTutorialNewModeReady, true);
        map.UpdateMissionProgress();
        Assert.True(Mark());
        Assert.Empty(complaints);

        static bool Mark() => SceneObject.Find("hud")!.Child("Top/Missions/New")!.ActiveInScene;
    }

    [Fact]
    public void Messages_are_let_in_once_from_the_configured_stage_on()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        var game = GameManager.GetInstance();
        foreach (var (configured, stage) in new[] { ("12", 12), ("soon", 3), ("", 3) })
        {
            game.GameConfiguration.SetString(GameConfigurationConstants.PushNotificationsPermisionMinStageCompleted, configured);
            var feature = Template.Build("Messages", static o => o.Add<MessagingManagerConfiguratorStagesCompletedFeature>().minStageCompleted = 3);
            Assert.Equal(stage, feature.Instantiate().Get<MessagingManagerConfiguratorStagesCompletedFeature>()!.minStageCompleted);
        }

        new SceneObject("Look").Add<MessagingManagerConfiguratorActionDelegate>().PlayShow(static () => Assert.Fail("nobody waits for that"));
        Assert.False(game.MessagingManager.IsConfigured()); // on the desktop, nobody sends any
    }

    /// <summary>The last stage has just been won.</summary>
    private void OpenMapAfter(int won)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(won, justNow: true);
        GameManager.GetInstance().GetCurrency().SetTechpoints(100);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(8);
    }

    /// <summary>The player has met the new heroes and been to the store.</summary>
    private static void VisitRooms()
    {
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting("StoreViewShown", true);
        var heroes = GameManager.GetInstance().GetHeroesManager();
        heroes.CheckUnlockedHeroes();
        heroes.ClearNewHeroesUnlocked();
    }

    private static string Hints() => string.Join(' ', ShownHints().Select(static hint => hint.Object.Name));

    private static List<LevelSelectionTutorialTooltipDelegate> ShownHints()
    {
        var hints = new List<LevelSelectionTutorialTooltipDelegate>();
        SceneObject.FindAll(hints);
        return hints.FindAll(static hint => hint.tooltip.ActiveInScene && hint.Get<LevelSelectionFeature>()!.IsVisible);
    }
}
