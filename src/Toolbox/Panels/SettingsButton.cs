using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A button in the settings that can be hidden.</summary>
public sealed class SettingsButton : Component
{
    public Button button = null!;

    [Authored] private SceneObject buttonObject = null!;

    public void SetEnabled(bool isEnabled) => buttonObject.SetActive(isEnabled);
}
