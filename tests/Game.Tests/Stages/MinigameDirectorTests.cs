using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The common parts of special missions, tested in a stage that is directed like one.</summary>
public sealed class MinigameDirectorTests : SceneTest
{
    private TriggerLogicMinigame Director => (TriggerLogicMinigame)TriggerLogic.Current!;

    [Fact]
    public void The_mission_is_lost_with_the_last_of_a_group_and_not_by_one_who_was_dead_before()
    {
        var group = PlayWithGroup();
        group[0].health!.Kill();
        Director.CreateDefeatConditionForUnitGroup("Group");
        group[1].health!.Kill();
        GameLoop.Run(2);
        Assert.False(GenericLogic.IsGameFinished);
        group[2].health!.Kill();
        GameLoop.Run(2);
        Assert.True(GenericLogic.IsGameFinished && !Director.Enabled);
    }

    [Fact]
    public void Only_the_hero_can_leave_the_dish_whatever_armor_the_others_put_on()
    {
        Play("Minigame1");
        GameLoop.RunSeconds(1);
        var (player, squads) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetWorld()!.GetSquads());
        Assert.True(player.SwapSquad(squads.Find(static squad => squad.squadType == "ArmyMarine")!, player.GetSquadTemplate("ArmySniper")!));
        GameLoop.RunSeconds(5);
        Assert.Contains(squads, static squad => squad.squadType == "ArmySniper");
        Assert.All(squads, static squad => Assert.Equal(squad is HeroSquadBehaviour, squad.Get<SquadActionsConfiguration>() == null));
        var counter = UniqueGameObjects.GetResourcesView()!.commandPointsText.GetInParents<HotkeyViewElementScript>(includeInactive: true)!;
        Assert.DoesNotContain("home", Localization.GetLocalizedString(counter.descriptionKey));
    }

    /// <summary>Other events of the story send nobody.</summary>
    [Fact]
    public void A_goal_to_hold_out_counts_the_attacks_that_are_beaten()
    {
        Play("Minigame21");
        GameLoop.RunSeconds(25);
        for (var i = 0; i < 5; i++)
        {
            foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
                if (enemy.targetType == TargetType.Unit) enemy.health!.Kill();
            GameLoop.Run(2);
        }
        var goal = Director.MissionsManager.GetMainMission().GetCurrentObjective();
        Assert.Equal((1, 7), (goal.CurrentProgress, goal.TotalProgress));
    }

    [Fact]
    public void A_condition_that_was_switched_off_and_a_group_that_was_beamed_away_lose_nothing()
    {
        var group = PlayWithGroup();
        group[1].health!.Kill();
        Director.DeactivateDefeatCondition(Director.CreateDefeatConditionForUnitGroup("Group"));
        Director.TeleportOutUnitGroup("Group");
        GameLoop.RunSeconds(3);
        Assert.False(group[0].Object.ActiveInScene || group[2].Object.ActiveInScene);
        Assert.False(GenericLogic.IsGameFinished);
    }

    [Fact]
    public void A_beaten_attack_calls_back_once_and_one_place_at_a_time_is_marked()
    {
        PlayWithGroup();
        var calls = 0;
        Director.CreateCallbackOnEnemyGroupDeath("Nobody", new SpawningEnemyGroup(), () => calls++);
        GameLoop.RunSeconds(2);
        Assert.Equal(1, calls);
        foreach (var place in (string[])["Yard floe", "FarSide"]) Director.ShowObjectiveIndicator(place);
        GameLoop.RunSeconds(2);
        var marks = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(marks);
        marks.RemoveAll(static mark => !mark.IsShowing);
        Assert.Single(marks, static mark => mark.Transform.Position.ToVector2() == SceneObject.Find("FarSide")!.Transform.Position.ToVector2());
        Assert.DoesNotContain(marks, static mark => mark.Transform.Position.ToVector2() == SceneObject.Find("Yard floe")!.Transform.Position.ToVector2());
    }

    private List<TargetableBehaviour> PlayWithGroup()
    {
        Play("Stage19");
        GameLoop.RunSeconds(0.5);
        var group = new SceneObject("Group");
        for (var i = 0; i < 3; i++)
        {
            var ranger = Assets.LoadTemplate("army/ranger")!.Instantiate(group);
            ranger.Transform.Position = new(-1300 + i * 30, -560, 0);
        }
        var units = new List<TargetableBehaviour>();
        group.GetAllInChildren(units);
        return units;
    }
}
