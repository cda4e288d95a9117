using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Keeps a certain number of enemies on the lanes of the world. An enemy that reaches the end of its lane starts over.</summary>
internal sealed class FieldWave : Component
{
    public Template[] kinds = [];
    public int count = 30;

    /// <summary>Seconds from one enemy to the next.</summary>
    public float interval = 0.6f;

    private readonly Accumulator next = new();
    private World world = null!;
    private int sent;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld()!;
        next.total = interval;
    }

    protected override void OnPhysicsStep()
    {
        next.Increase(Time.Delta);
        if (!next.IsFull() || world.GetPlayerUnits(Players.PLAYER_1).Count >= count) return;
        next.Reset();
        Send(kinds[sent % kinds.Length], sent++ % world.GetPathsCount());
    }

    private void Send(Template kind, int pathNumber)
    {
        var path = world.GetPath(pathNumber)!;
        var lane = path.GetSubpath(Rng.Range(0, path.SubpathCount));
        var unit = PoolManager.Spawn(kind)!;
        unit.Transform.Place(new Vector3(lane.GetNode(0), 0));
        unit.Get<HealthBehaviour>()!.SetToMax();
        var follow = unit.Get<FollowPathBehaviour>()!;
        follow.SetNavigator(new SubpathNavigator(lane, pathNumber));
        follow.EventEndOfPathReached.Add(PoolManager.ReturnToPoolOrDestroy);
    }
}
