using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The mother that has to be killed in time.</summary>
public sealed class Minigame5Tests : SceneTest
{
    [Fact]
    public void The_banner_of_a_broken_prison_names_the_goal()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(8);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightGuardianPrison1")!.Kill();
        GameLoop.RunSeconds(4);
        Assert.Equal("Free the prisoners 2/6", SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView.descriptionText.Text);
    }

    [Fact]
    public void Who_breaks_the_egg_while_there_are_prisoners_wakes_the_mother()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.doDamage(new DamageData { damage = 999_999 });
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.Find("FellwrightMiniBoss")!.ActiveSelf);
        Assert.Equal(2, ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex());
    }

    [Fact]
    public void The_mother_calls_her_brood_twice_and_can_be_hurt_all_the_time()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        GameLoop.RunSeconds(6);
        var mother = GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!;
        var calls = 0;
        mother.Get<MotherFight>()!.EventCall.Add(() => calls++);
        foreach (var health in new[] { 0.6f, 0.3f, 0.1f })
        {
            mother.SetFactor(health);
            GameLoop.RunSeconds(2);
            var before = mother.currentHealth;
            mother.doDamage(new DamageData { damage = 1000, damageType = DamageType.True });
            Assert.True(mother.currentHealth < before);
        }
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_mother_who_falls_in_the_last_second_is_beaten()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        GameLoop.RunSeconds(134);
        Assert.False(GenericLogic.IsGameFinished);

        GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!.Kill();
        Assert.True(((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjectives()[^1].IsDone);
        GameLoop.RunSeconds(2.5); // time would have run out
        Assert.False(GenericLogic.IsGameFinished);
        GameLoop.RunSeconds(4);
        Assert.True(GenericLogic.IsGameFinished);
    }
}
