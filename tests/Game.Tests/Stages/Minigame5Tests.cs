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
    public void The_mother_finishes_one_rest_before_the_next_and_is_safe_until_everybody_she_called_is_beaten()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        GameLoop.RunSeconds(6);
        var mother = GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!;
        var fight = mother.Get<MotherFight>()!;
        var calls = 0;
        fight.EventBreakout.Add(() => calls++);
        mother.SetFactor(0.6f);
        GameLoop.RunSeconds(1);
        mother.SetFactor(0.2f); // on her way, she loses enough for the second one too
        GameLoop.RunSeconds(fight.longestRest - 2);
        Assert.True(mother.invulnerable);
        Assert.Equal(1, calls);
        var first = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).FindAll(unit => unit.health != mother && unit.IsAlive());
        GameLoop.RunSeconds(3);
        Assert.Equal(2, calls);

        foreach (var enemy in first) enemy.health!.Kill();
        GameLoop.RunSeconds(8);
        Assert.True(mother.invulnerable);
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
