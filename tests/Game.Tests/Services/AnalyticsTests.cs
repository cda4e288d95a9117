using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Services;

/// <summary>Names, order and parameters are used by outside systems, so they are compared exactly.</summary>
public sealed class AnalyticsTests : IDisposable
{
    private readonly AnalyticsMemory analytics = new();
    private readonly PlayerEventsObserverBackend observer;

    public AnalyticsTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        observer = new PlayerEventsObserverBackend(analytics);
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void A_first_victory_is_told_twice_and_spending_only_when_there_was_any()
    {
        observer.OnEvent(new ModesStarted()); // the player hasn't agreed yet
        Assert.Empty(analytics.Events);

        analytics.IsCollecting = true;
        var stages = GameManager.GetInstance().GetStagesManager();
        stages.CompleteStage(stages.GetStageDefinition("stages_campaign_01"));
        observer.OnEvent(Stage(new IngameEvent { eventType = IngameEventType.Victory }));
        observer.OnEvent(Stage(new CreditsConsumedEvent()));
        observer.OnEvent(Stage(new StageCreditsBalanceEvent { creditsEarned = 10, creditsStageUsage = new() { total = 25 } }));
        observer.OnEvent(new BriefingOpenEvent { stageId = "stages_campaign_02", openTimes = 1 });
        Assert.Equal(
        [
            "stage_victory_stages_campaign_01: value=stages_campaign_01, Stage=stages_campaign_01, Hero=hero_marine, Difficulty=Normal",
            "stage_complete_stages_campaign_01: value=stages_campaign_01, Stage=stages_campaign_01, Hero=hero_marine, Difficulty=Normal",
            "credits_balance_stages_campaign_01: value=-15, quantity=-15, Hero=hero_marine, Difficulty=Normal",
            "Briefing_First_stages_campaign_02",
        ], analytics.Events);
        Assert.Equal("1", analytics.UserProperties["last_completed_stage"]);
        Assert.False(analytics.UserProperties.ContainsKey("qm_pp_age"));
    }

    private static T Stage<T>(T stage) where T : IngameEventBase
    {
        (stage.stageId, stage.selectedHeroKey, stage.difficulty) = ("stages_campaign_01", "hero_marine", "Normal");
        return stage;
    }
}
