using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Awarded for a certain number of kills (the award's total) within a certain time.</summary>
public sealed class AchievementLogicKillEnemiesTimed(float intervalInSeconds) : AchievementLogicKillEnemies
{
    private readonly Queue<double> kills = new();

    protected override void HandleEntityRemoved(TargetableBehaviour entity)
    {
        if (!CheckConditions(entity)) return;
        while (kills.Count > 0 && Time.Now - kills.Peek() > intervalInSeconds) kills.Dequeue();
        kills.Enqueue(Time.Now);
        if (kills.Count >= achievement.AchievementDefinition.totals[0]) achievement.Complete();
    }
}
