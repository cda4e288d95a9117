namespace Quellmarch.Stages;

public sealed class AchievementLogicSquadDeaths : AchievementIngameLogic
{
    protected override void Configure() => Player.EventSquadDeath.Add(squad =>
    {
        if (!achievement.IsCompleted() && IsCounted(squad) && !TriggerLogic.InCinematicMode) achievement.IncrementProgress(1);
    });
}
