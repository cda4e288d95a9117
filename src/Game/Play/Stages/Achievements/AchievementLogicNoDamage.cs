using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Awarded for a victory in which something took no damage at all.</summary>
public sealed class AchievementLogicNoDamage(HealthBehaviour health) : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        health.EventDamageReceived.Add((_, hit) => achievementLost |= hit.damage > 0 && !TriggerLogic.InCinematicMode);
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
