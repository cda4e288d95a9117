namespace Quellmarch.Game.Tests.Meta;

public sealed class StagesManagerTests
{
    private readonly StagesManager stages;
    private readonly Savegame savegame;

    public StagesManagerTests()
    {
        GameLoop.Reset();
        (stages, savegame) = (GameManager.GetInstance().GetStagesManager(), GameManager.GetInstance().GetCurrentSavegame());
    }

    [Fact]
    public void The_campaign_has_21_stages_and_each_planet_keeps_its_own_together()
    {
        var campaign = stages.GetCampaignDefinition();
        Assert.Equal(21, campaign.GetStagesCount());
        Assert.Equal([(1, 8), (9, 14), (15, 21)],
            new[] { Planet.Fellwright, Planet.Peripheral, Planet.Raads }.Select(p => (stages.GetFirstStageNumber(p), stages.GetLastStageNumber(p))));
        for (var number = 2; number <= 21; number++)
            Assert.True(campaign.GetStageDefinitionByNumber(number).planet >= campaign.GetStageDefinitionByNumber(number - 1).planet);
        Assert.All(stages.GetStageDefinitions().Values,
            stage => Assert.True(stage.dependencyStageId == "" || stages.GetStageDefinitions().ContainsKey(stage.dependencyStageId)));
        Assert.Equal((Planet.Peripheral, Planet.Raads, null),
            (stages.FindStage("Minigame8")!.planet, stages.FindStage("Mode02")!.planet, stages.FindStage("MainMenuScene")));
    }

    [Theory]
    [InlineData("stages_campaign_08", "stages_campaign_09")]
    [InlineData("stages_campaign_21", null)]
    [InlineData("stages_minigame_01", null)]
    public void Only_campaign_stages_have_a_next_one(string stage, string? next) => Assert.Equal(next, ((StagesManagerImpl)stages).GetNextStageId(stage));

    [Fact]
    public void Progress_is_what_was_won_whatever_the_order()
    {
        Assert.Equal((1, -1, false), (CurrentStage(), stages.GetLastCompletedStageNumber(), stages.IsPlanetToUnlock()));
        Win(1, 3);
        Assert.Equal((2, 3), (CurrentStage(), stages.GetLastCompletedStageNumber()));
        Assert.Equal(Stage(3).stageId, stages.GetNotShownCompletedAnimationStage()!.stageId);
        stages.MarkStageCompletedAnimationAsShown(Stage(3).stageId);
        Assert.Null(stages.GetNotShownCompletedAnimationStage());

        savegame.SetSelectedDifficulty(GameDifficulty.Veteran);
        Win(3);
        savegame.SetSelectedDifficulty(GameDifficulty.Easy);
        Win(3);
        var progress = stages.GetStageProgress(Stage(3).stageId, createIfNotExists: false)!;
        Assert.Equal((3, GameDifficulty.Veteran), (progress.completedCount, progress.difficulty));
    }

    [Fact]
    public void A_planet_opens_after_the_last_stage_before_it()
    {
        Win([.. Enumerable.Range(1, 7)]);
        Assert.Equal((true, false), (stages.GetPlanetInfo(Planet.Peripheral).locked, stages.GetPlanetInfo(Planet.Peripheral).readyToUnlock));
        Win(8);
        Assert.True(stages.GetPlanetInfo(Planet.Peripheral).readyToUnlock && stages.IsPlanetToUnlock());
        savegame.SetBooleanSetting("PlanetLocked.Peripheral", false);
        Assert.False(stages.GetPlanetInfo(Planet.Peripheral).locked || stages.IsPlanetToUnlock());

        var first = stages.GetPlanetInfo(Planet.Fellwright);
        Assert.Equal((8, 8, 0, false), (first.stageCount, first.stagesCompleted, first.missionsCompleted, first.locked));
        Assert.Equal(800f / (8 + first.missionCount), first.percentage);
        Assert.True(stages.GetPlanetInfo(Planet.UNKNOWN) is { comingSoon: true, locked: true, stageCount: 0 });

        Win([.. Enumerable.Range(9, 13)]);
        Assert.Equal((true, 1), (stages.IsMainCampaignCompleted(), CurrentStage()));
    }

    private int CurrentStage() => stages.GetCampaignDefinition().GetStageNumber(stages.GetCurrentStageDefinition());

    private StageDefinition Stage(int number) => stages.GetCampaignDefinition().GetStageDefinitionByNumber(number);

    private void Win(params int[] numbers)
    {
        foreach (var number in numbers) stages.CompleteStage(Stage(number));
    }
}
