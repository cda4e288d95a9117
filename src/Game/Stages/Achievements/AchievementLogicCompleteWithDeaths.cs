using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Awarded for a victory in which the player broke all of these before the first one burst by itself.</summary>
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
