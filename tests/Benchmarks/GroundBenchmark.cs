using System.Diagnostics;
using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Benchmarks;

/// <summary>How dear the ground is: a crowd of 1,000 walkers among 200 obstacles, and one path beside a bare search.</summary>
public static class GroundBenchmark
{
    private const int Obstacles = 200, Walkers = 1000, Steps = 900, Paths = 2000;

    public static void Run()
    {
        var random = new Random(1);
        var ground = Build(random);
        OnePath(ground, random);
        Rebuilding(ground, random);
        Crowd(ground, random);
    }

    private static WalkableGround Build(Random random)
    {
        var ground = new WalkableGround();
        ground.AddArea(AreaMask.Walkable).SetPolygon([new(-1500, -1000), new(1500, -1000), new(1500, 1000), new(-1500, 1000)]);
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
        var ends = new (Vector2 From, Vector2 To, int Start, int Target)[Paths];
        for (var i = 0; i < Paths; i++)
        {
            Vector2 from = FreePoint(ground, random), to = FreePoint(ground, random);
            ends[i] = (from, to, bare.TriangleAt(from), bare.TriangleAt(to));
        }
        double ours = double.MaxValue, theirs = double.MaxValue;
        for (var round = 0; round < 12; round++)
        {
            var start = Stopwatch.GetTimestamp();
            foreach (var (from, to, _, _) in ends)
                ground.FindPath(from, to, AreaMask.Walkable, path);
            ours = Math.Min(ours, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Paths);
            start = Stopwatch.GetTimestamp();
            foreach (var (_, _, from, to) in ends)
                bare.Find(from, to);
            theirs = Math.Min(theirs, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Paths);
        }
        Console.WriteLine($"one path over {corners.Count / 3} triangles: {ours:0.0} µs; bare A*: {theirs:0.0} µs; ratio {ours / theirs:0.00} (at most 2)");
    }

    private static void Rebuilding(WalkableGround ground, Random random)
    {
        var obstacle = ground.AddObstacle();
        var times = new List<double>();
        for (var i = 0; i < 100; i++)
        {
            obstacle.SetCapsule(new Vector2(random.Next(-1000, 1000), random.Next(-800, 800)), 2);
            var start = Stopwatch.GetTimestamp();
            ground.ApplyChanges();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        ground.Remove(obstacle);
        ground.ApplyChanges();
        times.Sort();
        Console.WriteLine($"rebuilding the ground with {Obstacles} obstacles: median {times[50]:0.00} ms, worst {times[^1]:0.00} ms");
    }

    private static void Crowd(WalkableGround ground, Random random)
    {
        var gate = ground.AddObstacle();
        var walkers = new Walker[Walkers];
        for (var i = 0; i < Walkers; i++)
            walkers[i] = new Walker { Place = FreePoint(ground, random), Slot = i % 6 };
        var times = new List<double>();
        long allocated = 0;
        for (var step = 0; step < Steps; step++)
        {
            if (step == 300)
                allocated = GC.GetAllocatedBytesForCurrentThread();
            if (step % 150 == 149)
            {
                gate.SetBox(new Vector2(random.Next(-500, 500), 0), new Vector2(8, 2), 45);
                ground.ApplyChanges();
            }
            ground.BeginStep();
            var start = Stopwatch.GetTimestamp();
            foreach (var walker in walkers)
                walker.Step(ground, random, step);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        times.RemoveRange(0, 300);
        times.Sort();
        Console.WriteLine($"{Walkers} walkers, {Obstacles} obstacles: median step {times[times.Count / 2]:0.000} ms (at most 0.5), worst {times[^1]:0.000} ms, {allocated} bytes allocated");
    }

    private static Vector2 FreePoint(WalkableGround ground, Random random)
    {
        while (true)
        {
            var point = new Vector2(random.Next(-1490, 1490), random.Next(-990, 990));
            if (ground.Contains(point, AreaMask.Walkable))
                return point;
        }
    }

    private sealed class Walker
    {
        private readonly GroundPath _path = new();
        private int _next;
        public Vector2 Place;
        public int Slot;

        public void Step(WalkableGround ground, Random random, int step)
        {
            const float Speed = 3;
            if (_next >= _path.Count)
            {
                ground.FindPath(Place, FreePoint(ground, random), AreaMask.Walkable, _path);
                _next = 0;
                return;
            }
            if (step % 6 == Slot && ground.ShouldRenew(_path, Place, _next))
            {
                ground.FindPath(Place, _path[_path.Count - 1], AreaMask.Walkable, _path);
                _next = 0;
                return;
            }
            var way = (_path[_next] - Place) * new Vector2(1, 1 / 0.75f);
            var length = way.Length();
            if (length <= Speed)
                Place = _path[_next++];
            else
                Place += way * (Speed / length) * new Vector2(1, 0.75f);
        }
    }
}
