using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Won, and all of these were broken before the first of them burst by itself.</summary>
public sealed class AchievementLogicCompleteWithDeaths(List<HealthBehaviour> healths, TriggerLogicMinigame14 triggerLogic) : AchievementVictoryLogic
{
    private bool completedAchievement;

    protected override void Configure()
    {
        base.Configure();
        foreach (var health in healths) health.EventDeath.Add(OnDeath);
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => completedAchievement;

    private void OnDeath(HealthBehaviour dead)
    {
        if (!triggerLogic.AchievementLost && !healths.Exists(static health => health != null && health.IsAlive())) completedAchievement = true;
    }
}
