using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>The player's powers in the power bar.</summary>
public sealed class InappConfigurationDataAsset : DataAsset
{
    public List<InappConfigurationData> inappConfigurations = [];

    public InappConfigurationData? GetConfiguration(string inappConfigurationKey) =>
        inappConfigurations.Find(power => power.inappConfigurationKey == inappConfigurationKey);
}

public sealed class InappConfigurationData
{
    /// <summary>The power's entry in the settings.</summary>
    [NameOf("setting")] public string inappConfigurationKey = "";

    [NameOf("sprite")] public string spriteEnabled = "";
    [NameOf("sprite")] public string spriteDisabled = "";

    /// <summary>The object that carries out the power.</summary>
    public Template powerTemplate = null!;

    /// <summary>The power is useless in a battle without energy.</summary>
    public bool needsEnergy;
}
