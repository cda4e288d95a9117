using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The medals of missions that ask for a victory without a scratch.</summary>
public sealed class MissionMedalTests : SceneTest
{
    [Theory]
    [InlineData("Minigame4", AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_4_NO_DEATHS, false)]
    [InlineData("Minigame4", AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_4_NO_DEATHS, true)]
    [InlineData("Minigame10", AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_10_UNHURT_TURRET, false)]
    [InlineData("Minigame10", AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_10_UNHURT_TURRET, true)]
    public void One_hit_costs_the_award(string mission, string medal, bool isHit)
    {
        Play(mission);
        GameLoop.RunSeconds(5);
        var victim = SceneObject.Find("Group3") is { } group
            ? group.GetInChildren<HealthBehaviour>()!
            : SceneObject.FindFirst<PowerDropgunScript>()!.Get<HealthBehaviour>()!;
        if (isHit) victim.doDamage(new DamageData { damage = 1, instakill = mission == "Minigame4" });
        GenericLogic.Victory();
        GameLoop.RunSeconds(5);
        Assert.Equal(!isHit, GameManager.GetInstance().GetAchievements().GetAchievement(medal)!.IsCompleted());
    }
}
