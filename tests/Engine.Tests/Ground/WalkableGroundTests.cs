using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

public class WalkableGroundTests
{
    private readonly WalkableGround _ground = new();
    private readonly GroundPath _path = new();

    [Fact]
    public void EveryPlaceIsTheKindOfGroundThatItsShapesMakeIt()
    {
        for (var seed = 0; seed < 150; seed++)
        {
            var random = new Random(seed);
            var ground = TestGround.Random(random, obstacles: 40, grid: seed % 3 == 0, out var shapes);
            for (var i = 0; i < 300; i++)
            {
                var point = new Vector2(random.Next(-1100, 1100), random.Next(-900, 900)) + new Vector2(0.37f, 0.41f);
                if (shapes.Any(x => Outlines.DistanceSquared(x.Outline, point) < 0.25f))
                    continue;
                var covering = shapes.Where(x => x.Enabled && Outlines.Contains(x.Outline, point)).ToList();
                var expected = covering.Count == 0 || covering.Any(x => x.IsObstacle) ? 0 : covering.Min(x => x.Area);
                foreach (var mask in new[] { AreaMask.Walkable, AreaMask.Air })
                    Assert.True(ground.Contains(point, mask) == (expected == mask), $"seed {seed}, {point}: expected {expected}");
            }
        }
    }

    [Fact]
    public void PathsAreClearAndHardlyLongerThanTheShortest()
    {
        double ways = 0, shortest = 0;
        for (var seed = 0; seed < 60; seed++)
        {
            var random = new Random(seed);
            var ground = TestGround.Random(random, obstacles: 25, grid: false, out var shapes);
            var from = TestGround.FreePoint(ground, random);
            var to = TestGround.FreePoint(ground, random);
            Assert.True(ground.FindPath(from, to, AreaMask.Walkable, _path));
            Assert.Equal(from, _path[0]);
            for (var i = 1; i < _path.Count; i++)
                Assert.False(ground.RayCast(_path[i - 1], _path[i], AreaMask.Walkable, out var hit), $"seed {seed}: leg {i} of {_path.Count} is blocked at {hit}");
            var best = TestGround.ShortestWay(ground, shapes, from, to);
            Assert.Equal(float.IsPositiveInfinity(best), _path.IsPartial);
            if (_path.IsPartial)
                continue;
            Assert.Equal(to, _path[_path.Count - 1]);
            var way = TestGround.WayOnGround(_path);
            Assert.InRange(way, best * 0.999f, best * 1.25f + 1);
            ways += way;
            shortest += best;
        }
        Assert.InRange(ways / shortest, 0.999, 1.02);
    }
}
