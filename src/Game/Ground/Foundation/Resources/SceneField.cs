namespace Quellmarch.Foundation;

/// <summary>A scene, given by its path below content/scenes.</summary>
public sealed class SceneField
{
    [Authored] private string scenePath = "";

    public string ScenePath => scenePath;

    public string SceneName => scenePath[(scenePath.LastIndexOf('/') + 1)..];

    public static SceneField Create(string path) => new() { scenePath = path };

    public static implicit operator string(SceneField scene) => scene.scenePath;
}
