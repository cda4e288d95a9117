using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Awarded for a victory in which all of these survived.</summary>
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
