namespace Quellmarch.Game.Tests.Scripting;

public sealed class StageModeTests
{
    private readonly List<UpgradeDefinition> upgrades = [new() { name = "low", maxLevel = 1 }, new() { name = "high", maxLevel = 5 }];
    private readonly PlayerUpgrades bought = new PlayerUpgradesImpl(new PlayerUpgradesData());

    public StageModeTests() => bought.SetUpgradeLevel("high", 3);

    [Theory]
    [InlineData(StageModeConfiguration.Upgrades.Selected, 2, 0, 3)]
    [InlineData(StageModeConfiguration.Upgrades.All, 2, 1, 2)]
    [InlineData(StageModeConfiguration.Upgrades.All, 0, 1, 5)]
    [InlineData(StageModeConfiguration.Upgrades.None, 2, 0, 0)]
    public void A_mode_says_which_upgrades_hold_and_leaves_the_players_own_alone(StageModeConfiguration.Upgrades rule, int limit, int low, int high)
    {
        var director = Template.Build("Director", static o => o.Add<TriggerLogic>()).Get<TriggerLogic>()!;
        Assert.Same(bought, director.OverridePlayerUpgrades(upgrades, bought));
        var mode = new StageModeConfiguration { upgrades = rule, fixedUpgradesLevel = limit };
        mode.upgradesCustom.Add(new() { upgrade = "own", level = 4 });
        director.SetStageModeConfiguration(mode);
        var levels = director.OverridePlayerUpgrades(upgrades, bought);
        Assert.Equal((low, high, 4), (levels.GetUpgradeLevel("low"), levels.GetUpgradeLevel("high"), levels.GetUpgradeLevel("own")));
        Assert.Equal((3, 0), (bought.GetUpgradeLevel("high"), bought.GetUpgradeLevel("own")));
    }

    [Fact]
    public void A_stage_is_played_with_what_the_hero_has_learned_and_as_strong_as_its_planet()
    {
        var (before, bombBefore) = Read(level: 1, "stages_campaign_01");
        var (after, bombAfter) = Read(level: 4, "stages_campaign_15");
        Assert.Equal((1.12f * before, 1.6f * bombBefore), (after, bombAfter));

        var mode = new StageModeConfiguration { fixedHeroLevelEnabled = true, fixedHeroLevel = 1 };
        Assert.True(Read(level: 4, "stages_campaign_01", mode).Health < after);
        Assert.Equal((4, 0), (Hero.level, Hero.skillsLevel.Sum()));
    }

    private static HeroData Hero => GameManager.GetInstance().GetHeroesManager().GetHeroData("hero_marine");

    private static (float Health, float Bomb) Read(int level, string stage, StageModeConfiguration? mode = null)
    {
        GameLoop.Reset();
        Hero.level = level;
        new SceneObject("Player").Add<Soldiers>();
        var director = new SceneObject("Director").Add<TriggerLogic>();
        director.stageId = stage;
        director.SetStageModeConfiguration(mode);
        var settings = director.GetStageGameSettings();
        return (settings.GetConfigurationFromPath("hero_marine.health", null)!.GetFloat("health"),
            settings.GetConfigurationFromPath("power_titandoom.bomb", null)!.GetFloat("minDamage"));
    }

    internal sealed class Soldiers : Component, FactionMember
    {
        public PlayerRace Race => PlayerRace.Army;
    }
}
