using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class HarvestTests : SceneTest
{
    [Fact]
    public void Whoever_comes_near_sends_the_harvesters_home_and_all_are_told_apart()
    {
        Play("borealis");
        GameLoop.RunSeconds(2);
        var harvest = GameObjectExtensions.Find<HarvestersScript>("Harvest")!;
        Assert.False(harvest.HaveSetOut); // they don't call each other
        Assert.Equal(3, harvest.Outside.Count);
        var homecomings = 0;
        harvest.EventAllHome.Add(_ => homecomings++);

        Assets.LoadTemplate("structures/dropgun")!.Instantiate().Transform.Place(harvest.Transform.Position);
        GameLoop.RunSeconds(2);
        Assert.False(harvest.HaveSetOut); // it only guards them

        Assets.LoadTemplate("army/ranger")!.Instantiate().Transform.Place(harvest.Transform.Position);
        GameLoop.RunSeconds(2);
        Assert.True(harvest.HaveSetOut);
        harvest.Outside[0].Kill();
        GameLoop.RunSeconds(40);
        Assert.Equal((1, true, 1), (harvest.Fallen, harvest.AreAllHome, homecomings));
        Assert.Equal(2, GameObjectExtensions.Find<GaarHarvesterHouseStructure>("Harvesters' house")!.counter.GetFloat());
        Assert.Empty(complaints);
    }

    /// <summary>Whoever has fled from a shot can come to the door without passing the yard.</summary>
    [Fact]
    public void All_who_go_in_are_counted()
    {
        Play("Stage15");
        GameLoop.RunSeconds(1);
        var harvester = SceneObject.FindFirst<TriggerLogicStage15>()!.harvests[0].harvesters.Outside[0];
        harvester.Transform.Place(new(-560, -536, 0));
        GameLoop.RunSeconds(2);
        Assert.False(harvester.Object.ActiveSelf);
        Assert.Equal(1, GameObjectExtensions.Find<GaarHarvesterHouseStructure>("HarvesterHouse")!.counter.GetFloat());
    }

    [Fact]
    public void Nobody_comes_home_when_the_player_leaves()
    {
        Play("Stage15");
        GameLoop.RunSeconds(1);
        var homecomings = 0;
        var harvests = new List<HarvestersScript>();
        SceneObject.FindAll(harvests);
        harvests.ForEach(harvest => harvest.EventAllHome.Add(_ => homecomings++));
        Scenes.Load(TestScenes.Empty);
        GameLoop.Run(2);
        Assert.Equal((4, 0), (harvests.Count, homecomings));
    }

    [Fact]
    public void A_flag_walks_with_those_on_their_way_and_a_portal_that_was_closed_stays_closed()
    {
        Play("Stage15");
        GameLoop.RunSeconds(1);
        var harvest = SceneObject.FindFirst<TriggerLogicStage15>()!.harvests[0];
        var portal = harvest.portal.Get<EnemyRaadSpawnerStructure>()!;
        var last = harvest.harvesters.Outside[^1];
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
        harvest.harvesters.SetOut();
        for (var i = 0; !portal.IsSpawning() && i < 1200; i++) GameLoop.Run(1);
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.Contains(flags, flag => flag.IsShowing && flag.Marks(last.Get<TargetableBehaviour>()!));

        GameLoop.RunSeconds(0.5);
        portal.Get<HealthBehaviour>()!.Kill();
        var opened = 0;
        for (var i = 0; i < 40 * 60; i++)
        {
            last.SetInvulnerable(true);
            last.Transform.Place(portal.Transform.Position + new Vector3(100, 0, 0)); // so that there is somebody to attack
            GameLoop.Run(1);
            if (i > 60 && portal.IsSpawning()) opened++;
        }
        Assert.Equal(0, opened);
    }

    [Fact]
    public void The_counter_lights_up_only_when_a_number_is_new()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var counter = GameObjectExtensions.Find<Stage15HarvestersHudImpl>("Counter")!;
        var glow = counter.GetInChildren<StateAnimator>()!;
        foreach (var (current, total, isNew) in new[] { (0, 5, true), (0, 5, false), (1, 5, true), (1, 6, true), (1, 6, false) })
        {
            counter.UpdateCount(current, total);
            Assert.Equal(($"{current}/{total}", isNew), (counter.text.Text, glow.IsPlaying("Highlight")));
            GameLoop.RunSeconds(1);
        }
    }
}
