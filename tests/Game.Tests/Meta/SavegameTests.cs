using System.Text.Json;

namespace Quellmarch.Game.Tests.Meta;

public sealed class SavegameTests
{
    private readonly SavegameJsonSerializer serializer = new();

    public SavegameTests() => GameLoop.Reset();

    /// <summary>Every existing savegame looks like this. If you change it, the format needs a new number.</summary>
    [Fact]
    public void The_text_of_a_new_savegame()
    {
        var savegame = new SavegameImpl();
        savegame.GetConsumedContent().uniqueId = "6f9619ff-8b86-d011-b42d-00c04fc964ff";
        savegame.GetStagesProgress().UpdateStageProgress(new StageProgress { stageId = "stage1" });
        savegame.GetSavegameAchievements().SetAchievementState("FAST_12", new AchievementState { currents = [4] });
        savegame.GetSavegamePowers().SetSelectedPower("power_titandoom", 1);
        savegame.GetPlayerUpgrades().SetUpgradeLevel("upgrade_army_marine_suit", 2);
        Assert.Equal("""
            {"playedTimeSeconds":0.0,"selectedHeroKey":"hero_marine","selectedPlanet":0,"selectedDifficulty":0,"notificationsShown":[],"booleanSettings":{},
            "heroes":{"hero_marine":{"heroKey":"hero_marine","level":1,"xp":0,"skillsLevel":[0,0,0],"owned":true,"unlocked":true,"isNew":false}},
            "currency":{"techpoints":0,"credits":0,"techpointsCollected":0,"creditsCollected":0},
            "achievementsData":{"achievements":[{"id":"FAST_12","state":{"stateType":0,"currents":[4]}}]},
            "upgradesData":{"upgrades":{"upgrade_army_marine_suit":{"level":2}}},
            "powersData":{"selectedPowers":[null,"power_titandoom",null],"powers":[{"powerKey":"power_titandoom","count":0}]},
            "stagesProgressData":{"stages":{"stage1":{"stageId":"stage1","playedCount":0,"completedCount":0,"failedCount":0,"difficulty":0,
            "completedAnimationShown":false,"unlockedAnimationShown":false,"locked":true,"visible":false,"briefingOpenTimes":0}}},
            "purchasedUniqueOffers":[],"totalCreditsConsumed":0,"modesCompletedCount":0,"lastModesShownCount":0,"modesShown":[],
            "consumedContent":{"uniqueId":"6f9619ff-8b86-d011-b42d-00c04fc964ff","consumedContents":[]}}
            """.ReplaceLineEndings(""), serializer.ToJson(savegame));
    }

