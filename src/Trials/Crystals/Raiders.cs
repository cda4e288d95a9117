using Quellmarch.Battlefield;
using Quellmarch.Structures;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Sends a group from here now and then to capture the nearest control point that doesn't belong to its player. A group that has captured
/// one goes on to the next together with the new group.
/// </summary>
internal sealed class Raiders : Component
{
    private const float Spread = 40;

    public string playerName = Players.PLAYER_1;
    public Template[] kinds = [];

    /// <summary>Seconds from one group to the next.</summary>
    public float interval = 40;

    /// <summary>No groups are sent while there are this many units on the field.</summary>
    public int mostUnits = 40;

    /// <summary>After this many groups they become twice as strong, then three times, and so on.</summary>
    public int groupsToGrow = 4;

    private readonly Accumulator next = new();
    private World world = null!;
    private int groups;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld()!;
        next.total = interval;
        Send();
    }

    protected override void OnPhysicsStep()
    {
        if (!next.IsDue(Time.Delta)) return;
        GoOn();
        if (CountUnits() < mostUnits) Send();
    }

    private int CountUnits()
    {
        var units = 0;
        foreach (var unit in world.GetPlayerUnits(playerName))
            if (unit.targetType == TargetType.Unit) units++;
        return units;
    }

    private void GoOn()
    {
        var target = FindPoint();
        if (target == null) return;
        foreach (var unit in world.GetPlayerUnits(playerName))
        {
            var raid = unit.Get<CaptureCheckpointAIActionBehaviour>();
            if (raid == null || raid.checkpoint == null || raid.checkpoint.currentPlayer != playerName) continue;
            raid.checkpoint = target;
            if (raid.patrolZoneAIBehaviour != null) raid.patrolZoneAIBehaviour.Reset(); // it no longer guards the old control point
        }
    }

    private void Send()
    {
        var target = FindPoint();
        if (target == null) return;
        var times = 1 + groups++ / groupsToGrow;
        for (var i = 0; i < times * kinds.Length; i++)
        {
            var unit = PoolManager.Spawn(kinds[i % kinds.Length]);
            if (unit == null) return;
            unit.Transform.Place((Transform.Position.ToVector2() + Rng.InUnitCircle() * Spread).ToVector3());
            unit.AddComponentIfNotExist<CaptureCheckpointAIActionBehaviour>(_ => unit.Get<ActionsBehaviour>()!.ReloadActions()).checkpoint = target;
        }
    }

    private CheckpointScript? FindPoint()
    {
        var points = new List<CheckpointScript>();
        SceneObject.FindAll(points);
        return points.Where(point => point.currentPlayer != playerName)
            .MinBy(point => Vector2.DistanceSquared(point.Transform.Position.ToVector2(), Transform.Position.ToVector2()));
    }
}
