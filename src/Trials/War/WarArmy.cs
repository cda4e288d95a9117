using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Meta;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Keeps a certain number of one player's units on the lanes of the world. Units that reach the end of their lane are sent home.</summary>
internal sealed class WarArmy : Component
{
    private const float MostNearer = 80;

    public string playerName = "";

    /// <summary>Used in this order, again and again.</summary>
    public Template[] kinds = [];
    public int count = 60;

    /// <summary>Seconds from one unit to the next.</summary>
    public float interval = 0.5f;

    /// <summary>From the end of the lanes to their beginning.</summary>
    public bool backwards;

    /// <summary>The share of the lanes that the first units have already covered.</summary>
    public float advance = 0.3f;

    private readonly Accumulator next = new();
    private readonly List<(Subpath Lane, int Path)> lanes = [];
    private readonly Action<SceneObject> onEndReached;
    private World world = null!;
    private int sent;

    public WarArmy() => onEndReached = SendHome;

    protected override void OnStart()
    {
        GameQuality.GameDifficulty = GameDifficulty.Normal; // so that the war doesn't depend on the player's difficulty
        world = UniqueGameObjects.GetWorld()!;
        next.total = interval;
        for (var number = 0; number < world.GetPathsCount(); number++)
            for (var i = 0; i < world.GetPath(number)!.SubpathCount; i++) lanes.Add((GetLane(world.GetPath(number)!.GetSubpath(i)), number));
        while (sent < count) Send(Rng.Range(0, advance));
    }

    protected override void OnPhysicsStep()
    {
        next.Increase(Time.Delta);
        if (!next.IsFull() || CountUnits() >= count) return;
        next.Reset();
        Send(0);
    }

    private Subpath GetLane(Subpath lane) => backwards ? new Subpath([.. lane.Points.AsEnumerable().Reverse()]) : lane;

    private int CountUnits()
    {
        var units = 0;
        foreach (var unit in world.GetPlayerUnits(playerName))
            if (unit.targetType == TargetType.Unit && unit.IsAlive()) units++;
        return units;
    }

    private void Send(float part)
    {
        var unit = PoolManager.Spawn(kinds[sent++ % kinds.Length]);
        if (unit == null) return;
        var (lane, path) = lanes[Rng.Range(0, lanes.Count)];
        unit.Transform.Place(new Vector3(lane.GetNode((int)(part * (lane.Points.Count - 1))), 0));
        var follow = GetFollowPath(unit);
        follow.SetNavigator(new SubpathNavigator(lane, path));
        follow.EventEndOfPathReached.Add(onEndReached);
    }

    /// <summary>After the war, units can stay anywhere.</summary>
    private void SendHome(SceneObject unit)
    {
        if (Enabled) PoolManager.ReturnToPoolOrDestroy(unit);
    }

    /// <summary>
    /// Soldiers normally wait for orders and stay with their squads. Here they follow the lanes, and some go closer to the enemy than
    /// others.
    /// </summary>
    private static FollowPathBehaviour GetFollowPath(SceneObject unit)
    {
        var follow = unit.Get<FollowPathBehaviour>();
        if (follow != null) return follow;
        follow = unit.Add<FollowPathBehaviour>();
        if (unit.Get<RangeAttack>()!.Range.maxRange > 2 * MostNearer) unit.Add<RandomRangeScript>().maxRandom = MostNearer;
        unit.Get<ActionsBehaviour>()!.ReloadActions();
        return follow;
    }
}
