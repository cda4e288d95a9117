using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Benchmarks;

// All kinds of soldiers, with everything that can be bought for them.
internal static partial class WarBenchmark
{
    private static readonly string[] wholeArmy =
    [
        "army/ranger", "army/sniper", "army/gunner", "army/flamewalker", "army/shellstorm", "army/brawler", "army/guardian", "army/channeller", "army/diplomat",
    ];

    private static void MeasureUpgrades() => Tell("Every upgrade", 0.5, static () =>
    {
        Fight(soldiers: wholeArmy, upgraded: true);
        BattleClock.With(measuredFrames);
        Fight(soldiers: wholeArmy);
        BattleClock.Without(measuredFrames);
    });
}

/// <summary>The settings of a player who has bought everything.</summary>
internal sealed class EverythingBought : Component, IStageSettings
{
    public Configuration GetStageGameSettings()
    {
        var settings = GameSettings.CreateGameSettings();
        foreach (var upgrade in UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File))
            ConfigurationUtils.OverrideConfiguration(settings, upgrade.settingsOverrides, upgrade.maxLevel);
        return settings;
    }
}
