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
}
