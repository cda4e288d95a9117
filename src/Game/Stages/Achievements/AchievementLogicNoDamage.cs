using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Won before something took a scratch.</summary>
public sealed class AchievementLogicNoDamage(HealthBehaviour health) : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        health.EventDamageReceived.Add((_, blow) => achievementLost |= blow.damage > 0 && !TriggerLogic.InCinematicMode);
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
