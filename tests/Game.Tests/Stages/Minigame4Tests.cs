using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three groups that are beamed home one after another.</summary>
public sealed class Minigame4Tests : SceneTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)] // lands next to the group later, without passing the way
    public void Nobody_waits_for_a_hero_who_runs_ahead_until_the_group_before_is_home(bool runsAhead)
    {
        Play("Minigame4");
        GameLoop.RunSeconds(1);
        var director = (TriggerLogicMinigame4)TriggerLogic.Current!;
        var mission = director.MissionsManager.GetMainMission();
        var hero = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        if (runsAhead) hero.Transform.SetPosition2(new Vector2(-60, 160));
        GameLoop.RunSeconds(2);
        Assert.Equal(0, mission.GetCurrentObjectiveIndex());
        director.OnLocation1Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        GameLoop.RunSeconds(3);
        hero.Transform.SetPosition2(new Vector2(-60, 160));
        GameLoop.RunSeconds(1);
        Assert.Equal(2, mission.GetCurrentObjectiveIndex()); // the second group is attacked immediately
    }

    [Fact]
    public void A_group_that_is_wiped_out_before_anybody_reaches_it_ends_the_mission()
    {
        Play("Minigame4");
        GameLoop.RunSeconds(11);
        var soldiers = new List<HealthBehaviour>();
        SceneObject.Find("Group2")!.GetAllInChildren(soldiers);
        soldiers.ForEach(static soldier => soldier.Kill());
        GameLoop.Run(2);
        Assert.True(GenericLogic.IsGameFinished);
    }

    [Fact]
    public void Nobody_dies_while_the_group_says_goodbye()
    {
        Play("Minigame4");
        GameLoop.RunSeconds(11);
        var soldier = SceneObject.Find("Group1")!.GetInChildren<HealthBehaviour>()!;
        ((TriggerLogicMinigame4)TriggerLogic.Current!).OnLocation1Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        soldier.doDamage(new DamageData { damage = 999_999 });
        Assert.True(soldier.IsAlive());
    }

    [Fact]
    public void The_goal_counts_both_sides_and_is_ticked_off_before_the_hud_leaves()
    {
        Play("Minigame4");
        GameLoop.RunSeconds(12);
        var director = (TriggerLogicMinigame4)TriggerLogic.Current!;
        var goal = director.MissionsManager.GetMainMission().GetCurrentObjective();
        var attackers = goal.RemainingProgress;
        Assert.True(attackers > 30);
        director.Get<StageWaves>()!.GetAttack("TimeTriggerMinigameStart")!.EnemiesAlive.First().Kill();
        GameLoop.Run(2);
        Assert.Equal(attackers - 1, goal.RemainingProgress);
        var guarded = goal.Guarded;
        SceneObject.Find("Group1")!.GetInChildren<HealthBehaviour>()!.Kill();
        GameLoop.Run(2);
        Assert.Equal((5, 4), (guarded, goal.Guarded));

        director.OnLocation1Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        director.OnLocation2Start(GenericLogic.CreateTriggerEvent("Reached"));
        director.OnLocation2Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        director.OnLocation3Start(GenericLogic.CreateTriggerEvent("Reached"));
        GameLoop.RunSeconds(1);
        director.OnLocation3Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        GameLoop.RunSeconds(1);
        var lines = new List<ObjectiveIndividualTextScript>();
        SceneObject.FindAll(lines);
        Assert.True(lines[^1].IsTicked);
        Assert.False(GenericLogic.IsGameFinished);
        GameLoop.RunSeconds(2);
        Assert.True(GenericLogic.IsGameFinished);
    }

    [Fact]
    public void Nobody_is_beamed_home_in_the_middle_of_a_goodbye()
    {
        Play("Minigame4");
        GameLoop.RunSeconds(11);
        ((TriggerLogicMinigame4)TriggerLogic.Current!).OnLocation1Completed(GenericLogic.CreateTriggerEvent("Beaten"));
        GameLoop.RunSeconds(2.7);
        var words = new List<ContextPopupTextScript>();
        SceneObject.FindAll(words);
        Assert.Contains(words, static popup => popup.IsShowing);
    }
}
