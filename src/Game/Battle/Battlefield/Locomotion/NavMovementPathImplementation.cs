using Quellmarch.Engine.Ground;
using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>Walks or flies from corner to corner of a path, one step per physics step. Almost every unit uses this mover.</summary>
public sealed class NavMovementPathImplementation : NavMovement
{
    /// <summary>In mesh units; no battlefield is larger.</summary>
    private const float FarthestSnap = 512;

    // In game units. A unit that stops beside a rock is rounded onto it and has to stay on its side.
    private const float RoundedOff = 3, FrontStep = 5, DeepestBuilding = 90;

    /// <summary>When returning to the ground, looks for a position with enough space around it.</summary>
    public bool isStandaloneVersion;

    private static readonly PathImplementation trial = new();

    private readonly PathImplementation pathImplementation = new();
    private World? world;
    private MovementBehaviour? movement;
    private SquadMemberBehaviour? member;
    private Vector2 velocity; // of the last step
    private Vector2 previousDestination;
    private bool isHeldUp;
    private bool canFight; // others walk during a truce too
    private int currentPathNode;
    private int frameToPathUpdate;
    private int frameToPositionUpdate;
    private int checkNavigationChanged;
    private int currentFrameToCheckPositionUpdate;
    private float repositionTryDistance = NavigationMesh2d.positionUpdateInitialDistance;

    public override bool PathfindingEnabled
    {
        get => base.PathfindingEnabled;
        set => base.PathfindingEnabled = pathImplementation.navMeshEnabled = value;
    }

    public override bool SetDestination(Vector2 destination)
    {
        currentPathNode = 0;
        if (!pathImplementation.CalculatePath(Place, destination, _navMeshAreaMask)) return false;
        if (member != null && Road is { } road && SquadRoad.FindJunction(member, road) is { } junction) pathImplementation.LeadOver(junction);
        return true;
    }

    /// <summary>The path over the ground from where it was planned; null while the unit stands or moves straight through everything.</summary>
    internal GroundPath? Road => pathfindingEnabled && IsMoving() ? pathImplementation.Path : null;

    public override bool CanReach(Vector2 destination)
    {
        trial.navMeshEnabled = pathImplementation.navMeshEnabled;
        return trial.CalculatePath(Place, destination, _navMeshAreaMask);
    }

    public override bool IsMoving() => pathImplementation.Destination != null && pathImplementation.Length > 0;

    public override bool IsDestinationReached() => !IsMoving();

    /// <summary>The end of the path, even after a stop. Without a path, the current position.</summary>
    public override Vector2 GetDestination() => pathImplementation.Length > 0 ? pathImplementation.GetLastCorner() : Place;

    /// <summary>The corner that the unit is walking to.</summary>
    public Vector2 GetCurrentDestination() =>
        currentPathNode < pathImplementation.Length ? pathImplementation.GetCorner(currentPathNode) : Place;

    /// <summary>The point that is nearest to this place on the way that the unit still has before it. While it stands, that is where it is.</summary>
    public Vector2 FindNearestOnWay(Vector2 place)
    {
        var (from, nearest) = (Place, Place);
        if (!IsMoving()) return nearest;
        for (var i = currentPathNode; i < pathImplementation.Length; i++)
        {
            var corner = pathImplementation.GetCorner(i);
            var point = Outlines.NearestOnSegment(from.UndoGamePerspective(), corner.UndoGamePerspective(), place.UndoGamePerspective()).ApplyGamePerspective();
            if (Utils.DistancePerspectiveSqr(point, place) < Utils.DistancePerspectiveSqr(nearest, place)) nearest = point;
            from = corner;
        }
        return nearest;
    }

    public override Vector2 GetVelocity() => velocity;

    public float GetSpeed() => movement!.GetSpeed();

    public override void Stop()
    {
        if (pathImplementation.Destination is { } destination) previousDestination = destination;
        pathImplementation.Destination = null;
        velocity = Vector2.Zero;
        isHeldUp = false;
    }

    public override void Resume() => SetDestination(previousDestination);

    public override bool IsHeldUp => isHeldUp;

    public override bool EndsShort() => pathfindingEnabled && pathImplementation.Path.IsPartial;

    /// <summary>A destination that couldn't be reached before may be accessible now.</summary>
    public void RecalculatePath() => SetDestination(EndsShort() && pathImplementation.Destination is { } asked ? asked : GetDestination());

    public override bool IsInsideNavMesh() => SceneGround.Current.Contains(Place, _navMeshAreaMask);

