using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Won, and all of these lived to see it.</summary>
public sealed class AchievementLogicCompleteWithoutDeaths(List<HealthBehaviour> healths) : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        foreach (var health in healths) health.EventDeath.Add(_ => achievementLost = true);
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
