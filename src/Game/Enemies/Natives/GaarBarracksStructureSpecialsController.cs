using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>Each special that the player pays brings him one of the Gaar more. There is a medal for that.</summary>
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
