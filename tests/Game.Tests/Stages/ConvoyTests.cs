using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The survivors in the sixth special mission.</summary>
public sealed class ConvoyTests : SceneTest
{
    [Fact]
    public void They_walk_from_stop_to_stop_and_weigh_something_from_then_on()
    {
        var convoy = PlayConvoy();
        Assert.All(convoy.convoySoldiers, static soldier => Assert.Equal(0, soldier.Get<TargetableBehaviour>()!.captureWeight));
        convoy.SendConvoy();
        Assert.All(convoy.convoySoldiers, static soldier => Assert.Equal(1, soldier.Get<TargetableBehaviour>()!.captureWeight));
        foreach (var stop in convoy.checkpointList)
        {
            Assert.Equal(stop.Transform.Position.ToVector2(), convoy.convoySquad.rallyPoint);
            convoy.SendToNextCheckpoint();
        }
        Assert.Equal(convoy.checkpointList[^1].Transform.Position.ToVector2(), convoy.convoySquad.rallyPoint);
    }

    [Theory]
    [InlineData("heroes/marine")]
    [InlineData("heroes/dr_dirad")] // his drones and a pet go with their hero
    [InlineData("heroes/sparas")]
    public void Before_they_are_found_only_the_hero_can_fall(string template)
    {
        PlayConvoy();
        GameLoop.Run(2);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.GetMainHeroSquad()!;
        squad.GetHeroUnit()!.Destroy();
        squad.Object.Destroy();
        squad = player.SpawnMainHeroSquad(squad.rallyPoint, Assets.LoadTemplate(template)!)!;
        GameLoop.RunSeconds(6);
        squad.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.True(GenericLogic.IsGameFinished);
        Assert.Equal(Localization.GetLocalizedString("MISSION_OUTCOME_HERO_FELL"),
            ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().DefeatCondition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_in_orbit_is_not_beamed_home_with_them(bool isCalledHome)
    {
        PlayConvoy();
        var director = (TriggerLogicMinigame6)TriggerLogic.Current!;
        director.ShowConvoyUnits();
        GameLoop.RunSeconds(2);
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        var hero = squad.GetHeroUnit()!;
        if (isCalledHome) squad.Recall();
        else hero.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(4);
        director.OnFinalWaveSurvived(null!);
        GameLoop.RunSeconds(0.2);
        var beams = new List<TeleportEffectScript>();
        SceneObject.FindAll(beams);
        Assert.NotEmpty(beams);
        Assert.DoesNotContain(beams, beam => beam.GetEffectTarget() == hero);
    }

    [Fact]
    public void They_walk_beside_each_other_from_stop_to_stop()
    {
        var convoy = PlayConvoy();
        foreach (var health in convoy.Healths) health.ForceInvulnerable();
        ((TriggerLogicMinigame6)TriggerLogic.Current!).SendConvoy();
        GameLoop.RunSeconds(8); // until the first stop, each goes to his place in the squad
        for (var second = 0; second < 30; second++)
        {
            GameLoop.RunSeconds(1);
            var places = convoy.convoySoldiers.ConvertAll(static soldier => soldier.Transform.Position.ToVector2());
            Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 15));
        }
        Assert.True(convoy.convoySoldiers[0].Transform.Position.X > convoy.checkpointList[1].Transform.Position.X);
    }

    [Fact]
    public void They_walk_on_after_a_stun()
    {
        var convoy = PlayConvoy();
        convoy.SendConvoy();
        GameLoop.RunSeconds(1);
        foreach (var soldier in convoy.convoySoldiers) soldier.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(0.3);
        foreach (var soldier in convoy.convoySoldiers) soldier.Get<StunActionScript>()!.RemoveStun();
        var place = convoy.convoySoldiers[0].Transform.Position;
        GameLoop.RunSeconds(3);
        Assert.All(convoy.convoySoldiers, static soldier => Assert.True(soldier.Get<NavMovementBehaviour>()!.IsMoving()));
        Assert.True(Vector3.Distance(place, convoy.convoySoldiers[0].Transform.Position) > 30);
    }

    [Fact]
    public void One_who_lives_arrives_for_all_and_the_last_to_fall_ends_it()
    {
        var convoy = PlayConvoy();
        var (arrivals, ends) = (0, 0);
        convoy.EventSoldiersArrived.Add(() => arrivals++);
        convoy.EventSoldiersDeath.Add(() => ends++);
        var soldiers = convoy.convoySoldiers;
        soldiers[0].Get<HealthBehaviour>()!.Kill();
        convoy.SetSoldierArrived(soldiers[0]);
        convoy.SetSoldierArrived(SceneObject.Find("Hero"));
        Assert.Equal(0, arrivals);
        convoy.SetSoldierArrived(soldiers[1]);
        convoy.SetSoldierArrived(soldiers[2]);
        Assert.Equal((1, 0), (arrivals, ends));
        foreach (var soldier in soldiers.Skip(1)) soldier.Get<HealthBehaviour>()!.Kill();
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_mark_over_one_of_them_stays_until_two_seconds_after_the_latest_hit()
    {
        var soldier = PlayConvoy().convoySoldiers[0];
        var (mark, health) = (soldier.Get<ConvoyUnitWarningScript>()!, soldier.Get<HealthBehaviour>()!);
        Assert.False(mark.specialWarning.ActiveSelf);
        mark.DoDamageFeedback();
        GameLoop.RunSeconds(1.5);
        mark.DoDamageFeedback();
        GameLoop.RunSeconds(1.5);
        Assert.True(mark.specialWarning.ActiveSelf);
        GameLoop.RunSeconds(1);
        Assert.False(mark.specialWarning.ActiveSelf);
        mark.DoDamageFeedback();
        health.Kill();
        Assert.False(mark.specialWarning.ActiveSelf);
    }

    [Fact]
    public void The_goal_counts_who_is_left()
    {
        var convoy = PlayConvoy();
        var director = (TriggerLogicMinigame6)TriggerLogic.Current!;
        var mission = director.MissionsManager.GetMainMission();
        mission.MarkObjectiveDone(0);
        director.SendConvoy();
        Assert.Equal((4, 4), (mission.GetCurrentObjective().CurrentProgress, mission.GetCurrentObjective().TotalProgress));
        convoy.convoySoldiers[0].Get<HealthBehaviour>()!.Kill();
        Assert.Equal(3, mission.GetCurrentObjective().CurrentProgress);
    }

    private ConvoyScript PlayConvoy()
    {
        Play("Minigame6");
        GameLoop.Run(2);
        return GameObjectExtensions.Find<ConvoyScript>("Convoy")!;
    }
}
