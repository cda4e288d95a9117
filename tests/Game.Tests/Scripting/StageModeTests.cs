using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class StageModeTests
{
    private readonly List<UpgradeDefinition> upgrades = [new() { name = "low", maxLevel = 1 }, new() { name = "high", maxLevel = 5 }];
    private readonly PlayerUpgrades bought = new PlayerUpgradesImpl(new PlayerUpgradesData());

    public StageModeTests() => bought.SetUpgradeLevel("high", 3);

    [Theory]
    [InlineData(StageModeConfiguration.Upgrades.Selected, 2, 0, 3)]
    [InlineData(StageModeConfiguration.Upgrades.All, 2, 1, 2)]
    [InlineData(StageModeConfiguration.Upgrades.All, 0, 1, 5)]
    [InlineData(StageModeConfiguration.Upgrades.None, 2, 0, 0)]
    public void A_mode_says_which_upgrades_hold_and_leaves_the_players_own_alone(StageModeConfiguration.Upgrades rule, int limit, int low, int high)
    {
        var director = Engine.Template.Build("Director", static o => o.Add<TriggerLogic>()).Get<TriggerLogic>()!;
        Assert.Same(bought, director.OverridePlayerUpgrades(upgrades, bought));
        var mode = new StageModeConfiguration { upgrades = rule, fixedUpgradesLevel = limit };
        mode.upgradesCustom.Add(new() { upgrade = "own", level = 4 });
        director.SetStageModeConfiguration(mode);
        var levels = director.OverridePlayerUpgrades(upgrades, bought);
        Assert.Equal((low, high, 4), (levels.GetUpgradeLevel("low"), levels.GetUpgradeLevel("high"), levels.GetUpgradeLevel("own")));
        Assert.Equal((3, 0), (bought.GetUpgradeLevel("high"), bought.GetUpgradeLevel("own")));
    }
}
