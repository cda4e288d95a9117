using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>One of the mines. Its actions define what it can do.</summary>
public sealed class PowerReplicantMinesUnitScript : Component, Poolable, IConfigurationReceiver
{
    /// <summary>If content doesn't set it, the one on this object or on a child is used.</summary>
    public FixedUnitVisionScript? fixedUnitVisionScript;

    [NameOf("sound")] public string duplicateSoundName = "";

    private PowerReplicantMinesUnitDuplicateActionBehaviour duplicateActionBehaviour = null!;
    private AudioHandlerSoundGroup duplicateSound = null!;
    private PowerReplicantMinesController? controller;

    public void Configure(PowerReplicantMinesController controller)
    {
        this.controller = controller;
        duplicateActionBehaviour.Configure(controller);
    }

    /// <summary>Clones itself toward a place as soon as it can.</summary>
    public void Duplicate(Vector2 position)
    {
        duplicateActionBehaviour.Duplicate(position);
        duplicateSound.Play(Transform);
    }

    public void OnPooled() => LeaveController();

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("vision", null) is { } vision && fixedUnitVisionScript != null)
            fixedUnitVisionScript.visionRange = vision.GetFloat("range");
    }

    protected override void OnCreate()
    {
        duplicateActionBehaviour = Get<PowerReplicantMinesUnitDuplicateActionBehaviour>()!;
        if (fixedUnitVisionScript == null) fixedUnitVisionScript = GetInChildren<FixedUnitVisionScript>();
        duplicateSound = new AudioHandlerSoundGroup(duplicateSoundName);
    }

    protected override void OnDestroy() => LeaveController();

    private void LeaveController()
    {
        var left = controller;
        controller = null;
        if (left != null) left.OnMineDestroyed(this);
    }
}
