using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Army;

public sealed class SellTests
{
    [Theory]
    [InlineData(100, 40, false, 65)]
    [InlineData(100, 90, false, 100)]
    [InlineData(100, 120, false, 120)]
    [InlineData(100, 90, true, 115)]
    [InlineData(0, 40, false, 65)] // without a refinery, nothing is ever full
    public void What_comes_back_stops_at_the_capacity_unless_it_may_go_beyond(float capacity, float energy, bool overStock, float expected)
    {
        _ = new Field();
        var store = new SceneObject("store").Add<PlayerEnergyScript>();
        store.SetTotalEnergy(capacity);
        store.SetCurrentEnergy(energy);
        var sale = new GlobalSellAction();
        sale.Configure(Field.Settings($$"""{ "returnEnergyFactor": 0.5, "returnEnergyBase": 10.0, "returnEnergyOverStock": {{(overStock ? "true" : "false")}} }"""));
        sale.RecoverEnergy(30, store);
        Assert.Equal(expected, store.GetCurrentEnergy());
    }

    [Fact]
    public void Each_level_that_the_towers_share_costs_more_than_the_one_before()
    {
        _ = new Field();
        var player = new SceneObject("player");
        var store = player.Add<PlayerEnergyScript>();
        player.Add<ArmyPlayerController>();
        var levels = player.Add<TowersLevelUp>();
        store.SetCurrentEnergy(120);
        Assert.True(levels.HasEnergyForLevelUpTowerGlobal());
        levels.LevelUpTowerGlobal(consumeEnergy: true);
        Assert.Equal((1, 100, 70f), (levels.Level, levels.GetLevelUpTowerGlobalCost(), store.GetCurrentEnergy()));
        Assert.False(levels.HasEnergyForLevelUpTowerGlobal());
    }
}
