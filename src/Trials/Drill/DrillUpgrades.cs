using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The upgrades that can be bought. Each is either off or at its highest level.</summary>
internal sealed class DrillUpgrades
{
    private static readonly string[] families = ["army_marine", "army_sniper", "army_gunner", "mecha_", "master_"];

    private readonly HashSet<string> bought = [];

    public List<UpgradeDefinition> Definitions { get; } = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File);

    /// <summary>False if the upgrade is only for other squads.</summary>
    public static bool Concerns(UpgradeDefinition upgrade, string member) =>
        upgrade.units == null || upgrade.units.Contains(member) || !upgrade.units.Any(static unit => families.Any(unit.StartsWith));

    public bool IsOn(string upgrade) => bought.Contains(upgrade);

    public void Switch(string upgrade)
    {
        if (!bought.Remove(upgrade)) bought.Add(upgrade);
        Apply();
    }

    public void SwitchAll(bool on)
    {
        bought.Clear();
        if (on) bought.UnionWith(Definitions.Select(static upgrade => upgrade.name));
        Apply();
    }

    private void Apply()
    {
        var settings = GameSettings.CreateGameSettings();
        foreach (var upgrade in Definitions)
            if (bought.Contains(upgrade.name)) ConfigurationUtils.OverrideConfiguration(settings, upgrade.settingsOverrides, upgrade.maxLevel);
        GameSettings.currentGameSettings = settings;
    }
}
