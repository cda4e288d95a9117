using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Makes the battle quieter the farther the world camera zooms out.</summary>
[Requires(typeof(Camera))]
public sealed class CameraZoomAttenuation : Component
{
    public float minZoomFactor = 0.7f;
    public float maxZoomFactor = 1;

    // In dB.
    public float minAttenuation;
    public float maxAttenuation = 30;

    public AudioMixer? mixer;
    public string[] attenuationParameters = [];

    private readonly FloatMonitor zoomMonitor = new(-1); // no zoom, so that the first one counts as a change
    private Camera camera = null!;
    private float attenuation;

    protected override void OnCreate() => camera = Get<Camera>()!;

    protected override void OnLateFrame()
    {
        if (mixer == null) return;
        var zoom = Math.Clamp(camera.Zoom, minZoomFactor, maxZoomFactor) - minZoomFactor;
        zoomMonitor.Update(zoom);
        if (!zoomMonitor.WasChanged()) return;
        attenuation = float.Lerp(maxAttenuation, minAttenuation, zoom / (maxZoomFactor - minZoomFactor));
        Write();
    }

    /// <summary>Restores the normal volume for the next scene.</summary>
    protected override void OnDestroy()
    {
        attenuation = 0;
        if (mixer != null) Write();
    }

    private void Write()
    {
        foreach (var parameter in attenuationParameters) mixer!.SetFloat(parameter, attenuation);
    }
}
