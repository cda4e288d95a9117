using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Vehicles of the Raad with somebody inside.</summary>
public sealed class AchievementLogicKillRaadVehicles : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) =>
        base.CheckConditions(entity) && entity.Get<EnemyRaadVehicleActiveBehaviour>() != null;
}
