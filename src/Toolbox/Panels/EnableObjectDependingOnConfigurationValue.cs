using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>Shows an object only if the game's configuration says so. It is checked once, when this component is created.</summary>
public sealed class EnableObjectDependingOnConfigurationValue : Component
{
    public string configurationValueKey = "";

    /// <summary>If none is set, this component's own object is used.</summary>
    public SceneObject? obj;

    public bool IsActive() =>
        configurationValueKey != "" && MetadataParserHelper.GetBool(GameManager.GetInstance().GameConfiguration.GetString(configurationValueKey), false);

    protected override void OnCreate() => (obj != null ? obj : Object).SetActive(IsActive());
}
