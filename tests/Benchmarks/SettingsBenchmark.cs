using System.Diagnostics;
using Quellmarch.Engine;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Benchmarks;

/// <summary>The settings tree of a stage in which all factions fight and all upgrades have been bought.</summary>
internal static class SettingsBenchmark
{
    private const int Rounds = 200;
    private const double Limit = 5; // milliseconds

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Warning;
        var first = Time();
        var usual = Enumerable.Range(0, Figures.Full(Rounds)).Min(static _ => Time());
        Console.WriteLine(FormattableString.Invariant(
            $"Building a stage's settings tree: {usual:0.00} ms, {Figures.Judge("Building a settings tree", usual, Limit, " ms")} ms; the first one, which reads the tables: {first:0.0} ms"));
    }

    private static double Time()
    {
        var start = Stopwatch.GetTimestamp();
        var settings = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings);
        FellwrightGameSettings.LoadSettings(settings);
        PeripheralGameSettings.LoadSettings(settings);
        RaadsGameSettings.LoadSettings(settings);
        var upgrades = UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions");
        Upgrades.ConfigureUpgrades(settings, AllBought(upgrades), upgrades);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static PlayerUpgrades AllBought(List<UpgradeDefinition> upgrades)
    {
        var bought = new PlayerUpgradesImpl(new PlayerUpgradesData());
        foreach (var upgrade in upgrades) bought.SetUpgradeLevel(upgrade.name, upgrade.maxLevel);
        return bought;
    }
}
