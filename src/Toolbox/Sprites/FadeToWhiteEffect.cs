using Quellmarch.Controls;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Each time it is enabled, the screen turns white and shakes, and then clears again.</summary>
public sealed class FadeToWhiteEffect : Component
{
    public Template cameraFadeTemplate = null!;
    public AlphaTweenConfiguration cameraFadeInTween = new();
    public AlphaTweenConfiguration cameraFadeOutTween = new();
    public ShakeCameraParameters cameraShakeParameters;

    protected override void OnEnable()
    {
        cameraShakeParameters.Shake(Vector3.Zero);
        var o = PoolManager.Spawn(cameraFadeTemplate);
        if (o == null) return;
        var fade = o.Get<CameraFadeScript>()!;
        fade.SetColor(Color.White);
        fade.Fade(cameraFadeInTween, shown => shown.Fade(cameraFadeOutTween));
    }
}
