using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Awarded for winning a campaign stage at a certain difficulty or above. Each stage has its own award.</summary>
public sealed class AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty difficulty) : AchievementVictoryLogic
{
    protected override bool IsAchieved(TriggerLogicCampaign stage) =>
        GameQuality.GameDifficulty >= difficulty && stage.Stage is { specialMission: false };

    protected override void Reward(TriggerLogicCampaign stage)
    {
        var number = GameManager.GetInstance().GetStagesManager().GetCampaignDefinition().GetStageNumberById(stage.Stage!.stageId);
        achievement.IncrementProgress(number - 1, 1);
    }
}
