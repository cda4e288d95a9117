using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Decides at the moment of victory. What happens in the last film doesn't take the award away again, nor does the film's length.</summary>
public abstract class AchievementVictoryLogic : AchievementIngameLogic
{
    private bool isAchieved;

    protected override void Configure()
    {
        if (TriggerLogic is TriggerLogicCampaign stage) stage.EventVictory.Add(OnVictory);
    }

    protected abstract bool IsAchieved(TriggerLogicCampaign stage);

    protected virtual void Reward(TriggerLogicCampaign stage) => achievement.IncrementProgress(1);

    private void OnVictory(TriggerLogicCampaign stage)
    {
        if (achievement.IsCompleted()) return;
        isAchieved |= IsAchieved(stage);
        if (isAchieved) Reward(stage);
    }
}

public sealed class AchievementLogicCompleteStage : AchievementVictoryLogic
{
    protected override bool IsAchieved(TriggerLogicCampaign stage) => true;
}
