using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Counts every enemy of the player who is killed during play.</summary>
public class AchievementLogicKillEnemies : AchievementIngameLogic
{
    protected override void Configure() => UniqueGameObjects.GetWorld()!.EventEntityRemoved.Add(HandleEntityRemoved);

    protected virtual void HandleEntityRemoved(TargetableBehaviour entity)
    {
        if (CheckConditions(entity)) achievement.IncrementProgress(1);
    }

    protected virtual bool CheckConditions(TargetableBehaviour entity) =>
        !achievement.IsCompleted() && PlayersManager.GetAlliance(Players.PLAYER0, entity.player) == PlayerAllianceType.Enemy
        && entity.health != null && !entity.health.IsAlive() && !entity.health.IsForcedKill
        && (!TriggerLogic.InCinematicMode || entity.health.DiedAt <= TriggerLogic.FilmBegan); // the body lies there for a while
}