    public override bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition) =>
        NavMesh2dUtils.CheckStraightNavPath(source, destination, out samplePosition, _navMeshAreaMask);

    protected override void OnCreate()
    {
        (world, movement, member) = (UniqueGameObjects.GetWorld(), Get<MovementBehaviour>(), Get<SquadMemberBehaviour>());
        canFight = Get<TargetableBehaviour>() != null;
        pathImplementation.navMeshEnabled = pathfindingEnabled;
        // Packs spread out.
        pathImplementation.cornerShare = member == null ? NavigationMesh2d.GetNextCornerShare()
            : world is { Exists: true, hasChasm: true } ? NavigationMesh2d.GetNextSoldiersCornerShare() : 0;
        frameToPathUpdate = NavigationMesh2d.GetNextPathUpdateFrame();
        frameToPositionUpdate = NavigationMesh2d.GetNextPositionUpdateFrame();
    }

    protected override void OnPhysicsStep()
    {
        if (IsMoving()) Step();
        if (checkNavigationChanged == frameToPathUpdate && IsMoving() && ShouldPlanAgain()) RecalculatePath();
        if (relocateEnabled && currentFrameToCheckPositionUpdate == frameToPositionUpdate && !IsMoving()) RelocatePositionInsideNavMesh();
        checkNavigationChanged = (checkNavigationChanged + 1) % NavigationMesh2d.pathUpdateFrequencyInFrames;
        currentFrameToCheckPositionUpdate = (currentFrameToCheckPositionUpdate + 1) % NavigationMesh2d.positionUpdateFrequencyInFrames;
    }

    // Only plans again if the result could be different, because the unit was pushed or the ground has changed.
    private bool ShouldPlanAgain() =>
        pathfindingEnabled && SceneGround.Current.ShouldRenew(pathImplementation.Path, Place, currentPathNode);

    /// <summary>
    /// Moves one step toward the current corner. Lengths are measured on the ground, so vertical movement looks slower on the screen.
    /// </summary>
    private void Step()
    {
        if (canFight && world is { Exists: true, isTruce: true })
        {
            HoldUp();
            return;
        }
        var position = Place;
        var step = Utils.FRAMES_PER_SECOND * GetSpeed() * Time.Delta;
        var target = GetCurrentDestination();
        var way = (target - position).UndoGamePerspective();
        if (way.LengthSquared() <= step * step)
        {
            if (++currentPathNode >= pathImplementation.Length)
            {
                MoveTo(target);
                Arrive();
                return;
            }
            target = GetCurrentDestination();
            way = (target - position).UndoGamePerspective();
        }

        var length = way.Length();
        var move = length > 0 ? (way * (step / length)).ApplyGamePerspective() : Vector2.Zero;
        if (IsGateClosed(position, position + move))
        {
            HoldUp();
            return;
        }
        isHeldUp = false;
        // If the step ends farther from the corner than it began, the corner was passed.
        if (Math.Abs(length - step) > length && ++currentPathNode >= pathImplementation.Length)
        {
            Arrive();
            return;
        }
        MoveTo(position + move);
        velocity = move;
    }

    private void HoldUp() => (isHeldUp, velocity) = (true, Vector2.Zero);

    private bool IsGateClosed(Vector2 from, Vector2 to)
    {
        if (!pathfindingEnabled || world is not { closedGates.Count: > 0 } || (_navMeshAreaMask & AreaMask.Walkable) == 0) return false;
        foreach (var gate in world.closedGates)
            if (gate.HoldsUp(from, to)) return true;
        return false;
    }

    private void Arrive()
    {
        Stop();
        pathImplementation.ClearCorners();
    }

    /// <summary>Searches for the ground in a growing radius while the unit is outside.</summary>
    private void RelocatePositionInsideNavMesh()
    {
        var position = Place;
        if (!SceneGround.Current.Sample(position, repositionTryDistance, _navMeshAreaMask, out var found))
        {
            repositionTryDistance = Math.Min(2 * repositionTryDistance, FarthestSnap);
            return;
        }
        if (found.Y > position.Y + RoundedOff) found = PreferFront(position, found);
        if (isStandaloneVersion) CheckNavMeshAdjacentPositions(ref found);
        repositionTryDistance = NavigationMesh2d.positionUpdateInitialDistance;
        if (found != position) MoveTo(found);
    }

    /// <summary>Behind a new building, only the unit's head would be visible. It only goes to the front if it could walk there, too.</summary>
    private Vector2 PreferFront(Vector2 position, Vector2 behind)
    {
        var ground = SceneGround.Current;
        for (var distance = FrontStep; distance <= DeepestBuilding; distance += FrontStep)
        {
            var front = position - new Vector2(0, distance);
            if (ground.Contains(front, _navMeshAreaMask)) return ground.AreJoined(behind, front, _navMeshAreaMask) ? front : behind;
        }
        return behind;
    }

    /// <summary>Moves the unit from a tiny piece of ground without an exit to a position nearby.</summary>
    private void CheckNavMeshAdjacentPositions(ref Vector2 position)
    {
        var ground = SceneGround.Current;
        var centre = position.RoundCoordinates();
        ReadOnlySpan<Vector2> neighbours = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
        foreach (var neighbour in neighbours)
            if (!ground.RayCast(position, centre + neighbour, _navMeshAreaMask, out _)) return;
        if (NavMesh2dUtils.GetRandomValidPositionAroundPoint(centre, 1, 5, 10, _navMeshAreaMask, out var free)) position = free;
    }
}
