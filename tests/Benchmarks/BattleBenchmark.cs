using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Units;

namespace Quellmarch.Benchmarks;

/// <summary>Two armies of a thousand units that wander around. Each unit looks for a target twice a second.</summary>
internal static class BattleBenchmark
{
    private const int Units = 2000;
    private static readonly int measuredFrames = Figures.Full(300, 10);

    public static void Run()
    {
        GameLoop.Reset();
        var world = new SceneObject("World");
        world.Add<Extent>();
        world.Add<World>();
        new SceneObject("ground").Add<GroundArea>().Points = [new(-1500, -1000), new(1500, -1000), new(1500, 1000), new(-1500, 1000)];
        foreach (var player in (string[])[Players.PLAYER_0, Players.PLAYER_1])
        {
            var template = Template.Build(player, o =>
            {
                o.Add<QuadTreeBehaviour>();
                o.Add<TargetableBehaviour>().playerName = player;
                var health = o.Add<HealthBehaviour>();
                health.initHealth = health.currentHealth = 100;
                o.Add<MovementBehaviour>().speed = 2;
                o.Add<NavMovementBehaviour>();
                o.Add<Wanderer>();
                o.Add<IdleBehaviour>();
                o.Add<ActionsBehaviour>();
            });
            for (var i = 0; i < Units / 2; i++) template.Instantiate().Transform.Place(new Vector3(Wanderer.RandomPlace(), 0));
        }
        GameLoop.Run(8 * measuredFrames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = ThreadClock.Milliseconds;
        GameLoop.Run(measuredFrames);
        var frame = (ThreadClock.Milliseconds - start) / measuredFrames;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"Battle of {Units} units: {frame:F2} ms a frame, {bytes / measuredFrames} bytes a frame, {Wanderer.Found} targets found");
    }
}

public sealed class Extent : Component, WorldBoundsProvider
{
    public Bounds GetWorldBounds() => new(Vector3.Zero, new Vector3(3000, 2000, 0));
}

/// <summary>Goes from place to place and looks out for enemies.</summary>
public sealed class Wanderer : ActionBehaviour
{
    private readonly ClosestTargetSearcher searcher = new();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly Foundation.Range range = new(0, 150);
    private readonly Foundation.Accumulator findTarget = new() { total = 0.5f };
    private NavMovementBehaviour? movement;

    public static int Found;

    public static Vector2 RandomPlace() => new(Rng.Range(-1400f, 1400f), Rng.Range(-900f, 900f));

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override bool Run()
    {
        findTarget.Increase(Time.Delta);
        if (findTarget.IsFull())
        {
            findTarget.Reset();
            if (searcher.FindTarget(searcherParams, range, searcherParams.source!.GetPosition()) != null) Found++;
        }
        return movement!.Move() || movement.SetDestination(RandomPlace());
    }

    protected override void OnCreate()
    {
        searcher.Init();
        movement = Get<NavMovementBehaviour>();
        searcherParams.source = Get<TargetableBehaviour>();
        findTarget.current = Rng.Range(0f, 0.5f);
    }
}
