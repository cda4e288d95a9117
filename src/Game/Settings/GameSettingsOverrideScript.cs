using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>Makes another object's configuration component use a different entry.</summary>
public class GameSettingsOverrideScript : Component
{
    [NameOf("setting")] public string configurationKey = "";
    public GameSettingsConfigurationScript gameSettingsConfiguration = null!;

    protected override void OnAssembled()
    {
        gameSettingsConfiguration.configurationKey = configurationKey;
        gameSettingsConfiguration.Configure();
    }
}
