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
    public void Breaking_the_egg_while_there_are_prisoners_wakes_the_mother()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.doDamage(new DamageData { damage = 999_999 });
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.Find("FellwrightMiniBoss")!.ActiveSelf);
        Assert.Equal(2, ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex());
    }

    [Fact]
    public void The_mother_goes_to_the_diplomats_at_the_gate()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        var (mother, diplomats) = (SceneObject.Find("FellwrightMiniBoss")!.Transform, SceneObject.Find("Diplomats")!.Transform.Position.ToVector2());
        GameLoop.RunSeconds(5);
        Assert.InRange(Vector2.Distance(mother.Position.ToVector2(), diplomats), 400, 900);
        GameLoop.RunSeconds(15);
        Assert.InRange(Vector2.Distance(mother.Position.ToVector2(), diplomats), 0, 250);
    }

    [Fact]
    public void A_mother_who_falls_in_the_last_second_is_beaten()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        Assert.True(WaitFor(60, static () => UniqueGameObjects.GetTimerView()!.GetTimer() != null));
        var clock = UniqueGameObjects.GetTimerView()!.GetTimer()!;
        clock.current = clock.total - 1;
        GameLoop.RunSeconds(0.5);
        Assert.False(GenericLogic.IsGameFinished);

        GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!.Kill();
        Assert.True(((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjectives()[^1].IsDone);
        GameLoop.RunSeconds(2.5); // time would have run out
        Assert.False(GenericLogic.IsGameFinished);
        GameLoop.RunSeconds(4);
        Assert.True(GenericLogic.IsGameFinished);
    }
}
