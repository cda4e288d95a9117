using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>The squads must all be alive when the stage is won.</summary>
public sealed class AchievementLogicSquadsOnVictory(Dictionary<SquadType, int> squadsCount) : AchievementLogicSquadsAtSameTime(squadsCount)
{
    protected override void UpdateProgress() { }

    protected override void Configure()
    {
        base.Configure();
        if (TriggerLogic is not TriggerLogicCampaign stage) return;
        var wereAlive = false; // before the last film
        stage.EventVictory.Add(_ =>
        {
            wereAlive |= CheckAchievement();
            if (wereAlive && !achievement.IsCompleted()) achievement.IncrementProgress(1);
        });
    }
}
