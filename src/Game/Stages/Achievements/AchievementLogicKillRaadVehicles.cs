using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Counts Raad vehicles destroyed with someone inside.</summary>
public sealed class AchievementLogicKillRaadVehicles : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) =>
        base.CheckConditions(entity) && entity.Get<EnemyRaadVehicleActiveBehaviour>() != null;
}
