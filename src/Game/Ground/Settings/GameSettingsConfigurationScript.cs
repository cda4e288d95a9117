using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>Configures its object from an entry of the current settings tree.</summary>
public sealed class GameSettingsConfigurationScript : ConfigurationBaseScript
{
    /// <summary>The dotted path of the entry, such as "army_marine" or "player.player_actions".</summary>
    [NameOf("setting")] public string configurationKey = "";

    /// <summary>If it is an <see cref="IConfigurationDelegate"/>, it is used when there is no key.</summary>
    public Component? _delegate;

    /// <summary>The name of a settings document ("Settings/…"), used when there is neither a key nor a delegate.</summary>
    public string? _jsonAsset;

    private Configuration? cachedJsonConfiguration;

    public string ConfigurationKey
    {
        get => configurationKey;
        set => configurationKey = value;
    }

    public override Configuration? GetConfiguration()
    {
        if (!string.IsNullOrEmpty(configurationKey)) return Find(configurationKey);
        if (_delegate != null && _delegate is IConfigurationDelegate supplier) return supplier.GetConfiguration();
        if (!string.IsNullOrEmpty(_jsonAsset)) return cachedJsonConfiguration ??= ConfigurationFactory.createConfigurationFromJSON(_jsonAsset);
        Log.Warning("Can't get configuration, key is null or empty and no text asset either.", this);
        return null;
    }

    /// <summary>Configures the object from a different entry without storing its key.</summary>
    public void Configure(string configurationKey)
    {
        if (string.IsNullOrEmpty(configurationKey))
        {
            Log.Warning("Can't configure, key is null or empty", this);
            return;
        }
        if (Find(configurationKey) is { } configuration) Configure(configuration);
    }

    private Configuration? Find(string key)
    {
        var configuration = GameSettings.currentGameSettings.GetConfigurationFromPath(key, null);
        if (configuration == null) Log.Warning($"Configuration {key} not found in GameSettings.", this);
        return configuration;
    }
}
