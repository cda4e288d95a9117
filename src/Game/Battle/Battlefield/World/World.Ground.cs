using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

// The size of the world, and where units can stand.
public sealed partial class World
{
    /// <summary>Units outside the background picture still have to be found.</summary>
    private const float QuadTreeMargin = 150;

    /// <summary>Flying units arrive from outside the picture.</summary>
    private const float SkyMargin = 300;

    /// <summary>In mesh units.</summary>
    private const float ValidPositionTolerance = 0.05f;

    /// <summary>
    /// The ground ends at a chasm. The player's squads keep a foot's width from it. Elsewhere they go exactly where they are sent and close around
    /// corners, because they may be hiding, or passing a trap.
    /// </summary>
    public bool hasChasm;

    /// <summary>They add and remove themselves.</summary>
    [NotAuthored] public readonly List<LeapBarrier> leapBarriers = [];

    /// <summary>Only contains those that are closed at the moment.</summary>
    [NotAuthored] public readonly List<ClosedGate> closedGates = [];

    /// <summary>While it is true, soldiers and enemies wait wherever they are, and spawners send nobody. Then all continue on their way.</summary>
    [NotAuthored] public bool isTruce;

    public QuadTree<TargetableBehaviour> GetQuadTree(string playerName)
    {
        if (quadTrees.TryGetValue(playerName, out var tree)) return tree;
        var bounds = GetWorldBounds();
        bounds.Size += new Vector3(2 * QuadTreeMargin, 2 * QuadTreeMargin, 0);
        tree = new QuadTree<TargetableBehaviour>(TargetableBehaviour.TargetableToSearchBounds, bounds) { MINSPLITSIZE = quadTreeMinSplitSize };
        return quadTrees[playerName] = tree;
    }

    public Bounds GetWorldBounds() => FindWorldBounds() ?? throw new InvalidOperationException(
        $"{Object.Path} has no bounds: it needs a {nameof(WorldBoundsProvider)} or a child \"{levelBackgroundName}\" with a picture.");

    /// <summary>The point where a line from a position inside the world leaves it, or the destination if it doesn't.</summary>
    public Vector2 TruncateMovementDestinationInWorld(Vector2 origin, Vector2 destination)
    {
        var bounds = GetWorldBounds();
        if (!bounds.Contains(new Vector3(origin, bounds.Center.Z))) return destination;
        var way = destination - origin;
        var part = Math.Min(PartInside(origin.X, way.X, bounds.Min.X, bounds.Max.X), PartInside(origin.Y, way.Y, bounds.Min.Y, bounds.Max.Y));
        return part < 1 ? origin + way * part : destination;
    }

    /// <summary>True for a place where units that stay are hit, such as a trap.</summary>
    public bool IsDangerous(Vector2 place)
    {
        foreach (var barrier in leapBarriers)
            if (barrier.Endangers(place)) return true;
        return false;
    }

    public bool IsValidPosition(Vector2 position) =>
        NavMesh2dUtils.TryAdjustPositionToWorld(position, ValidPositionTolerance, out _, NavMeshAreaMasks.Walkable);

    /// <summary>
    /// Finds the first walkable position on a circle. If there is none, returns false and the center. The list is only used
    /// temporarily and contains the circle's points afterward.
    /// </summary>
    public bool FindValidPositionInCircle(Vector2 centre, float radius, int points, List<Vector2> ring, out Vector2 position, float angleOffset = 0)
    {
        ring.Clear();
        Utils.GetPointsInCircle(radius, points, ring, angleOffset);
        foreach (var place in ring)
        {
            position = centre + place;
            if (IsValidPosition(position)) return true;
        }
        position = centre;
        return false;
    }

    /// <summary>Finds the nearest walkable position within a distance in game units. If there is none, the result is the position itself.</summary>
    public bool ValidatePosition(Vector2 position, float maxDistance, out Vector2 validPosition) =>
        NavMesh2dUtils.TryAdjustPositionToWorld(position, NavMesh2dUtils.ConvertDistanceTo3d(maxDistance), out validPosition, NavMeshAreaMasks.Walkable);

    public void GenerateRandomValidPoints(Vector2 position, Interval rangeInterval, int count, List<Vector2> results) =>
        GenerateRandomValidPoints(position, rangeInterval, count, results, samplePositions: false, 0);

    /// <summary>
    /// Tries this many positions on circles around a center: 4, then 6, 8 and so on, each circle farther out by the interval's
    /// maximum. Adds the walkable ones, or with samplePositions the nearest walkable positions.
    /// </summary>
    public void GenerateRandomValidPoints(Vector2 position, Interval rangeInterval,
        int count, List<Vector2> results, bool samplePositions, float maxSampleDistance)
    {
        var (pointsInRing, placed, ringOffset) = (4, 0, 0f);
        var angle = Rng.Range(0, 360);
        for (var i = 0; i < count; i++)
        {
            var distance = ringOffset + rangeInterval.Random();
            var candidate = position + new Vector2(distance, 0).Rotate(float.DegreesToRadians(angle));
            if (samplePositions)
            {
                if (ValidatePosition(candidate, maxSampleDistance, out var valid)) results.Add(valid);
            }
            else if (IsValidPosition(candidate)) results.Add(candidate);

            angle += 360 / pointsInRing;
            if (++placed < pointsInRing) continue;
            (pointsInRing, placed, ringOffset) = (pointsInRing + 2, 0, ringOffset + Math.Max(rangeInterval.a, rangeInterval.b));
            angle = Rng.Range(0, 360);
        }
    }

    private Bounds? FindWorldBounds()
    {
        var provider = GetInChildren<WorldBoundsProvider>();
        if (Exists(provider)) return provider.GetWorldBounds();
        var background = Object.Child(levelBackgroundName);
        var picture = background == null ? null : background.Get<Renderer>();
        return picture == null ? null : new Bounds(new Vector3(picture.WorldBounds.Center, 0), new Vector3(picture.WorldBounds.Size, 0));
    }

    /// <summary>Flying units can go everywhere, even over rocks and buildings.</summary>
    private void OpenSky()
    {
        if (FindWorldBounds() is not { } bounds) return;
        var (low, high) = (bounds.Min.ToVector2() - new Vector2(SkyMargin), bounds.Max.ToVector2() + new Vector2(SkyMargin));
        Template.Build("Sky", o =>
        {
            var area = o.Add<GroundArea>();
            area.Kind = GroundKind.Air;
            area.Points = [low, new(high.X, low.Y), high, new(low.X, high.Y)];
        }).Instantiate();
    }

    // The fraction of a movement along one axis that is between two bounds.
    private static float PartInside(float from, float way, float min, float max) =>
        way > 0 ? (max - from) / way : way < 0 ? (min - from) / way : 1;
}
