using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Portals of the Raad that fall before anybody came out.</summary>
public sealed class AchievementLogicKillPortals : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) =>
        base.CheckConditions(entity) && entity.Get<EnemyRaadSpawnerStructure>() is var portal && portal != null && !portal.SpawnedUnit;
}
