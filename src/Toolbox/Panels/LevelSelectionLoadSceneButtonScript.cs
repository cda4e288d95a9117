using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>For buttons that open a different scene.</summary>
public sealed class LevelSelectionLoadSceneButtonScript : Component
{
    public string sceneName = "";

    public void LoadLevel() => LoadingSceneScript.LoadScene(sceneName);
}
