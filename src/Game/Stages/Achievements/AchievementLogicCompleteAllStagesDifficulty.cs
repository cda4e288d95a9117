using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>Counts the campaign stages that were won at a certain difficulty or above.</summary>
public sealed class AchievementLogicCompleteAllStagesDifficulty(GameDifficulty difficulty) : AchievementLogic
{
    protected override void Configure()
    {
        var stages = GameManager.GetInstance().GetStagesManager();
        var campaign = stages.GetCampaignDefinition();
        achievement.SetProgress(Enumerable.Range(1, campaign.GetStagesCount())
            .Select(number => stages.GetStageProgress(campaign.GetStageDefinitionByNumber(number).stageId, createIfNotExists: false))
            .Count(progress => progress != null && progress.IsCompleted() && progress.difficulty >= difficulty));
    }
}
