using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Makes the sounds of the battle depend on the camera: unchanged on the screen, quieter and from the side outside it.</summary>
public sealed class CameraAttenuationSystem : Component, CameraRectProvider
{
    public float cameraExtraMultiplier = 2;
    public float minSpatialBlend;
    public float maxSpatialBlend = 1;

    private Camera worldCamera = null!;
    private CameraSpatialBlendAttenuation cameraAttenuation = null!;

    public Rect GetRect() => worldCamera.View;

    protected override void OnAssembled()
    {
        worldCamera = UniqueGameObjects.GetWorldCamera()!;
        cameraAttenuation = new CameraSpatialBlendAttenuation(this, cameraExtraMultiplier)
        {
            MinSpatialBlend = minSpatialBlend,
            MaxSpatialBlend = maxSpatialBlend,
        };
    }

    protected override void OnLateFrame()
    {
        cameraAttenuation.Refresh();
        var seen = GetRect();
        SoundMixer.Listener = seen.Center;
        SoundMixer.Reach = seen.Size / 2;
        var playing = SoundMixer.Playing;
        for (var i = 0; i < playing.Count; i++)
            if (playing[i].Place is { } place) playing[i].SpatialBlend = cameraAttenuation.GetSpatialBlend(place);
    }
}
