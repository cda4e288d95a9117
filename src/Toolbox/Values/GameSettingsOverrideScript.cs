using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

/// <summary>Changes the settings entry that an object's configuration component uses.</summary>
public sealed class GameSettingsOverrideScript : Component
{
    [NameOf("setting")] public string configurationKey = "";
    public GameSettingsConfigurationScript gameSettingsConfiguration = null!;

    protected override void OnAssembled()
    {
        gameSettingsConfiguration.configurationKey = configurationKey;
        gameSettingsConfiguration.Configure();
    }
}
