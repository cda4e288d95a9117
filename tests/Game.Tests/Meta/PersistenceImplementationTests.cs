using System.Text;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Meta;

public sealed class PersistenceImplementationTests
{
    private readonly PersistenceImplementation files = new();

    [Fact]
    public void What_a_binary_savegame_holds_comes_back()
    {
        var played = new SavegameImpl();
        played.GetSavegameCurrency().credits = 70;
        played.AddHeroData(new HeroData { heroKey = "hero_x", level = 7, xp = 30, skillsLevel = [3, 2, 1], owned = true });
        played.SetSelectedHero("hero_x");
        played.GetPlayerUpgrades().SetUpgradeLevel("longer.range", 2);
        played.GetSavegamePowers().SetSelectedPower("power_a", 0);
        played.GetSavegamePowers().SetSelectedPower("power_b", 2);
        played.GetSavegamePowers().GetPower("power_b").count = 4;
        played.GetStagesProgress().UpdateStageProgress(new StageProgress { stageId = "one", completedCount = 2, difficulty = GameDifficulty.Veteran });
        played.GetSavegameAchievements().SetAchievementState("medal", new AchievementState { stateType = AchievementStateType.Collected, currents = [1, 5] });
        played.SetBooleanSetting("IntroComicShown", true);
        played.SetSelectedPlanet(Planet.Raads);
        files.Save(Savegames.SavegameName, played);

        var read = files.Load(Savegames.SavegameName);
        var hero = read.GetHeroData("hero_x")!;
        Assert.Equal((70, "hero_x", 7, 30, true, "3 2 1"),
            (read.GetSavegameCurrency().credits, read.GetSelectedHero(), hero.level, hero.xp, hero.owned, string.Join(' ', hero.skillsLevel)));
        Assert.Equal(2, read.GetPlayerUpgrades().GetUpgradeLevel("longer.range"));
        Assert.Equal(["power_a", null, "power_b"], read.GetSavegamePowers().GetSelectedPowers().Select(static power => power?.powerKey));
        Assert.Equal(4, read.GetSavegamePowers().GetPower("power_b").count);
        var stage = read.GetStagesProgress().GetStageProgress("one")!;
        Assert.Equal((2, GameDifficulty.Veteran), (stage.completedCount, stage.difficulty));
        Assert.Equal(6, read.GetSavegameAchievements().GetAchievementState("medal")!.GetCurrent());
        Assert.Equal((true, Planet.Raads), (read.GetBooleanSetting("IntroComicShown", false), read.GetSelectedPlanet()));

        files.Delete(Savegames.SavegameName);
        Assert.Equal(0, files.Load(Savegames.SavegameName).GetSavegameCurrency().credits);
    }

    [Theory]
    [InlineData("cut off")]
    [InlineData("a hero without a level")]
    [InlineData("something else")]
    public void A_damaged_file_changes_nothing(string damage)
    {
        var saved = new SavegameImpl();
        saved.GetSavegameCurrency().credits = 70;
        files.Save("old", saved);
        var file = files.GetFileName("old");
        var bytes = File.ReadAllBytes(file);
        File.WriteAllBytes(file, damage switch
        {
            "cut off" => bytes[..^9],
            "something else" => Encoding.UTF8.GetBytes("a shopping list"),
            _ => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace("hero_marine.level", "hero_marine.lovel")),
        });

        var current = new SavegameImpl();
        current.GetSavegameCurrency().credits = 5;
        Assert.ThrowsAny<Exception>(() => files.LoadFromDisk(file, current));
        Assert.Equal(5, current.GetSavegameCurrency().credits);
    }

    [Theory]
    [InlineData("../settings")]
    [InlineData("a/b")]
    [InlineData("")]
    public void A_name_can_not_lead_out_of_the_folder(string name) => Assert.Throws<ArgumentException>(() => files.Delete(name));
}
