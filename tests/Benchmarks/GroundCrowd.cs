using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Benchmarks;

/// <summary>1,000 animated figures that walk from target to target among 200 obstacles, one of which keeps moving.</summary>
internal static class GroundCrowd
{
    private const int Walkers = 1000, StepsBetweenMoves = 150;
    private static readonly int warmUp = Figures.Full(900, 0), steps = Figures.Full(600, 10);

    public static void Run()
    {
        GameLoop.Reset();
        var random = new Random(1);
        new SceneObject("Field").Add<GroundArea>().Points.AddRange(GroundBenchmark.Field);
        var gate = Obstacle(random, 0);
        for (var i = 1; i < GroundBenchmark.Obstacles; i++)
            Obstacle(random, i);
        var walk = WalkClip();
        for (var i = 0; i < Walkers; i++)
        {
            var figure = new SceneObject("Walker");
            figure.Add<Sprite>();
            figure.Add<SpriteAnimator>().PlayFromFrame(walk, i % walk.Frames.Length);
            figure.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Entities);
            var walker = figure.Add<Walker>();
            walker.Random = random;
            walker.Slot = i % 6;
            walker.Transform.Position = new Vector3(GroundBenchmark.FreePoint(SceneGround.Current, random), 0);
        }

        var times = new List<double>(steps);
        long allocated = 0;
        for (var step = 0; step < warmUp + steps; step++)
        {
            var groundChanges = step % StepsBetweenMoves == 0;
            if (groundChanges)
                gate.Transform.Position = new Vector3(random.Next(-500, 500), 0, 0);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = ThreadClock.Milliseconds;
            GameLoop.Frame(Time.PhysicsStep);
            if (step < warmUp) continue;
            if (!groundChanges)
                allocated += GC.GetAllocatedBytesForCurrentThread() - before;
            times.Add(ThreadClock.Milliseconds - start);
        }
        times.Sort();
        var median = times[steps / 2];
        Console.WriteLine(FormattableString.Invariant(
            $"{Walkers} animated walkers, {GroundBenchmark.Obstacles} obstacles: median step {median:0.000} ms, {Figures.Judge($"{Walkers} walkers", median, 0.5, " ms")}; worst {times[^1]:0.00} ms; {allocated} bytes in {steps} steady frames"));
        GameLoop.Reset();
    }

    private static Clip WalkClip()
    {
        var area = new PixelRect(0, 0, 8, 8);
        var texture = Texture.FromPixels("Figures", 8, 8, new byte[8 * 8 * 4]);
        var sheet = SpriteCollection.FromSheet("Figures", texture, 8, 8, 1,
            [.. Enumerable.Range(1, 24).Select(i => new SheetEntry($"walk_{i:0000}", area, area, default, false))]);
        return new Clip { Name = "walk", Frames = [.. Enumerable.Range(0, 24).Select(i => new ClipFrame(new SpriteHandle(sheet, i)))] };
    }

    private static GroundObstacle Obstacle(Random random, int number)
    {
        var obstacle = new SceneObject("Obstacle").Add<GroundObstacle>();
        obstacle.Form = number % 2 == 0 ? ObstacleForm.Box : ObstacleForm.Capsule;
        obstacle.Size = new Vector2(random.Next(2, 6), random.Next(1, 3));
        obstacle.Radius = 1 + random.NextSingle();
        obstacle.Transform.Position = new Vector3(random.Next(-1450, 1450), random.Next(-950, 950), 0);
        obstacle.Transform.Angle = random.Next(180);
        return obstacle;
    }

    internal sealed class Walker : Component
    {
        private const float Speed = 3;

        private readonly GroundPath path = new();
        private int next;

        [NotAuthored] public Random Random = null!;
        public int Slot;

        protected override void OnPhysicsStep()
        {
            var ground = SceneGround.Current;
            var position = Transform.Position;
            var place = new Vector2(position.X, position.Y);
            if (next >= path.Count)
                Plan(ground, place, GroundBenchmark.FreePoint(ground, Random));
            else if (Time.Step % 6 == Slot && ground.ShouldRenew(path, place, next))
                Plan(ground, place, path[path.Count - 1]);
            if (next >= path.Count) return;
            var way = (path[next] - place) * new Vector2(1, 1 / GroundScale.Slant);
            var length = way.Length();
            if (length <= Speed)
                place = path[next++];
            else
                place += way * (Speed / length) * new Vector2(1, GroundScale.Slant);
            Transform.Position = new Vector3(place, 0);
        }

        private void Plan(WalkableGround ground, Vector2 place, Vector2 target)
        {
            // A figure that was caught by the moving obstacle steps out of it first.
            ground.Sample(place, 10, AreaMask.Walkable, out place);
            ground.FindPath(place, target, AreaMask.Walkable, path);
            next = 0;
        }
    }
}
