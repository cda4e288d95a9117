using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

public sealed class WalkableGroundTests
{
    private readonly WalkableGround ground = new();
    private readonly GroundPath path = new();

    [Fact]
    public void EveryPlaceIsTheKindOfGroundThatItsShapesMakeIt()
    {
        for (var seed = 0; seed < 60; seed++)
        {
            var random = new Random(seed);
            var ground = TestGround.Random(random, obstacles: 40, grid: seed % 3 == 0, out var shapes);
            for (var i = 0; i < 300; i++)
            {
                var point = new Vector2(random.Next(-1100, 1100), random.Next(-900, 900)) + new Vector2(0.37f, 0.41f);
                if (shapes.Any(x => Outlines.DistanceSquared(x.Outline, point) < 0.25f)) continue;
                var covering = shapes.Where(x => x.Enabled && Outlines.Contains(x.Outline, point)).ToList();
                if (covering.Any(x => x.IsObstacle)) covering.RemoveAll(x => x.Area != AreaMask.Air);
                var expected = covering.Count == 0 ? 0 : covering.Min(x => x.Area);
                foreach (var mask in new[] { AreaMask.Walkable, AreaMask.Air })
                    Assert.True(ground.Contains(point, mask) == (expected == mask), $"seed {seed}, {point}: expected {expected}");
            }
        }
    }

    [Fact]
    public void PathsAreClearAndHardlyLongerThanTheShortest()
    {
        double ways = 0, shortest = 0;
        for (var seed = 0; seed < 30; seed++)
        {
            var random = new Random(seed);
            var ground = TestGround.Random(random, obstacles: 25, grid: false, out var shapes);
            var from = TestGround.FreePoint(ground, random);
            var to = TestGround.FreePoint(ground, random);
            Assert.True(ground.FindPath(from, to, AreaMask.Walkable, path));
            Assert.Equal(from, path[0]);
            for (var i = 1; i < path.Count; i++)
                Assert.False(ground.RayCast(path[i - 1], path[i], AreaMask.Walkable, out var hit), $"seed {seed}: leg {i} of {path.Count} is blocked at {hit}");
            var best = TestGround.ShortestWay(ground, shapes, from, to);
            Assert.Equal(float.IsPositiveInfinity(best), path.IsPartial);
            if (path.IsPartial) continue;
            Assert.Equal(to, path[path.Count - 1]);
            var way = TestGround.WayOnGround(path);
            Assert.InRange(way, best * 0.999f, best * 1.25f + 1);
            ways += way;
            shortest += best;
        }
        Assert.InRange(ways / shortest, 0.999, 1.02);
    }

    [Fact]
    public void PathsThatKeepOffCornersAreStillClear()
    {
        for (var seed = 0; seed < 30; seed++)
        {
            var random = new Random(seed);
            var ground = TestGround.Random(random, obstacles: 25, grid: false, out _);
            ground.FindPath(TestGround.FreePoint(ground, random), TestGround.FreePoint(ground, random), AreaMask.Walkable, path);
            ground.KeepOffCorners(path, random.NextSingle(), 90);
            for (var i = 1; i < path.Count; i++)
                Assert.False(ground.RayCast(path[i - 1], path[i], AreaMask.Walkable, out var hit), $"seed {seed}: leg {i} of {path.Count} is blocked at {hit}");
        }
    }

    [Theory]
    [InlineData(0, 0)] // enough room
    [InlineData(95, 70)]
    [InlineData(-99, -70)]
    public void APlaceKeepsOffBothSidesOfACorridor(float x, float expected)
    {
        ground.AddArea(AreaMask.Walkable).SetPolygon([new(-100, -50), new(100, -50), new(100, 50), new(-100, 50)]);
        ground.ApplyChanges();

        Assert.Equal(expected, ground.KeepOffSides(new(x, 10), 30, AreaMask.Walkable).X, 0.1f);
        Assert.Equal(0, ground.KeepOffSides(new(x, 10), 120, AreaMask.Walkable).X, 0.1f);
    }

    [Fact]
    public void AWallOfTouchingBoxesHasNoSlits()
    {
        Field();
        for (var i = -20; i <= 20; i++)
        {
            // Each is rotated by 30 degrees and begins where the previous one ends, except for rounding.
            var (sin, cos) = MathF.SinCos(MathF.PI / 6);
            ground.AddObstacle().SetBox(new Vector2(i * 30 * cos, i * 30 * sin * 0.75f), Vector2.One, 30);
        }
        ground.ApplyChanges();

        Assert.True(ground.FindPath(new(0, 100), new(0, -100), AreaMask.Walkable, path));
        Assert.True(path.IsPartial);
        var end = path[path.Count - 1];
        Assert.True(end.Y > end.X * 0.433f, $"{end} lies behind the wall");
    }

