using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>Shows the objects for devices with a mouse or those for phones.</summary>
public sealed class StandaloneGameObjectsActivation : Component
{
    public SceneObject[] standaloneObjects = [], mobileObjects = [];

    protected override void OnCreate()
    {
        foreach (var o in standaloneObjects) o.SetActive(PlatformInputConfiguration.IS_STANDALONE_VERSION);
        foreach (var o in mobileObjects) o.SetActive(!PlatformInputConfiguration.IS_STANDALONE_VERSION);
    }
}
