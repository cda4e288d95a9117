using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds out which places can be reached in a stage while some of its barriers are there.</summary>
internal sealed class StageWays
{
    private readonly ContentReview review;
    private readonly WalkableGround ground = new();
    private readonly GroundPath way = new();
    private readonly string start;
    private readonly List<(SceneObject Barrier, GroundShape Wall)> walls = [];

    public StageWays(ContentReview review, string start, params IEnumerable<SceneObject?> barriers)
    {
        (this.review, this.start) = (review, start);
        foreach (var area in new StageParts(review.Trees).All<GroundArea>())
            ground.AddArea((int)area.Kind).SetPolygon([.. area.Points.Select(point => Vector2.Transform(point, area.Transform.Matrix))]);
        foreach (var barrier in barriers)
        {
            if (barrier == null) continue; // a different rule reports this
            var obstacles = new List<NavMeshObstacle2dQuad>();
            barrier.GetAllInChildren(obstacles, includeInactive: true);
            if (obstacles.Count == 0) review.Report($"nothing on \"{barrier.Name}\" itself keeps anybody out");
            foreach (var obstacle in obstacles)
            {
                var wall = ground.AddObstacle();
                wall.SetBox(obstacle.Transform.Position.ToVector2(), obstacle.size, obstacle.Transform.Angle);
                walls.Add((barrier, wall));
            }
        }
        ground.ApplyChanges();
    }

    public void Open(SceneObject? barrier)
    {
        foreach (var (standing, wall) in walls)
            if (standing == barrier) wall.Enabled = false;
        ground.ApplyChanges();
    }

    /// <summary>Reports places that can't be reached at this point.</summary>
    public void MustReach(params IEnumerable<string> places)
    {
        foreach (var place in places)
            if (IsReached(place) == false) review.Report($"nobody can get to \"{place}\"");
    }

    /// <summary>Reports places that can be reached too early.</summary>
    public void MustNotReach(SceneObject? barrier, params IEnumerable<string> places)
    {
        if (barrier == null) return;
        foreach (var place in places)
            if (IsReached(place) == true) review.Report($"one can get to \"{place}\" while \"{barrier.Name}\" stands");
    }

    /// <summary>Null if one of the two places doesn't exist, which a different rule reports.</summary>
    private bool? IsReached(string place) =>
        Find(start) is { } from && Find(place) is { } to ? ground.FindPath(from, to, AreaMask.Walkable, way) && !way.IsPartial : null;

    private Vector2? Find(string name) => review.Trees.Select(tree => tree.Name == name ? tree : tree.Child(name))
        .FirstOrDefault(static found => found != null)?.Transform.Position.ToVector2();
}
