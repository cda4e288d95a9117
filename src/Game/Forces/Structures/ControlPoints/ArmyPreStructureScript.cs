using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>A light scans the crystals, with a beeping sound.</summary>
public sealed class ArmyPreStructureScript : CheckpointPreStructureScript
{
    public Template? scanTemplate;

    [NameOf("sound")] public string startloopingScanSoundName = "ArmyCheckpointStartCapturingSound";

    /// <summary>Seconds between two beeps.</summary>
    public float captureSoundDelay = 0.5f;

    private readonly AudioHandlerSoundGroup startLoopingScanSound = new();
    private SceneObject? scan;
    private int beeps;

    public override void StartCapture()
    {
        if (scan != null || scanTemplate == null) return;
        scan = PoolManager.Spawn(scanTemplate);
        if (scan == null) return;
        scan.Transform.Place(Transform.Position);
        beeps = Work.Start(this, Beep());
    }

    public override void StopCapture()
    {
        Work.Cancel(beeps);
        if (scan != null) PoolManager.ReturnToPoolOrDestroy(scan);
        scan = null;
    }

    protected override void OnCreate() => startLoopingScanSound.SetSoundName(startloopingScanSoundName);

    private IEnumerator<Wait> Beep()
    {
        while (true)
        {
            startLoopingScanSound.Play(Transform);
            yield return Wait.Seconds(captureSoundDelay);
        }
    }
}
