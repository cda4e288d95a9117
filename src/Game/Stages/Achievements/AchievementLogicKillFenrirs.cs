using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Counts wolves that lead a pack.</summary>
public sealed class AchievementLogicKillFenrirs : AchievementLogicKillEnemies
{
    protected override bool CheckConditions(TargetableBehaviour entity) =>
        base.CheckConditions(entity) && entity.Get<EnemyFenrirWolfAlphaScript>() != null;
}
