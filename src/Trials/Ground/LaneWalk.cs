using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>
/// Walks all lanes of a scene, like a pack that fills them. Finds paths from which units would climb over rocks, and places where the pack
/// would have to queue although there is room beside it.
/// </summary>
public sealed class LaneWalk
{
    private const float Reach = 10; // mesh units, as for the units themselves
    private const float Doorway = 40, ShortQueue = 40; // game units

    private readonly WalkableGround ground = new();
    private readonly Rect picture;
    private readonly List<PathProcessorBehaviour> processors = [];

    /// <summary>Only the ground counts: bridges, barriers and buildings come and go.</summary>
    public LaneWalk(IReadOnlyList<SceneObject> scene, Rect picture)
    {
        this.picture = picture;
        var areas = new List<GroundArea>();
        foreach (var tree in scene)
        {
            tree.GetAllInChildren(areas, includeInactive: true);
            tree.GetAllInChildren(processors, includeInactive: true);
        }
        foreach (var area in areas)
            ground.AddArea((int)area.Kind).SetPolygon([.. area.Points.Select(point => Vector2.Transform(point, area.Transform.Matrix))]);
        ground.ApplyChanges();
    }

    public IEnumerable<string> FindFaults()
    {
        foreach (var processor in processors)
        {
            var paths = processor.GeneratePaths();
            for (var i = 0; i < paths.Count; i++)
            {
                var lanes = Enumerable.Range(0, paths[i].SubpathCount).Select(lane => paths[i].GetSubpath(lane).Points).ToList();
                if (lanes.Exists(lane => Climbs(lane[0]))) yield return $"units at the start of path {i} climb over rocks";
                if (FindQueue(lanes) is { } place) yield return $"packs on path {i} queue at {place.X:0}, {place.Y:0} beside free ground";
            }
        }
    }

    /// <summary>Whether the straight way from there to the nearest ground can be seen.</summary>
    private bool Climbs(Vector2 place)
    {
        if (!picture.Contains(place) || ground.Contains(place, AreaMask.Walkable)) return false;
        return !ground.Sample(place, Reach, AreaMask.Walkable, out var near) || Vector2.Distance(place, near) > Doorway;
    }

    private Vector2? FindQueue(List<List<Vector2>> lanes)
    {
        var (middle, length) = (lanes[0], 0f);
        for (var i = 1; i < middle.Count && lanes.Count > 1; i++)
        {
            length = Queues(lanes, i) ? length + Vector2.Distance(middle[i - 1], middle[i]) : 0;
            if (length > ShortQueue) return middle[i];
        }
        return null;
    }

    /// <summary>Whether the pack uses less than half of the room that it would have at this node.</summary>
    private bool Queues(List<List<Vector2>> lanes, int node)
    {
        // The last two lanes are the outermost ones.
        Vector2 left = lanes[^2][node], right = lanes[^1][node];
        var (used, planned, centre) = (Vector2.Distance(Walked(left), Walked(right)), right - left, Walked(lanes[0][node]));
        ground.RayCast(centre, centre + planned, AreaMask.Walkable, out var farRight);
        ground.RayCast(centre, centre - planned, AreaMask.Walkable, out var farLeft);
        return 2 * used < MathF.Min(Vector2.Distance(farLeft, farRight), planned.Length());
    }

    /// <summary>Where a unit walks that is sent to this node.</summary>
    private Vector2 Walked(Vector2 node) => ground.Sample(node, Reach, AreaMask.Walkable, out var near) ? near : node;
}
