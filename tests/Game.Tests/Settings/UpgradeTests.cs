namespace Quellmarch.Game.Tests.Settings;

public sealed class UpgradeTests
{
    private readonly List<UpgradeDefinition> upgrades = UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions");

    public UpgradeTests() => GameLoop.Reset();

    private PlayerUpgradesImpl AllAt(int level)
    {
        var bought = new PlayerUpgradesImpl(new PlayerUpgradesData());
        foreach (var upgrade in upgrades) bought.SetUpgradeLevel(upgrade.name, level);
        return bought;
    }

    [Fact]
    public void The_tree_has_a_place_a_price_and_a_way_for_every_upgrade()
    {
        Assert.Equal(44, upgrades.Count);
        Assert.Equal(upgrades.Count, upgrades.Select(u => (u.treePosition[0], u.treePosition[1])).Distinct().Count());
        Assert.All(upgrades, u =>
        {
            Assert.True(u.maxLevel > 0 && u.baseCost > 0 && u.settingsOverrides != null, u.name);
            Assert.InRange(u.treePosition[1], 0, 6); // the window has seven rows
            Assert.All(u.dependencies ?? [], name => Assert.Contains(upgrades, other => other.name == name));
        });
    }

    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(1, 30, 3, 1.2)]
    [InlineData(3, 30, 3, 1.35)]
    public void Bought_levels_change_the_settings_of_a_stage(int level, float energy, int towerSpecials, float rangerHealth)
    {
        var settings = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings);
        Upgrades.ConfigureUpgrades(settings, AllAt(level), upgrades);
        var player = settings.GetConfiguration("player");
        Assert.Equal(energy, player.GetConfiguration("energy").GetFloat("startExtraEnergy", 0)); // the value that no stage sets itself
        Assert.Equal(towerSpecials, player.GetInt("towerSpecialsMaxLevel"));
        Assert.Equal(Math.Min(level, 1), player.GetInt("extraCommandPoints", 0));
        Assert.Equal(rangerHealth, settings.GetConfiguration("army_marine").GetConfiguration("health").GetFloat("healthMultiplier", 1));
    }

    [Fact]
    public void A_broken_upgrade_is_named()
    {
        var broken = """{ "baseCost": "free" }""".ToObject();
        Assert.Contains("\"odd\"", Assert.Throws<InvalidDataException>(() => new UpgradeDefinition().LoadFromJson("odd", broken)).Message);
    }
}
