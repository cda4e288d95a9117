/*
 * Binds three keys to full-screen effects of the world. Two of them go through Flash to the camera
 * flash, while the third uses the separate black fade. The configurations are read at the time of
 * the press, so values changed during play count from the next one.
 */
using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Flashes that cover the whole view.</summary>
internal sealed class CameraFlashTestScript : Component
{
    public CameraFlashConfiguration bossDeathConfiguration, playershipHitConfiguration, blackoutConfiguration;
    public ShakeCameraParameters shakeCameraParameters;

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha2, "a boss dies", () => Flash(bossDeathConfiguration));
        keys.Pressed(Key.Alpha1, "the player's ship is hit", () =>
        {
            Flash(playershipHitConfiguration);
            // Passes the position that this object has when the key is pressed.
            shakeCameraParameters.Shake(Transform.Position);
        });
        keys.Pressed(Key.Alpha3, "the lights go out", () => UniqueGameObjects.GetWorld()!.EffectsController!.GetCameraBlackFade().Flash(blackoutConfiguration));
    }

    private static void Flash(CameraFlashConfiguration flash) => UniqueGameObjects.GetWorld()!.EffectsController!.GetCameraFlash().Flash(flash);
}
