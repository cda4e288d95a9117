using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Structures;

/// <summary>The structure that the Fellwright grow on a control point. An achievement counts how many the player has destroyed.</summary>
public sealed class CheckpointFellwrightStructureScript : CheckpointStructureScript
{
    private IAchievement? achievement;

    protected override void OnCreate()
    {
        base.OnCreate();
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_DESTROY_FELLWRIGHT_REFINERIES);
    }

    protected override void OnDeathEvent()
    {
        base.OnDeathEvent();
        if (health != null) achievement?.CountDeath(health);
    }
}
