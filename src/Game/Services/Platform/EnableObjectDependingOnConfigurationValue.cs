using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Shows an object only if the game's configuration says so. It is asked once, when this is made.</summary>
public sealed class EnableObjectDependingOnConfigurationValue : Component
{
    public string configurationValueKey = "";

    /// <summary>This one's own when there is none.</summary>
    public SceneObject? obj;

    public bool IsActive() =>
        configurationValueKey != "" && MetadataParserHelper.GetBool(GameManager.GetInstance().GameConfiguration.GetString(configurationValueKey), false);

    protected override void OnCreate() => (obj != null ? obj : Object).SetActive(IsActive());
}
