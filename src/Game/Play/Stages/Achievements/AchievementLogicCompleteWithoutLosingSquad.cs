using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

public sealed class AchievementLogicCompleteWithoutLosingSquad : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        Player.EventSquadDeath.Add(squad => achievementLost |= squad.IsLoss());
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
