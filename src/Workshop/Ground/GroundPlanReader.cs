using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Ground;

/// <summary>Reads the look of the ground from a scene's objects, so that the picture always matches the map.</summary>
public static class GroundPlanReader
{
    private const float Joined = 1;

    /// <summary>Null if the scene has no painted ground.</summary>
    public static (string Picture, GroundPlan Plan)? Read(IReadOnlyList<SceneObject> scene)
    {
        var pictures = All<GroundPicture>(scene);
        if (pictures.Count == 0)
            return null;
        var picture = pictures[0];
        var area = picture.area;
        var areas = All<GroundArea>(scene);
        return (picture.picture, new GroundPlan(picture.planet, new Vector2(area.X, area.Y), new Vector2(area.Right, area.Top))
        {
            Walkable = [.. areas.Where(static one => one.Kind == GroundKind.Walkable).Select(static one => Outline(one.Points, one.Transform))],
            Blocked = [.. areas.Where(static one => one.Kind == GroundKind.NotWalkable).Select(static one => Outline(one.Points, one.Transform))],
            Chasms = [.. All<GroundChasm>(scene).Select(static one => Outline(one.points, one.Transform))],
            Lanes = Lanes(All<IRoad>(scene)),
            Marks = [.. All<GroundMark>(scene).Select(static mark => new Mark(mark.kind, Flat(mark.Transform.Position), mark.size))],
            Look = picture.look,
            Seed = picture.seed
        });
    }

    /// <summary>The same ground in other seasons, each with a picture of its own.</summary>
    public static IEnumerable<(string Picture, GroundPlan Plan)> ReadSeasons(IReadOnlyList<SceneObject> scene, GroundPlan plan) =>
        All<SpreadingGround>(scene).Select(ground => (ground.picture, plan with
        {
            Low = new Vector2(ground.area.X, ground.area.Y),
            High = new Vector2(ground.area.Right, ground.area.Top),
            Look = ground.look
        }));

    private static List<T> All<T>(IReadOnlyList<SceneObject> scene) where T : class
    {
        var all = new List<T>();
        foreach (var tree in scene)
            tree.GetAllInChildren(all, includeInactive: true);
        return all;
    }

    private static Vector2[] Outline(List<Vector2> points, Transform place) => [.. points.Select(point => Vector2.Transform(point, place.Matrix))];

    /// <summary>A road that begins where the previous one ends continues it without a seam.</summary>
    private static List<Lane> Lanes(List<IRoad> roads)
    {
        var lanes = new List<(float Width, List<Vector2> Points)>();
        foreach (var road in roads)
        {
            if (road.RoadWidth <= 0)
                continue;
            var points = new List<Vector2>();
            road.CollectRoad(points);
            if (points.Count == 0)
                continue;
            if (lanes.Count > 0 && lanes[^1].Width == road.RoadWidth && Vector2.Distance(lanes[^1].Points[^1], points[0]) < Joined)
                lanes[^1].Points.AddRange(points.Skip(1));
            else
                lanes.Add((road.RoadWidth, points));
        }

        return lanes.ConvertAll(static lane => new Lane(lane.Width, lane.Points));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
