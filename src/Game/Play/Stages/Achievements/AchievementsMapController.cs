using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>Watches for awards that are earned between stages. The map's scene starts it for each visit.</summary>
public sealed class AchievementsMapController : Component
{
    private AchievementLogics? logics;

    public void Init()
    {
        logics = new AchievementLogics();
        logics.Add(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS, new AchievementLogicCollectCredits());
        logics.Add(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_TECHPOINTS, new AchievementLogicCollectTechpoints());
        logics.Add(AchievementsIdentifiers.ACHIEVEMENT_ALL_STAGES_IN_IMPOSSIBLE, new AchievementLogicCompleteAllStagesDifficulty(GameDifficulty.Impossible));
    }

    protected override void OnDestroy() => logics?.Release();
}
