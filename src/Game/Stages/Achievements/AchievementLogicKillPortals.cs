using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Counts Raad portals destroyed before anyone came out.</summary>
public sealed class AchievementLogicKillPortals : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) =>
        base.CheckConditions(entity) && entity.Get<EnemyRaadSpawnerStructure>() is { } portal && !portal.SpawnedUnit;
}
