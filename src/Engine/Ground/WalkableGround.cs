using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// Where units may be and how they get from place to place. Points are in game coordinates, distances in mesh units
/// (<see cref="GroundScale"/>), and masks are bits of <see cref="AreaMask"/>.
/// </summary>
/// <remarks>
/// Shapes can change at any time; every answer describes the ground after the last <see cref="ApplyChanges"/>.
/// A unit that is off the ground only by a rounding error counts as on it.
/// </remarks>
public sealed class WalkableGround
{
    /// <summary>How far, in game units, a walker may be beside its path before it counts as pushed off. It cuts corners by one step.</summary>
    private const float PathWidth = 6;

    /// <summary>A path that turns less than this at a corner, as the difference of two directions, passes it straight ahead.</summary>
    private const float Straight = 0.001f;

    private readonly List<GroundShape> shapes = [];
    private readonly GroundMesh mesh = new();
    private readonly NearestGround nearest;
    private readonly StraightWay straightWay;
    private readonly PathSearch search;
    private readonly List<Islands> islands = [];
    private bool changed = true;
    private bool waysOpened;
    private int lastOpening;
    private int renewalsLeft;

    public WalkableGround()
    {
        nearest = new NearestGround(mesh);
        straightWay = new StraightWay(mesh);
        search = new PathSearch(mesh);
        ApplyChanges();
        BeginStep();
    }

    /// <summary>Grows with every change that is applied.</summary>
    public int Version { get; private set; }

    public bool HasChanges => changed;

    /// <summary>How many walkers may renew their paths in one physics step; the others keep theirs a little longer.</summary>
    public int RenewalsPerStep { get; set; } = 24;

    /// <summary>Adds ground of one kind. It has no effect until it gets an outline.</summary>
    public GroundShape AddArea(int area) => Add(new GroundShape(this, area));

    /// <summary>Adds something that removes ground. It has no effect until it gets an outline.</summary>
    public GroundShape AddObstacle() => AddArea(AreaMask.NotWalkable);

    /// <summary>Adds a removed shape again, unchanged. False if it belongs to a different ground.</summary>
    internal bool Return(GroundShape shape)
    {
        if (shape.Ground != this) return false;
        Add(shape);
        Changed(opensWays: !shape.IsObstacle);
        return true;
    }

    public void Remove(GroundShape shape)
    {
        if (shapes.Remove(shape) && shape.Enabled)
            Changed(opensWays: shape.IsObstacle);
    }

    /// <summary>Applies all changes of shapes together. The frame calls this between physics steps.</summary>
    public void ApplyChanges()
    {
        if (!changed) return;
        changed = false;
        mesh.Build(shapes);
        Version++;
        if (waysOpened)
            lastOpening = Version;
        waysOpened = false;
    }

    /// <summary>Allows new path renewals for the next physics step.</summary>
    public void BeginStep() => renewalsLeft = RenewalsPerStep;

    /// <summary>
    /// Finds the nearest point on the ground within the distance. With distance 0, it checks
    /// whether the point itself is on the ground.
    /// </summary>
    public bool Sample(Vector2 point, float distance, int mask, out Vector2 found) =>
        nearest.Find(point, MathF.Max(distance * GroundScale.MeshUnit, NearestGround.Tolerance), mask, out found) >= 0;

    public bool Contains(Vector2 point, int mask) => Sample(point, 0, mask, out _);

    /// <summary>Returns whether the straight line is blocked. <paramref name="end"/> is the blocking point, or the line's end.</summary>
    public bool RayCast(Vector2 from, Vector2 to, int mask, out Vector2 end)
    {
        end = from;
        var start = nearest.Find(from, NearestGround.Tolerance, mask, out var first);
        if (start < 0) return true;
        // A unit that walks along an obstacle sometimes aims into it by a rounding error.
        nearest.Find(to, NearestGround.Tolerance, mask, out var last);
        if (!straightWay.IsClear(first, last, start, mask, out end)) return true;
        end = to;
        return false;
    }

    /// <summary>
    /// Plans a path to the target, or as near to it as possible. Returns false, with an
    /// empty path, when either end is off the ground.
    /// </summary>
    public bool FindPath(Vector2 from, Vector2 to, int mask, GroundPath path)
    {
        path.Clear();
        path.Mask = mask;
        path.Target = to;
        path.Version = Version;
        var start = nearest.Find(from, NearestGround.Tolerance, mask, out from);
        var target = nearest.Find(to, NearestGround.Tolerance, mask, out to);
        if (start < 0 || target < 0) return false;
        var islands = IslandsFor(mask);
        if (islands.Of(start) != islands.Of(target))
        {
            path.IsPartial = true;
            target = nearest.Find(to, float.PositiveInfinity, mask, out to, islands, islands.Of(start));
        }
        if (!search.Find(from, start, to, target, mask)) return false;
        Funnel.Pull(mesh, search.Crossed, from, to, path.Corners);
        return true;
    }

