using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>Makes another object's configuration component use a different entry.</summary>
public class GameSettingsOverrideScript : Component
{
    public string configurationKey = "";
    public GameSettingsConfigurationScript gameSettingsConfiguration = null!;

    protected override void OnAssembled()
    {
        gameSettingsConfiguration.configurationKey = configurationKey;
        gameSettingsConfiguration.Configure();
    }
}
