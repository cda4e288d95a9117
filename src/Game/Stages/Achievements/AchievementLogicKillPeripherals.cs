using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Counts machines destroyed during play.</summary>
public sealed class AchievementLogicKillPeripherals : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) => base.CheckConditions(entity) && entity.Get<PeripheralUnitScript>() != null;
}
