namespace Quellmarch.Game.Tests.Meta;

public sealed class ProgressionTests : MissionInfoProvider
{
    private const string Stage = "stages_campaign_13"; // pays 340 experience, 240 techpoints, 340 credits

    private readonly GameManager game;
    private bool won;
    private float reached;

    public ProgressionTests()
    {
        GameLoop.Reset();
        game = GameManager.GetInstance();
    }

    [Theory]
    [InlineData(true, 0, 10, 340, 240, 340)]
    [InlineData(false, 0.5, 10, 90, 30, 90)] // half of a half, half of a quarter
    [InlineData(false, 0, 299, 0, 0, 0)]
    [InlineData(false, 0, 300, 40, 30, 40)] // a tenth for holding out
    public void A_stage_pays_for_what_was_reached_and_in_tens(bool won, float reached, float seconds, int xp, int techpoints, int credits)
    {
        (this.won, this.reached) = (won, reached);
        var result = Finish(seconds);
        Assert.Equal((won, won, xp, techpoints, credits),
            (result.Successful, result.IsCompletedForFirstTime(), result.GetHeroXPGained(), result.GetTechPoints(), result.GetCredits()));
        Assert.Equal((techpoints, credits), (game.GetCurrency().GetTechpoints(), game.GetCurrency().GetCurrencyValue(CurrencyType.Credits)));
        var progress = game.GetStagesManager().GetStageProgress(Stage, createIfNotExists: false)!;
        Assert.Equal((won ? 1 : 0, won ? 0 : 1, false), (progress.completedCount, progress.failedCount, progress.locked));
        Assert.False(won && Finish(seconds).IsCompletedForFirstTime());
    }

    [Fact]
    public void The_hero_goes_through_his_levels_up_to_the_highest()
    {
        won = true;
        var hero = game.GetHeroesManager().GetHeroData("hero_marine");
        hero.xp = 90;
        Assert.Equal([(1, 90, 100, 100), (2, 0, 100, 100), (3, 0, 200, 200), (4, 0, 30, 250)], Steps(Finish()));
        Assert.Equal((4, 30), (hero.level, hero.xp));

        (hero.level, hero.xp) = (10, 3700);
        Assert.Equal([(10, 3700, 3800, 3800), (11, 0, 240, 3800)], Steps(Finish()));
        Assert.Equal([(11, 240, 580, 3800)], Steps(Finish()));
        Assert.True(game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_HERO_MAX_LEVEL)!.IsCompleted());
        Assert.Equal(1, game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_HERO_MAX_LEVEL_3)!.Current);
    }

    [Fact]
    public void A_briefing_promises_what_a_victory_pays_with_the_players_upgrades()
    {
        won = true;
        var (stage, bought) = (game.GetStagesManager().GetStageDefinition(Stage), game.GetCurrentSavegame().GetPlayerUpgrades());
        Assert.Equal((240, 340), VictoryRewards.Promise(stage));
        bought.SetUpgradeLevel("upgrade_special_trade_agreement", 1);
        Upgrades.ConfigureUpgrades(GameSettings.currentGameSettings, bought, UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File)); // as in a stage
        var paid = Finish();
        Assert.Equal((240, 410), VictoryRewards.Promise(stage));
        Assert.Equal((240, 410), (paid.GetTechPoints(), paid.GetCredits()));
    }

    [Fact]
    public void A_stage_that_no_table_knows_pays_nothing_but_is_kept()
    {
        won = true;
        Assert.Equal(0, new ProgressionSystemScript(this, null).CalculateProgression("stages_lost", 999).GetCredits());
        Assert.Equal(1, game.GetStagesManager().GetStageProgress("stages_lost", createIfNotExists: false)!.completedCount);
    }

    [Fact]
    public void What_a_hero_has_learned_changes_the_settings_of_a_stage()
    {
        var settings = ConfigurationFactory.createConfiguration();
        settings.SetValue("hero.power.damage", 50);
        settings.SetValue("hero.power.count", 1);
        settings.SetValue("hero.health", 200f);
        settings.SetValue("hero.brave", false);
        var learned = new ConfigurationJSONImpl(System.Text.Json.JsonDocument.Parse("""
            {
              "hero_marine": {
                "power_1": { "hero": { "power": { "count": [7] } } },
                "power_2": { "hero": { "power": { "damage_Percentage": [110, 120], "count": [2, 3] } }, "absent": { "count": [1, 2] } },
                "stats": { "hero": { "brave": [true, false] } },
                "level": { "hero": { "health_Percentage": [110, 120, 150], "power": { "damage_Percentage": [200, 300] } } }
              }
            }
            """).RootElement);

        HeroProgression.Configure(settings, new HeroData { heroKey = "hero_marine", level = 4, skillsLevel = [0, 2, 1] }, learned);

        var hero = settings.GetConfiguration("hero");
        Assert.Equal((60, 3), (hero.GetConfiguration("power").GetFloat("damage"), hero.GetConfiguration("power").GetInt("count")));
        Assert.Equal((300, true), (hero.GetFloat("health"), hero.GetBool("brave", false)));
    }

    public bool IsMainMissionCompleted() => won;

    public float GetMainMissionFactorCompleted() => reached;

    private static IEnumerable<(int, int, int, int)> Steps(MissionStatus result) =>
        result.GetHeroXpGainedInfo().Select(step => (step.level, step.initialXP, step.finalXP, step.maxLevelXP));

    private MissionStatus Finish(float seconds = 10) => new ProgressionSystemScript(this, "hero_marine").CalculateProgression(Stage, seconds);
}
