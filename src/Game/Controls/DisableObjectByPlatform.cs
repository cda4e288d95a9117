using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>Its object exists only on the other kind of machine.</summary>
public sealed class DisableObjectByPlatform : Component
{
    public Platform setDisableOn;

    public enum Platform { MOBILE, STANDALONE }

    protected override void OnCreate()
    {
        if (setDisableOn == Platform.STANDALONE == PlatformInputConfiguration.IS_STANDALONE_VERSION) Object.SetActive(false);
    }
}
