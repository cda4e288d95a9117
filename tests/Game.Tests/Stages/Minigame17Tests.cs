using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Minigame17Tests : SceneTest
{
    [Fact]
    public void A_lost_tent_costs_only_the_barracks_of_its_own_village_a_warrior()
    {
        Play("Minigame17");
        GameLoop.RunSeconds(2);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        foreach (var site in (string[])["BarracksHolder1", "BarracksHolder2", "BarracksHolder3"])
            Assert.NotNull(player.BuildTower(TowerType.GAAR_BARRACKS, GameObjectExtensions.Find<TowerHolderScript>(site)!));
        GameLoop.RunSeconds(7);
        GameObjectExtensions.Find<HealthBehaviour>("Hut 1")!.Kill();
        var barracks = new List<BarracksStructure>();
        SceneObject.FindAll(barracks);
        var fromLeft = barracks.OrderBy(static barracks => barracks.Transform.Position.X);
        Assert.Equal([1, 2, 2], fromLeft.Select(static barracks => barracks.unitsGroups[0].totalUnits));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_natives_defend_the_last_village_while_the_hero_is_away()
    {
        Play("Minigame17");
        GameLoop.RunSeconds(2);
        ((TriggerLogicMinigame17)TriggerLogic.Current!).OnLeftSafe(null!);
        var hero = SceneObject.FindFirst<HeroSquadBehaviour>()!;
        hero.ForceRelocate(new(400, -200));
        GameLoop.RunSeconds(2);
        var (guard, hall) = (SceneObject.Find("Guard2")!.Transform, SceneObject.Find("Hall2")!.Transform);
        Assert.NotEqual(hall.Position, guard.Position);
        hero.GetHeroUnit()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1.5);
        Assert.Equal(hall.Position, guard.Position);
    }

    [Fact]
    public void Barracks_in_a_village_stay_there_even_if_there_were_some_on_the_bridge()
    {
        Play("Minigame17");
        GameLoop.RunSeconds(2);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var bridge = GameObjectExtensions.Find<TowerHolderScript>("BarracksHolder3")!;
        Assert.NotNull(player.BuildTower(TowerType.GAAR_BARRACKS, bridge));
        GameLoop.RunSeconds(7);
        var sold = SceneObject.FindFirst<BarracksStructure>()!;
        player.RecallTower(sold.Get<TowerScript>()!);
        Assert.True(WaitFor(10, () => !sold.Object.ActiveInScene));
        GameLoop.Run(2);
        var barracks = player.BuildTower(TowerType.GAAR_BARRACKS, GameObjectExtensions.Find<TowerHolderScript>("BarracksHolder1")!)!.Get<BarracksStructure>()!;
        Assert.Equal(sold, barracks);
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("raad/ion_trooper")!)!;
        enemy.Transform.Place(SceneObject.Find("Hall2")!.Transform.Position);
        GameLoop.RunSeconds(3);
        Assert.Equal("Guard1", barracks.patrolZone!.Object.Name);

        player.RecallTower(barracks.Get<TowerScript>()!);
        Assert.True(WaitFor(10, () => !barracks.Object.ActiveInScene));
        Assert.Equal(barracks.Object, barracks.patrolZone.Object);
    }
}
