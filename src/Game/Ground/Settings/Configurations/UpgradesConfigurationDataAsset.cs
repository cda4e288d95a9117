using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>The pictures and sounds of the upgrades in their tree.</summary>
public sealed class UpgradesConfigurationDataAsset : DataAsset
{
    public List<UpgradeConfigurationData> upgradeConfigurations = [];

    public UpgradeConfigurationData? GetConfiguration(string upgradeConfigurationKey) =>
        upgradeConfigurations.Find(upgrade => upgrade.upgradeConfigurationKey == upgradeConfigurationKey);
}

public sealed class UpgradeConfigurationData
{
    /// <summary>The name of an <see cref="UpgradeDefinition"/>.</summary>
    public string upgradeConfigurationKey = "";

    [NameOf("sprite")] public string icon = "";
    /// <summary>The sound played when it is bought.</summary>
    [NameOf("sound")] public string soundName = "";
    /// <summary>The icon of the units that it improves.</summary>
    [NameOf("sprite")] public string groupIcon = "";
}
