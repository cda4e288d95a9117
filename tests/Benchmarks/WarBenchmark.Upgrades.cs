using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Benchmarks;

// All kinds of soldiers, with everything that can be bought for them.
internal static partial class WarBenchmark
{
    private const double MostForUpgrades = 0.5;

    private static readonly string[] wholeArmy =
    [
        "army/ranger", "army/sniper", "army/gunner", "army/flamewalker", "army/shellstorm", "army/brawler", "army/guardian", "army/channeller", "army/diplomat",
    ];

    private static void MeasureUpgrades()
    {
        var bytes = 0L;
        var (without, with) = Figures.InTurns(() =>
        {
            var (poor, _) = Measure(4, soldiers: wholeArmy);
            (var rich, bytes) = Measure(4, soldiers: wholeArmy, upgraded: true);
            return (poor, rich);
        });
        Console.WriteLine(FormattableString.Invariant(
            $"The whole army with every upgrade: {with:0.00} ms a physics step; without: {without:0.00}; the difference is {BareBattle.Judge("Every upgrade", with - without, MostForUpgrades)}; {bytes / Frames} bytes a frame"));
    }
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
