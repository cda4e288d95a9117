using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The balance tables, both plain and with the upgrades bought here.</summary>
internal sealed class Entries
{
    public static readonly string[] Tables = ["army", "fellwright", "peripheral", "raad", "general"];

    private readonly PlayerUpgrades bought = new PlayerUpgradesImpl(new PlayerUpgradesData());
    private readonly Configuration plain;

    public Entries()
    {
        plain = Load();
        Upgrade();
    }

    public List<UpgradeDefinition> Upgrades { get; } = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File);

    public int GetUpgradeLevel(string name) => bought.GetUpgradeLevel(name);

    public void SetUpgradeLevel(UpgradeDefinition upgrade, int level)
    {
        bought.SetUpgradeLevel(upgrade.name, Math.Clamp(level, 0, upgrade.maxLevel));
        Upgrade();
    }

    /// <summary>The upgrades that change numbers of the entry.</summary>
    public IEnumerable<UpgradeDefinition> UpgradesOf(string entry) => Upgrades.Where(upgrade => upgrade.settingsOverrides?.HasValue(entry) == true);

    /// <summary>The values of an entry. Those that upgrades have changed are marked.</summary>
    public List<EntryValue> ValuesOf(string entry) => ValuesOf(entry, GameSettings.currentGameSettings.GetConfiguration(entry));

    public List<EntryValue> ValuesOf(string entry, Configuration configuration)
    {
        var values = EntryValue.Read(configuration);
        var before = EntryValue.Read(plain.GetConfiguration(entry)).ToDictionary(value => value.Path, value => value.Text);
        return [.. values.Select(value => value with { IsChanged = before.GetValueOrDefault(value.Path) != value.Text })];
    }

    private void Upgrade()
    {
        var settings = Load();
        Settings.Upgrades.ConfigureUpgrades(settings, bought, Upgrades);
        GameSettings.currentGameSettings = settings;
    }

    private static Configuration Load()
    {
        var settings = ConfigurationFactory.createConfiguration();
        foreach (var table in Tables) SettingsTable.Get(table).LoadInto(settings);
        return settings;
    }
}
