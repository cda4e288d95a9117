using Quellmarch.Scripting;

namespace Quellmarch.Stages;

public sealed class AchievementLogicCompleteWithoutLosingSquad : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        Player.EventSquadDeath.Add(squad => achievementLost |= IsCounted(squad));
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