    /// <summary>
    /// Moves the path's turns away from the corners that they touch. With a share of 0 they stay there; with 1 they are this far away, in
    /// horizontal game units, or at the other side of a narrower gap. Units with different shares don't queue at a corner.
    /// </summary>
    public void KeepOffCorners(GroundPath path, float share, float farthest)
    {
        for (var i = 1; i < path.Count - 1; i++)
        {
            Vector2 before = path.Corners[i - 1], corner = path.Corners[i], after = path.Corners[i + 1];
            var away = Direction(before, corner) - Direction(corner, after);
            if (!(away.LengthSquared() > Straight * Straight)) // also for NaN, if two corners are in the same place
                continue;
            away = Vector2.Normalize(away) * GroundScale.Unflatten;
            RayCast(corner, corner + away * farthest, path.Mask, out var side);
            var turn = Vector2.Lerp(corner, side, share);
            // Something else may be in the way there; the corner itself is always clear.
            if (!RayCast(before, turn, path.Mask, out _) && !RayCast(turn, after, path.Mask, out _))
                path.Corners[i] = turn;
        }
    }

    /// <summary>
    /// Moves a place on the ground to the left or right until it has this much ground on both sides, in game units. In a narrower corridor, it
    /// goes to the middle.
    /// </summary>
    public Vector2 KeepOffSides(Vector2 place, float room, int mask)
    {
        RayCast(place, place - new Vector2(2 * room, 0), mask, out var left);
        RayCast(place, place + new Vector2(2 * room, 0), mask, out var right);
        var (low, high) = (left.X + room, right.X - room);
        return place with { X = low > high ? (low + high) / 2 : Math.Clamp(place.X, low, high) };
    }

    /// <summary>Whether a unit could walk all the way from one point to the other.</summary>
    public bool AreJoined(Vector2 from, Vector2 to, int mask)
    {
        var start = nearest.Find(from, NearestGround.Tolerance, mask, out _);
        var target = nearest.Find(to, NearestGround.Tolerance, mask, out _);
        if (start < 0 || target < 0) return false;
        var islands = IslandsFor(mask);
        return islands.Of(start) == islands.Of(target);
    }

    /// <summary>
    /// Whether a walker at this place, heading for the given corner, should plan again now: it was pushed aside, or the ground
    /// changed so that its path is blocked or a better one may exist. Returns false for now if too many walkers have already
    /// planned in this step.
    /// </summary>
    public bool ShouldRenew(GroundPath path, Vector2 place, int nextCorner)
    {
        if (nextCorner >= path.Count || IsGood(path, place, nextCorner) || renewalsLeft <= 0) return false;
        renewalsLeft--;
        return true;
    }

    /// <summary>Adds every triangle of the ground: three corners and one area each. For drawing and developer tools.</summary>
    public void CollectTriangles(List<Vector2> corners, List<int> areas)
    {
        for (var triangle = 0; triangle < mesh.TriangleCount; triangle++)
        {
            if (mesh.Area[triangle] == AreaMask.NotWalkable) continue;
            for (var i = 0; i < 3; i++)
                corners.Add(mesh.Points[mesh.Corner[3 * triangle + i]]);
            areas.Add(mesh.Area[triangle]);
        }
    }

    internal void Changed(bool opensWays)
    {
        changed = true;
        waysOpened |= opensWays;
    }

    private GroundShape Add(GroundShape shape)
    {
        shapes.Add(shape);
        return shape;
    }

    private static Vector2 Direction(Vector2 from, Vector2 to) => Vector2.Normalize((to - from) * GroundScale.Flatten);

    private bool IsGood(GroundPath path, Vector2 place, int nextCorner)
    {
        var legStart = nextCorner > 0 ? path[nextCorner - 1] : place;
        var onLeg = Outlines.NearestOnSegment(legStart, path[nextCorner], place);
        if (Vector2.DistanceSquared(onLeg, place) > PathWidth * PathWidth) return false;
        if (path.Version == Version) return true;
        if (path.Version < lastOpening) return false;
        for (var i = nextCorner; i < path.Count; i++)
        {
            if (RayCast(i == nextCorner ? place : path[i - 1], path[i], path.Mask, out _)) return false;
        }
        path.Version = Version;
        return true;
    }

    private Islands IslandsFor(int mask)
    {
        foreach (var known in islands)
        {
            if (known.Mask != mask) continue;
            known.Update(Version);
            return known;
        }
        islands.Add(new Islands(mesh, mask));
        return IslandsFor(mask);
    }
}
