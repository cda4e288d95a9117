using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>Removes its object on the other kind of device.</summary>
public sealed class DisableObjectByPlatform : Component
{
    public Platform setDisableOn;

    public enum Platform { MOBILE, STANDALONE }

    protected override void OnCreate()
    {
        if (setDisableOn == Platform.STANDALONE == PlatformInputConfiguration.IS_STANDALONE_VERSION) Object.SetActive(false);
    }
}
