using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>Beams its object away as soon as it has been captured.</summary>
[Requires(typeof(CapturableScript))]
public sealed class TeleportOnCaptureScript : Component, TeleportEffectTeleportable
{
    private CapturableScript capturable = null!;

    public SceneObject GetTeleportObject() => Object;

    protected override void OnCreate() => capturable = Get<CapturableScript>()!;

    protected override void OnEnable()
    {
        capturable.ReleaseCapture();
        capturable.EventOnCaptured.Add(OnCaptured);
    }

    protected override void OnDisable() => capturable.EventOnCaptured.Remove(OnCaptured);

    private void OnCaptured(CapturableScript captured)
    {
        captured.EventOnCaptured.Remove(OnCaptured);
        var beam = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleport();
        beam.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        beam.EventTeleportEffectCompleted.Add(TeleportEffectScript.ReleaseTarget);
        beam.TeleportOut(Object, 0);
    }
}
