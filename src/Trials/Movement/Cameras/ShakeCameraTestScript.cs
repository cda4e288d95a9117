/*
 * Shakes the main camera at each release of Mouse0, with the time and magnitude that are set at
 * that moment.
 */
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Shakes the camera itself, whatever else moves it.</summary>
internal sealed class ShakeCameraTestScript : Component
{
    public float time = 1;
    public float magnitude = 35;

    private ShakeCameraParameters shakeParameters;

    protected override void OnStart()
    {
        // The base position is taken once, before any shake from here, so a shake begun during
        // another doesn't start from a shifted one.
        var camera = Picture.MainCamera!.Object;
        (shakeParameters.gameObject, shakeParameters.basePosition) = (camera, camera.Transform.LocalPosition);
        TrialKeys.Of(this).Released(Key.Mouse0, "the view shakes", () =>
        {
            (shakeParameters.time, shakeParameters.magnitude) = (time, magnitude);
            TweenExtensions.shakeLocalXY(shakeParameters);
        });
    }
}
