using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>Each special that the player buys adds one more Gaar. This counts toward an award.</summary>
public sealed class GaarBarracksStructureSpecialsController : BarracksStructureSpecialsController
{
    private IAchievement? recruitGaarsAchievement;

    protected override void OnCreate()
    {
        base.OnCreate();
        recruitGaarsAchievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_RECRUIT_GAAR_FIGHTERS);
    }

    protected override void OnUpgraded()
    {
        if (recruitGaarsAchievement is { } medal && !medal.IsCompleted()) medal.IncrementProgress(1);
    }
}
