using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>A control point: energy for whoever takes it.</summary>
public class CheckpointScript : ControlPoint
{
    [NotAuthored] public CapturableScript? capturableScript;

    private CheckpointsCache? checkpointsCache;

    protected override void OnCreate()
    {
        capturableScript = Get<CapturableScript>();
        var world = UniqueGameObjects.GetWorld();
        if (world != null) checkpointsCache = world.GetInChildren<CheckpointsCache>();
    }

    protected override void OnEnable()
    {
        if (checkpointsCache != null) checkpointsCache.Add(this);
    }

    protected override void OnDisable()
    {
        if (checkpointsCache != null) checkpointsCache.Remove(this);
    }
}
