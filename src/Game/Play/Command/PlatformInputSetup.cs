using Quellmarch.Controls;

namespace Quellmarch.Command;

/// <summary>Gives a battle the controls for this kind of device: mouse controls or touch controls.</summary>
[Order(-10)]
public sealed class PlatformInputSetup : Component
{
    public SceneObject mouse = null!;
    public SceneObject phone = null!;

    protected override void OnCreate()
    {
        InputManagerConfiguration.maxMouseFingerCount = PlatformInputConfiguration.MAX_MOUSE_FINGER_COUNT;
        mouse.SetActive(PlatformInputConfiguration.IS_STANDALONE_VERSION);
        phone.SetActive(!PlatformInputConfiguration.IS_STANDALONE_VERSION);
    }
}
