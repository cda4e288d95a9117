using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The award's total is the time limit in seconds.</summary>
public sealed class AchievementLogicCompleteBeforeTime : AchievementVictoryLogic
{
    protected override bool IsAchieved(TriggerLogicCampaign stage) => stage.PlayedTime < achievement.AchievementDefinition.totals[0];

    protected override void Reward(TriggerLogicCampaign stage) => achievement.Complete();
}
