using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using RailObjectType = Quellmarch.Stages.FollowRailBehaviour.RailObjectType;

namespace Quellmarch.Stages;

/// <summary>The beginning of a rail. Every few seconds, it sends an object along the rail.</summary>
[OffWhenDamaged]
public sealed class RailObjectSpawnerScript : Component
{
    private const float DistanceBetweenPoints = 10, OffsetBetweenLanes = 15;

    public BezierPath pathBezier = null!;

    [Carries(typeof(FollowRailBehaviour))] public Template railObjectTemplate = null!;

    /// <summary>The time between two objects.</summary>
    public Accumulator spawnerCooldown = new() { total = 3 };

    /// <summary>The kind of object to send, unless <see cref="possibleObjects"/> contains several to pick from at random.</summary>
    public RailObjectType objectType;

    public bool randomObjectType;
    public List<RailObjectType> possibleObjects = [];

    private Path path = null!;

    /// <summary>Creates the single lane that all objects use.</summary>
    public static Path CreatePath(BezierPath rail) =>
        new(PathProcessor.GenerateSubpathsFromBezierPath(rail, DistanceBetweenPoints, OffsetBetweenLanes, 0));

    public void SpawnObjectInRail()
    {
        var sent = PoolManager.Spawn(railObjectTemplate);
        if (sent == null) return;
        sent.Transform.Place(Transform.Position);
        var rider = sent.Get<FollowRailBehaviour>()!;
        rider.Init(path, randomObjectType && possibleObjects.Count > 0 ? possibleObjects.DFRandomItem() : objectType);
        rider.EventEndOfPathReached.Add(EventEndOfPathReached);
    }

    public void EventEndOfPathReached(SceneObject arrived)
    {
        arrived.Get<FollowRailBehaviour>()!.EventEndOfPathReached.Remove(EventEndOfPathReached);
        PoolManager.ReturnToPoolOrDestroy(arrived);
    }

    protected override void OnStart() => path = CreatePath(pathBezier);

    protected override void OnLateFrame()
    {
        if (spawnerCooldown.IsDue(Time.Delta)) SpawnObjectInRail();
    }
}
