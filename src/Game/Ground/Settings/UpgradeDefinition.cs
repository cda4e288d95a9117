using System.IO;
using System.Text.Json;

namespace Quellmarch.Settings;

/// <summary>An upgrade that the player buys between stages: its price, its position in the tree, and its effects in a battle.</summary>
public sealed class UpgradeDefinition
{
    /// <summary>The document with all upgrades.</summary>
    public const string File = "Settings/UpgradesDefinitions";

    /// <summary>Identifies the upgrade in the savegame and in the texts.</summary>
    public string name = "";
    public int maxLevel;
    /// <summary>In techpoints; each level costs this multiplied by its own factor.</summary>
    public int baseCost;
    public float[]? costMultiplier;
    public string[]? dependencies;
    public string[]? units;
    /// <summary>Column and row.</summary>
    public readonly int[] treePosition = new int[2];
    /// <summary>Mirrors the settings tree, with one value for each level.</summary>
    public Configuration? settingsOverrides;
    /// <summary>The campaign stage that has to be completed first; 0 if it is available from the start.</summary>
    public int unlockStage;

    /// <summary>All upgrades of a document, in order.</summary>
    public static List<UpgradeDefinition> LoadUpgradesFromJson(string jsonFile)
    {
        var upgrades = new List<UpgradeDefinition>();
        foreach (var member in ConfigurationFactory.getJsonData(jsonFile).GetProperty("upgrade_definitions").EnumerateObject())
        {
            var upgrade = new UpgradeDefinition();
            upgrade.LoadFromJson(member.Name, member.Value);
            upgrades.Add(upgrade);
        }
        return upgrades;
    }
}

public static class UpgradeDefinitionJsonExtensions
{
    public static void LoadFromJson(this UpgradeDefinition upgradeDefinition, string name, JsonElement json)
    {
        try
        {
            Load(upgradeDefinition, name, json);
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"The upgrade \"{name}\" can't be read: {e.Message}", e);
        }
    }

    private static void Load(UpgradeDefinition upgrade, string name, JsonElement json)
    {
        upgrade.name = name;
        upgrade.maxLevel = 0;
        upgrade.baseCost = json.GetProperty("baseCost").GetInt32();
        if (json.TryGetProperty("unlockStage", out var unlockStage)) upgrade.unlockStage = unlockStage.GetInt32();
        if (json.TryGetProperty("costMultiplier", out var multipliers))
        {
            upgrade.costMultiplier = [.. multipliers.EnumerateArray().Select(element => element.GetSingle())];
            upgrade.maxLevel = upgrade.costMultiplier.Length;
        }
        if (json.TryGetProperty("treePosition", out var position))
        {
            var i = 0;
            foreach (var element in position.EnumerateArray()) upgrade.treePosition[i++] = element.GetInt32();
        }
        if (json.TryGetProperty("units", out var units)) upgrade.units = Texts(units);
        if (json.TryGetProperty("dependencies", out var dependencies)) upgrade.dependencies = Texts(dependencies);
        if (json.TryGetProperty("settingsOverrides", out var overrides)) upgrade.settingsOverrides = new ConfigurationJSONImpl(overrides);
    }

    private static string[] Texts(JsonElement list) => [.. list.EnumerateArray().Select(element => element.GetString()!)];
}
