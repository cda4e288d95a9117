using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Storage;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>Goes from the map into every room with the mouse, and restarts the game.</summary>
public sealed class MapVisitsTests : SceneTest
{
    private const string Hero = "hero_mecha", Upgrade = "upgrade_army_marine_hoorah", Power = ItemConstants.POWER_VOZOVADU_SURGE;
    private const int MostClicks = 3;

    private readonly string folder = Directory.CreateTempSubdirectory("map-visits-test-").FullName;
    private string reward = "";
    private int clicks;

    private static GameManager Game => GameManager.GetInstance();

    private static Savegame Savegame => Game.GetCurrentSavegame();

    public override void Dispose()
    {
        base.Dispose();
        StoredSettings.Close();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_few_clicks_change_everything_around_the_battle_and_the_next_start_knows_it()
    {
        Start();
        WinOnce(stages: 8);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);

        Visit("Bottom/Heroes", () =>
        {
            Click(Find<HeroRoomHeroButtonScript>(static face => face.IsHeroButton(Hero)).image);
            Click(SceneObject.FindFirst<HeroRoomBaseScript>()!.selectButton);
        });
        Visit("Bottom/Heroes", () => Click(Find<HeroRoomSkillGroupScriptImp>(static skill => skill.SkillIndex == 1).levelUpSkillButton));
        Visit("Bottom/Upgrades", () =>
        {
            Click(Find<UpgradesSkillTreeButtonScript>(static button => button.UpgradeInfo!.key == Upgrade));
            Click(Find<UpgradesSkillTreeButtonScript>(static button => button.UpgradeInfo!.key == Upgrade));
        });
        Visit("Bottom/Store", () =>
            Drag(SceneObject.FindFirst<StoreViewScript>()!.GetPowerCard(Power)!.View, Find<PowerSlot>(static slot => slot.SlotIndex == 2)));
        Visit("Bottom/Achievements", () =>
        {
            var card = Find<AchievementItemViewScript>(static card => card.claimButton.Object.ActiveInScene); // the list opens there
            reward = card.Achievement.AchievementDefinition.id;
            Click(card.claimButton);
        });
        Visit("Top/Planet", () =>
        {
            Click(Find<PlanetSelectionItemView>(static item => item.PlanetInfo.planet == Planet.Peripheral), seconds: 3.5);
            Click(Find<PlanetSelectionItemView>(static item => item.PlanetInfo.planet == Planet.Peripheral), seconds: 6);
        });
        var techpoints = Game.GetCurrency().GetTechpoints();
        CheckAll();

        Start();
        CheckAll();
        Assert.Equal(techpoints, Game.GetCurrency().GetTechpoints());
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
        Assert.True(SceneObject.FindFirst<PlanetSelection>()!.IsLoadedPlanet(Planet.Peripheral));
        Assert.Empty(complaints);
    }

    /// <summary>As if the program had been restarted: only the data in the folder is known.</summary>
    private void Start()
    {
        StoredSettings.Close();
        GameLoop.Reset();
        StoredSettings.Open(folder);
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.Run(2);
    }

    private void CheckAll()
    {
        var powers = Savegame.GetSavegamePowers().GetSelectedPowers().Select(static power => power?.powerKey);
        Assert.Equal((Hero, Planet.Peripheral), (Savegame.GetSelectedHero(), Savegame.GetSelectedPlanet()));
        Assert.Equal((1, 1), (Game.GetHeroesManager().GetHeroData(Hero).skillsLevel[1], Savegame.GetPlayerUpgrades().GetUpgradeLevel(Upgrade)));
        Assert.Equal([null, null, Power], powers);
        Assert.Equal(AchievementStateType.Collected, Game.GetAchievements().GetAchievement(reward)!.State.stateType);
    }

    /// <summary>A player who knows the rooms and has just won.</summary>
    private static void WinOnce(int stages)
    {
        foreach (var lesson in (string[])["Heroroom.Tutorial", UpgradesViewScript.TutorialFlag, SavegameConstants.StoreTutorialShown, "Achievements.TutorialShown"])
            Savegame.SetBooleanSetting(lesson, true);
        foreach (var comic in (string[])["IntroComic", "TesseraComic"]) Savegame.MarkComicShown(comic);
        for (var number = 1; number <= stages; number++)
        {
            var stage = Game.GetStagesManager().GetCampaignDefinition().GetStageDefinitionByNumber(number);
            Game.GetStagesManager().CompleteStage(stage);
            Game.GetStagesManager().MarkStageCompletedAnimationAsShown(stage.stageId);
        }
        Savegame.GetSavegamePowers().GetPower(Power).count = 1;
        Game.GetCurrency().SetTechpoints(200);
    }

    private void Visit(string button, Action act)
    {
        clicks = 0;
        Click(SceneObject.Find("hud")!.Child(button)!.Get<RectTransform>()!, seconds: button == "Top/Planet" ? 3 : 1);
        act();
        Assert.InRange(clicks, 2, MostClicks);
        for (var tries = 0; !LevelSelectionSceneScript.GetInstance()!.NoWindowOpen; tries++)
        {
            Assert.InRange(tries, 0, 2);
            InputFeed.Tap(Key.Escape);
            GameLoop.RunSeconds(1);
        }
    }

    private static T Find<T>(Predicate<T> match) where T : Component
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        return all.Find(match)!;
    }

    private static Vector2 PlaceOf(Component shown) => Vector2.Transform(shown.Get<RectTransform>()!.Area.Center, shown.Transform.Matrix);

    private void Click(Component shown, double seconds = 0.7)
    {
        clicks++;
        InputFeed.Click(PlaceOf(shown));
        GameLoop.RunSeconds(seconds);
    }

    private void Drag(Component card, Component slot)
    {
        clicks++;
        Hands.Drag(PlaceOf(card), PlaceOf(slot));
    }
}