    [Fact]
    public void What_a_text_lacks_or_has_wrong_is_as_in_a_new_record_and_the_rest_stays()
    {
        var read = Read("""
            { "playedTimeSeconds": 90, "selectedPlanet": 7, "selectedDifficulty": 2, "heroes": { "hero_marine": { "skillsLevel": [3], "level": 4 }, "odd": null },
              "currency": null, "powersData": { "selectedPowers": ["power_titandoom"] }, "achievementsData": { "achievements": [null, { "state": null }] }, "future": {} }
            """);
        var data = read.GetSavegameData();
        Assert.Equal((90, Planet.Fellwright, GameDifficulty.Veteran, 0),
            (data.playedTimeSeconds, data.selectedPlanet, data.selectedDifficulty, data.currency.credits));
        var hero = read.GetHeroData("hero_marine")!;
        Assert.Equal((4, "hero_marine"), (hero.level, hero.heroKey));
        Assert.Equal([3, 0, 0], hero.skillsLevel);
        Assert.Equal(["power_titandoom", null, null], data.powersData.selectedPowers);
        Assert.Empty(data.achievementsData.achievements);

        var text = serializer.ToJson(read);
        Assert.StartsWith("{\"playedTimeSeconds\":90.0,", text);
        Assert.Equal(text, serializer.ToJson(Read(text)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{ "name": "notes" }""")]
    [InlineData("""{ "heroes": [] }""")]
    [InlineData("""{ "playedTimeSeconds": 1""")]
    public void What_is_no_savegame_fails(string text) => Assert.ThrowsAny<JsonException>(() => Read(text));

    [Fact]
    public void Clearing_progress_keeps_what_was_paid_for()
    {
        var savegame = new SavegameImpl();
        (savegame.GetSavegameCurrency().credits, savegame.GetSavegameCurrency().techpoints) = (50, 60);
        savegame.SetSelectedDifficulty(GameDifficulty.Veteran);
        savegame.SetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, true);
        savegame.GetSavegamePowers().SetSelectedPower("power_titandoom", 4);
        savegame.GetSavegamePowers().GetPower("power_titandoom").count = 3;
        savegame.AddHeroData(new HeroData { heroKey = "hero_mecha", level = 5, owned = true });
        savegame.ClearProgress();

        Assert.Equal((50, 0), (savegame.GetSavegameCurrency().credits, savegame.GetSavegameCurrency().techpoints));
        Assert.Equal((GameDifficulty.Easy, false, true),
            (savegame.GetSelectedDifficulty(), savegame.IsDifficultySelected(), savegame.GetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, false)));
        Assert.Equal([null, null, null], savegame.GetSavegamePowers().GetSelectedPowers());
        Assert.Equal((3, 1, true), (savegame.GetSavegamePowers().GetPower("power_titandoom").count,
            savegame.GetHeroData("hero_mecha")!.level, savegame.GetHeroData("hero_mecha")!.owned));
    }

    [Fact]
    public void Merged_heroes_keep_the_better_progress_and_share_nothing()
    {
        var theirs = new HeroData { level = 3, xp = 10, skillsLevel = [1, 1, 0], owned = true };
        var ahead = new HeroData { level = 3, xp = 20, skillsLevel = [2, 0, 0] };
        ahead.Merge(theirs);
        Assert.Equal((20, 2, true), (ahead.xp, ahead.skillsLevel[0], ahead.owned));
        var behind = new HeroData();
        behind.Merge(theirs);
        behind.ResetSkillPoints();
        Assert.Equal((10, 1), (behind.xp, theirs.skillsLevel[0]));
    }

    [Fact]
    public void Only_changes_are_written_and_time_counts_once()
    {
        var store = new Store();
        var savegames = new Savegames(store);
        GameLoop.RunSeconds(10);
        savegames.SaveSavegame();
        Assert.Equal(0, store.Writes);

        savegames.GetCurrentSavegame().GetSavegameCurrency().credits = 5;
        store.Fails = true;
        Assert.Throws<InvalidOperationException>(savegames.SaveSavegame);
        store.Fails = false;
        GameLoop.RunSeconds(10);
        savegames.SaveSavegame();
        savegames.SaveSavegame();
        Assert.Equal(1, store.Writes);
        Assert.Equal(20, savegames.GetCurrentSavegame().GetSavegameData().playedTimeSeconds, 0.01);
    }

    [Fact]
    public void The_manager_outlives_scenes_and_follows_the_savegame()
    {
        Scenes.Register("empty", () => { });
        var manager = GameManager.GetInstance();
        manager.GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Impossible);
        Assert.Equal(GameDifficulty.Impossible, GameQuality.GameDifficulty);
        Scenes.Load("empty");
        GameLoop.Run(2);
        Assert.Same(manager, GameManager.GetInstance());
        Assert.Same(manager, SceneObject.Find(GameManager.GameManagerObjectName)!.Get<GameManager>());

        manager.GetSavegames().DeleteSavegame();
        Assert.Equal(GameDifficulty.Easy, GameQuality.GameDifficulty);
    }

    private SavegameImpl Read(string text)
    {
        var savegame = new SavegameImpl();
        serializer.FromJson(text, savegame);
        return savegame;
    }

    private sealed class Store : LocalSavegameService
    {
        public int Writes;
        public bool Fails;

        public Savegame Load(string name) => new SavegameImpl();

        public void Save(string name, Savegame savegame)
        {
            if (Fails) throw new InvalidOperationException();
            Writes++;
        }

        public void Delete(string name) { }
    }
}
