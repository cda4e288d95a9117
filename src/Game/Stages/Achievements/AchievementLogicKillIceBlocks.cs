using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Blocks of ice that bar a way.</summary>
public sealed class AchievementLogicKillIceBlocks : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) => base.CheckConditions(entity) && entity.Get<BorealisIceBlockController>() != null;
}
