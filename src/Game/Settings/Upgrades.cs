using Quellmarch.Meta;

namespace Quellmarch.Settings;

/// <summary>Applies the bought upgrades to the settings of a stage.</summary>
public static class Upgrades
{
    /// <summary>If two upgrades change the same value, the later definition wins.</summary>
    public static void ConfigureUpgrades(Configuration gameSettings, PlayerUpgrades playerUpgrades, List<UpgradeDefinition> upgrades)
    {
        foreach (var upgrade in upgrades) ApplyUpgrade(gameSettings, upgrade, playerUpgrades);
    }

    public static void ApplyUpgrade(Configuration gameSettings, UpgradeDefinition upgrade, PlayerUpgrades playerUpgrades) =>
        ConfigurationUtils.OverrideConfiguration(gameSettings, upgrade.settingsOverrides, playerUpgrades.GetUpgradeLevel(upgrade.name));
}
