using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Awarded for a victory with a single kind of squad. The hero can take part.</summary>
public sealed class AchievementLogicDeployOnlySquadsOfType(SquadFamily family, SquadType type = SquadType.NONE) : AchievementVictoryLogic
{
    private bool achievementLost;

    protected override void Configure()
    {
        base.Configure();
        Player.EventSquadDeployed.Add(squad =>
        {
            if (squad.squadFamily is not (SquadFamily.HERO or SquadFamily.NONE)) achievementLost |= !squad.IsOf(family, type);
        });
    }

    protected override bool IsAchieved(TriggerLogicCampaign stage) => !achievementLost;
}
