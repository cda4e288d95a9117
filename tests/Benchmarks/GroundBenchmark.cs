using System.Diagnostics;
using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Benchmarks;

/// <summary>The cost of the ground: one path compared with a bare search, rebuilding it, and a crowd.</summary>
public static class GroundBenchmark
{
    internal const int Obstacles = 200;
    private static readonly int paths = Figures.Full(2000, 20);

    internal static readonly Vector2[] Field = [new(-1500, -1000), new(1500, -1000), new(1500, 1000), new(-1500, 1000)];

    public static void Run()
    {
        var random = new Random(1);
        var ground = Build(random);
        OnePath(ground, random);
        Rebuilding(ground, random);
        GroundCrowd.Run();
    }

    private static WalkableGround Build(Random random)
    {
        var ground = new WalkableGround();
        ground.AddArea(AreaMask.Walkable).SetPolygon(Field);
        for (var i = 0; i < Obstacles; i++)
        {
            var place = new Vector2(random.Next(-1450, 1450), random.Next(-950, 950));
            if (i % 2 == 0)
                ground.AddObstacle().SetBox(place, new Vector2(random.Next(2, 6), random.Next(1, 3)), random.Next(180));
            else
                ground.AddObstacle().SetCapsule(place, 1 + random.NextSingle());
        }
        ground.ApplyChanges();
        return ground;
    }

    private static void OnePath(WalkableGround ground, Random random)
    {
        var corners = new List<Vector2>();
        ground.CollectTriangles(corners, []);
        var bare = new BarePathSearch(corners);
        var path = new GroundPath();
        var ends = new (Vector2 From, Vector2 To, int Start, int Target)[paths];
        for (var i = 0; i < paths; i++)
        {
            Vector2 from = FreePoint(ground, random), to = FreePoint(ground, random);
            ends[i] = (from, to, bare.TriangleAt(from), bare.TriangleAt(to));
        }
        double ours = double.MaxValue, theirs = double.MaxValue;
        for (var round = 0; round < Figures.Full(12); round++)
        {
            var start = Stopwatch.GetTimestamp();
            foreach (var (from, to, _, _) in ends)
                ground.FindPath(from, to, AreaMask.Walkable, path);
            ours = Math.Min(ours, Stopwatch.GetElapsedTime(start).TotalMicroseconds / paths);
            start = Stopwatch.GetTimestamp();
            foreach (var (_, _, from, to) in ends)
                bare.Find(from, to);
            theirs = Math.Min(theirs, Stopwatch.GetElapsedTime(start).TotalMicroseconds / paths);
        }
        Console.WriteLine(FormattableString.Invariant(
            $"one path over {corners.Count / 3} triangles: {ours:0.0} µs; bare A*: {theirs:0.0} µs; ratio {ours / theirs:0.00}, {Figures.Judge("A path, compared with bare A*", ours / theirs, 2)}"));
    }

    private static void Rebuilding(WalkableGround ground, Random random)
    {
        var obstacle = ground.AddObstacle();
        var times = new List<double>();
        for (var i = 0; i < Figures.Full(100, 2); i++)
        {
            obstacle.SetCapsule(new Vector2(random.Next(-1000, 1000), random.Next(-800, 800)), 2);
            var start = Stopwatch.GetTimestamp();
            ground.ApplyChanges();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        ground.Remove(obstacle);
        ground.ApplyChanges();
        times.Sort();
        Console.WriteLine(FormattableString.Invariant(
            $"building the ground anew with {Obstacles} obstacles: median {times[times.Count / 2]:0.00} ms, worst {times[^1]:0.00} ms"));
    }

    internal static Vector2 FreePoint(WalkableGround ground, Random random)
    {
        while (true)
        {
            var point = new Vector2(random.Next(-1490, 1490), random.Next(-990, 990));
            if (ground.Contains(point, AreaMask.Walkable)) return point;
        }
    }
}