    [Fact]
    public void OutlinesMayCrossInAnyWay()
    {
        for (var seed = 0; seed < 60; seed++)
        {
            var random = new Random(seed);
            var ground = new WalkableGround();
            ground.AddArea(AreaMask.Walkable).SetPolygon([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)]);
            var span = new[] { 0.5f, 2, 20, 300 }[seed % 4];
            for (var i = 0; i < 100; i++)
            {
                var corners = new Vector2[random.Next(3, 7)];
                for (var j = 0; j < corners.Length; j++)
                    corners[j] = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * span;
                ground.AddObstacle().SetPolygon(corners);
            }
            ground.ApplyChanges();
            Assert.True(ground.FindPath(new(-400, 0), new(400, 0), AreaMask.Walkable, path) && !path.IsPartial, $"seed {seed}");
        }
    }

    [Theory]
    [InlineData(0, 0, 0, true, 0, 0)]          // on the ground
    [InlineData(500.01f, 0, 0, true, 500, 0)] // off the ground by a rounding error
    [InlineData(501, 0, 0, false, 501, 0)]
    [InlineData(560, 0, 1.9f, false, 560, 0)]  // 60 across are 2 units
    [InlineData(560, 0, 2.1f, true, 500, 0)]
    [InlineData(0, 545, 1.9f, false, 0, 545)]  // 45 up as well
    [InlineData(0, 545, 2.1f, true, 0, 500)]
    [InlineData(9000, 9000, float.MaxValue, true, 500, 500)]
    public void TheNearestPointIsSoughtInMeshUnits(float x, float y, float distance, bool isFound, float foundX, float foundY)
    {
        Field();
        Assert.Equal(isFound, ground.Sample(new(x, y), distance, AreaMask.Walkable, out var found));
        AssertNear(new(foundX, foundY), found);
        Assert.Equal(isFound, ground.Contains(found, AreaMask.Walkable));
    }

    [Fact]
    public void AnObstacleBlocksWhileItIsSwitchedOn()
    {
        Field();
        var gate = ground.AddObstacle();
        gate.SetBox(new(0, 0), new(2, 60), 0);
        ground.ApplyChanges();
        Vector2 west = new(-300, 0), east = new(300, 0);

        Assert.True(ground.RayCast(west, east, AreaMask.Walkable, out var hit));
        AssertNear(new(-30, 0), hit);
        Assert.True(ground.FindPath(west, east, AreaMask.Walkable, path));
        Assert.True(path.IsPartial);
        AssertNear(new(-30, 0), path[path.Count - 1]);

        gate.Enabled = false;
        ground.ApplyChanges();
        Assert.False(ground.RayCast(west, east, AreaMask.Walkable, out _));
        Assert.True(ground.ShouldRenew(path, west, 1));
        Assert.True(ground.FindPath(west, east, AreaMask.Walkable, path));
        Assert.Equal([west, east], new[] { path[0], path[1] });

        gate.SetBox(new(0, 300), new(2, 2), 0);
        gate.Enabled = true;
        ground.ApplyChanges();
        Assert.False(ground.ShouldRenew(path, west, 1), "an obstacle beside the path is no reason to plan again");
        Assert.True(ground.ShouldRenew(path, west + new Vector2(0, 20), 1), "a push is");

        gate.SetBox(new(0, 0), new(2, 2), 0);
        ground.ApplyChanges();
        ground.RenewalsPerStep = 1;
        ground.BeginStep();
        Assert.True(ground.ShouldRenew(path, west, 1));
        Assert.False(ground.ShouldRenew(path, west, 1), "only one may in this step");
    }

    [Fact]
    public void FlyersCrossTheAirBetweenIslands()
    {
        ground.AddArea(AreaMask.Air).SetPolygon([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)]);
        ground.AddArea(AreaMask.Walkable).SetPolygon([new(-400, -100), new(-200, -100), new(-200, 100), new(-400, 100)]);
        ground.AddArea(AreaMask.Walkable).SetPolygon([new(200, -100), new(400, -100), new(400, 100), new(200, 100)]);
        ground.ApplyChanges();
        Vector2 west = new(-300, 0), east = new(300, 0);

        Assert.False(ground.RayCast(west, east, AreaMask.Walkable | AreaMask.Air, out _));
        Assert.True(ground.FindPath(west, east, AreaMask.Walkable | AreaMask.Air, path));
        Assert.False(path.IsPartial);
        Assert.True(ground.FindPath(west, east, AreaMask.Walkable, path));
        AssertNear(new(-200, 0), path[path.Count - 1]);
        Assert.False(ground.FindPath(west, new(0, 0), AreaMask.Walkable, path), "an end in the air is off the walkable ground");
        Assert.Equal(0, path.Count);
    }

    private void Field()
    {
        ground.AddArea(AreaMask.Walkable).SetPolygon([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)]);
        ground.ApplyChanges();
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.11f, $"expected {expected}, found {actual}");
}
