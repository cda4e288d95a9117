using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Keeps so many units of one player on the lanes of the world. Who comes to the end of his lane is sent home.</summary>
internal sealed class WarArmy : Component
{
    private const float MostNearer = 80;

    public string playerName = "";

    /// <summary>They come in this order, over and over.</summary>
    public Template[] kinds = [];
    public int count = 60;

    /// <summary>Seconds from one to the next.</summary>
    public float interval = 0.5f;

    /// <summary>From the end of the lanes to their beginning.</summary>
    public bool backwards;

    /// <summary>How much of the lanes the first ones have behind them already.</summary>
    public float advance = 0.3f;

    private readonly Accumulator next = new();
    private readonly List<(Subpath Lane, int Path)> lanes = [];
    private readonly Action<SceneObject> onEndReached;
    private World world = null!; // from the start on
    private int sent;

    public WarArmy() => onEndReached = SendHome;

    protected override void OnStart()
    {
        GameQuality.GameDifficulty = GameDifficulty.Normal; // the same war for everybody, whatever he plays at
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

    /// <summary>Who lives again after the war may stand where he likes.</summary>
    private void SendHome(SceneObject unit)
    {
        if (Enabled) PoolManager.ReturnToPoolOrDestroy(unit);
    }

    /// <summary>Soldiers wait for orders and keep to their squads; here they find their way, and some go nearer than others.</summary>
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
