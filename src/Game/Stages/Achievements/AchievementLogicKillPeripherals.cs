using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Machines alone count, not their buildings.</summary>
public class AchievementLogicKillPeripherals : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) => base.CheckConditions(entity) && entity.CachedUnitScript is PeripheralUnitScript;
}
