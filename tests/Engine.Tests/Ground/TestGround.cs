using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

/// <summary>Random grounds, and slow but reliable answers to compare with.</summary>
internal static class TestGround
{
    /// <summary>A walkable field in the air, with obstacles that overlap at random or, on a grid, touch each other exactly.</summary>
    public static WalkableGround Random(Random random, int obstacles, bool grid, out List<GroundShape> shapes)
    {
        var ground = new WalkableGround();
        shapes = [ground.AddArea(AreaMask.Walkable), ground.AddArea(AreaMask.Walkable), ground.AddArea(AreaMask.Air)];
        shapes[0].SetPolygon([new(-800, -600), new(100, -650), new(100, 600), new(-800, 600)]);
        shapes[1].SetPolygon([new(100, -600), new(800, -600), new(400, 0), new(800, 600), new(100, 600)]);
        shapes[2].SetPolygon([new(-1000, -800), new(1000, -800), new(1000, 800), new(-1000, 800)]);
        for (var i = 0; i < obstacles; i++)
        {
            var obstacle = ground.AddObstacle();
            var place = grid
                ? new Vector2(random.Next(-10, 10) * 60, random.Next(-8, 8) * 45)
                : new Vector2(random.Next(-800, 800), random.Next(-600, 600));
            if (grid)
                obstacle.SetBox(place, new Vector2(random.Next(1, 3) * 2, 2), random.Next(0, 4) * 90);
            else if (i % 2 == 0)
                obstacle.SetBox(place, new Vector2(random.Next(1, 12), random.Next(1, 4)), random.Next(0, 180));
            else
                obstacle.SetCapsule(place, random.Next(1, 4));
            obstacle.Enabled = i % 10 != 9;
            shapes.Add(obstacle);
        }
        ground.ApplyChanges();
        return ground;
    }

    public static Vector2 FreePoint(WalkableGround ground, Random random)
    {
        while (true)
        {
            var point = new Vector2(random.Next(-800, 800), random.Next(-600, 600));
            if (ground.Contains(point, AreaMask.Walkable)) return point;
        }
    }

    public static float WayOnGround(GroundPath path)
    {
        var sum = 0f;
        for (var i = 1; i < path.Count; i++)
            sum += Way(path[i - 1], path[i]);
        return sum;
    }

    /// <summary>Tries the straight lines between all corners of all shapes. Infinite when there is no way.</summary>
    public static float ShortestWay(WalkableGround ground, List<GroundShape> shapes, Vector2 from, Vector2 to)
    {
        var places = new List<Vector2> { from, to };
        var corners = new List<Vector2>();
        ground.CollectTriangles(corners, []);
        places.AddRange(corners.Distinct());
        var ways = Enumerable.Repeat(float.PositiveInfinity, places.Count).ToArray();
        var settled = new bool[places.Count];
        ways[0] = 0;
        while (true)
        {
            var at = -1;
            for (var i = 0; i < places.Count; i++)
            {
                if (!settled[i] && !float.IsPositiveInfinity(ways[i]) && (at < 0 || ways[i] < ways[at]))
                    at = i;
            }
            if (at < 0 || at == 1) return ways[1];
            settled[at] = true;
            for (var i = 0; i < places.Count; i++)
            {
                var way = ways[at] + Way(places[at], places[i]);
                if (!settled[i] && way < ways[i] && !ground.RayCast(places[at], places[i], AreaMask.Walkable, out _))
                    ways[i] = way;
            }
        }
    }

    private static float Way(Vector2 a, Vector2 b) => ((a - b) * new Vector2(1, 1 / 0.75f)).Length();
}
