using System.Globalization;
using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>
/// The effects of an upgrade's levels as numbers for texts. For a setting "duration", "{duration}" is the value itself,
/// "{duration_percent}" the value times 100, and "{duration_change}" and "{duration_more}" the difference, in percent and as a number,
/// compared with a game without the upgrade. With "_before" at the end, they refer to the previous level.
/// </summary>
public sealed class UpgradeNumbers(IEnumerable<UpgradeDefinition> definitions, Configuration withoutUpgrades)
{
    [NameOf("text")] private const string DecimalPoint = "NUMBER_DECIMAL_POINT";
    private const int MaxLevels = 5;

    private readonly Dictionary<string, UpgradeDefinition> upgrades = definitions.ToDictionary(static upgrade => upgrade.name);
    private readonly float[] levels = new float[MaxLevels];

    /// <summary>Uses the game's own tables.</summary>
    public static UpgradeNumbers Load()
    {
        var table = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(table);
        ArmyGameSettings.LoadSettings(table);
        return new UpgradeNumbers(UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File), table);
    }

    /// <param name="bought">The number of levels that the player has. The texts show the next level, or the last one if all are bought.</param>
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
        var without = table?.GetFloat(key, 1) ?? 1; // settings that aren't in the tables are factors
        var now = levels[Math.Min(level, count - 1)];
        Add("", now);
        Add("_before", level == 0 ? without : levels[Math.Min(level, count) - 1]);

        void Add(string end, float value)
        {
            texts[key + end] = Write(value);
            texts[$"{key}_percent{end}"] = Write(MathF.Round(value * 100));
            texts[$"{key}_more{end}"] = Write(value - without);
            texts[$"{key}_change{end}"] = Write(without == 0 ? 0 : MathF.Round(MathF.Abs(value / without - 1) * 100));
        }
    }

    private static string Write(float value) =>
        value.ToString("0.##", CultureInfo.InvariantCulture).Replace(".", Localization.GetLocalizedString(DecimalPoint), StringComparison.Ordinal);
}
