using Quellmarch.Squads;

namespace Quellmarch.Stages;

public sealed class AchievementLogicSquadDeaths : AchievementIngameLogic
{
    protected override void Configure() => Player.EventSquadDeath.Add(squad =>
    {
        if (!achievement.IsCompleted() && squad.IsLoss() && !TriggerLogic.InCinematicMode) achievement.IncrementProgress(1);
    });
}
