using Quellmarch.Controls;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Starts its scene anew with the controls of a phone, or with the mouse's again. Other scenes don't notice.</summary>
[Order(-50)]
internal sealed class PhoneTrial : Component
{
    private static bool usesPhone;

    /// <summary>To be started again.</summary>
    public string scene = "";

    public void Switch()
    {
        usesPhone = !usesPhone;
        Scenes.Load(scene);
    }

    protected override void OnCreate() => Apply(usesPhone);

    protected override void OnDestroy() => Apply(false);

    private static void Apply(bool phone)
    {
        PlatformInputConfiguration.IS_STANDALONE_VERSION = !phone;
        PlatformInputConfiguration.MAX_MOUSE_FINGER_COUNT = phone ? 1 : 3;
        PlatformInputConfiguration.MOVEMENT_FINGER_ID = phone ? 0 : 1;
        PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID = phone ? 0 : 2;
    }
}
