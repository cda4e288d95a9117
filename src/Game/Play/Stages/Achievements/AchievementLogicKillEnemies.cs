using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Counts everything killed during play that doesn't belong to the player.</summary>
public class AchievementLogicKillEnemies : AchievementIngameLogic
{
    protected override void Configure() => UniqueGameObjects.GetWorld()!.EventEntityRemoved.Add(HandleEntityRemoved);

    protected virtual void HandleEntityRemoved(TargetableBehaviour entity)
    {
        if (CheckConditions(entity)) achievement.IncrementProgress(1);
    }

    protected virtual bool CheckConditions(TargetableBehaviour entity) =>
        !achievement.IsCompleted() && entity.playerName != Players.PLAYER_0 && entity.health != null && !entity.health.IsAlive()
        && !entity.health.IsForcedKill && !TriggerLogic.InCinematicMode;
}
