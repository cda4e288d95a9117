using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Counts blocks of ice that block a path.</summary>
public sealed class AchievementLogicKillIceBlocks : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) => base.CheckConditions(entity) && entity.Get<BorealisIceBlockController>() != null;
}
