using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Turns the screen white when the blast arrives or, if there is no projectile, when it is called.</summary>
public sealed class FellwrightBossBlastCameraFlash : Component
{
    public Template cameraFadeTemplate = null!;
    public AlphaTweenConfiguration cameraFadeInTween = new() { fadeTo = 1, fadeTime = 0.1f };
    public AlphaTweenConfiguration cameraFadeOutTween = new() { fadeFrom = 1, fadeTime = 1 };
    public ShakeCameraParameters cameraShakeParameters;

    private ProjectileBaseScript? projectileBase;

    public void Flash()
    {
        cameraShakeParameters.Shake(Vector3.Zero);
        var cover = PoolManager.Spawn(cameraFadeTemplate);
        if (cover == null) return;
        var fade = cover.Get<CameraFadeScript>()!;
        fade.SetColor(Color.White);
        // The projectile may be back in its pool by then.
        var fadeOut = cameraFadeOutTween;
        fade.Fade(cameraFadeInTween, white => white.Fade(fadeOut));
    }

    protected override void OnCreate()
    {
        projectileBase = Get<ProjectileBaseScript>();
        if (projectileBase != null) projectileBase.EventDestinationReached.Add(OnDestinationReached);
    }

    protected override void OnDestroy()
    {
        if (projectileBase != null) projectileBase.EventDestinationReached.Remove(OnDestinationReached);
    }

    private void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target) => Flash();
}
