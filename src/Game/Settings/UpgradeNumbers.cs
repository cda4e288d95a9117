using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Settings;

/// <summary>
/// What a level of an upgrade changes, as numbers for its texts. Of a setting "duration", "{duration}" is the value itself,
/// "{duration_percent}" a hundred times as much, and "{duration_change}" by how many percent it differs from a game without the upgrade.
/// The same with "_before" at the end tells of the level before.
/// </summary>
public sealed class UpgradeNumbers(IEnumerable<UpgradeDefinition> definitions, Configuration withoutUpgrades)
{
    [NameOf("text")] private const string DecimalPoint = "NUMBER_DECIMAL_POINT";
    private const int MaxLevels = 5;

    private readonly Dictionary<string, UpgradeDefinition> upgrades = definitions.ToDictionary(static upgrade => upgrade.name);
    private readonly float[] levels = new float[MaxLevels];

    /// <summary>Of the game's own tables.</summary>
    public static UpgradeNumbers Load()
    {
        var table = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(table);
        ArmyGameSettings.LoadSettings(table);
        return new UpgradeNumbers(UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File), table);
    }

    /// <param name="bought">How many levels the player has: the numbers are those of the next one, or of the last.</param>
    public void AddTo(Dictionary<string, string> texts, string upgrade, int bought)
    {
        if (!upgrades.TryGetValue(upgrade, out var definition) || definition.settingsOverrides is not { } changes) return;
        Add(texts, changes, withoutUpgrades, Math.Min(bought, definition.maxLevel - 1));
    }

    private void Add(Dictionary<string, string> texts, Configuration changes, Configuration? table, int level)
    {
        foreach (var key in changes.GetKeys() ?? [])
        {
            if (changes.GetConfiguration(key) is var block && block.GetKeys() != null) Add(texts, block, table?.GetConfiguration(key, null), level);
            else if (changes.GetValueType(key) is ConfigurationValueType.Float or ConfigurationValueType.Int) Add(texts, key, changes, table, level);
        }
    }

    private void Add(Dictionary<string, string> texts, string key, Configuration changes, Configuration? table, int level)
    {
        var count = changes.GetFloatArray(key, levels);
        var without = table?.GetFloat(key, 1) ?? 1; // what the tables don't name is a factor
        var now = levels[Math.Min(level, count - 1)];
        Add("", now);
        Add("_before", level == 0 ? without : levels[Math.Min(level, count) - 1]);

        void Add(string end, float value)
        {
            texts[key + end] = Write(value);
            texts[$"{key}_percent{end}"] = Write(MathF.Round(value * 100));
            texts[$"{key}_change{end}"] = Write(without == 0 ? 0 : MathF.Round(MathF.Abs(value / without - 1) * 100));
        }
    }

    private static string Write(float value) =>
        value.ToString("0.##", CultureInfo.InvariantCulture).Replace(".", Localization.GetLocalizedString(DecimalPoint), StringComparison.Ordinal);
}
