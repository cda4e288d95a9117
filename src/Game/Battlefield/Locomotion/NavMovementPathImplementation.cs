using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Walks or flies over the ground from corner to corner, one step in each physics step. The mover of nearly every unit.</summary>
public class NavMovementPathImplementation : NavMovement
{
    /// <summary>Mesh units; no battlefield is larger.</summary>
    private const float FarthestSnap = 512;

    /// <summary>Looks for a place with room around it when it gets back on the ground.</summary>
    public bool isStandaloneVersion;

    private static readonly PathImplementation trial = new();

    private readonly PathImplementation pathImplementation = new();
    private MovementBehaviour? movement;
    private Vector2 velocity;                  // the last step
    private Vector2 previousDestination;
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
        return pathImplementation.CalculatePath(Place, destination, _navMeshAreaMask);
    }

    public override bool CanReach(Vector2 destination)
    {
        trial.navMeshEnabled = pathImplementation.navMeshEnabled;
        return trial.CalculatePath(Place, destination, _navMeshAreaMask);
    }

    public override bool IsMoving() => pathImplementation.Destination != null && pathImplementation.Length > 0;

    public override bool IsDestinationReached() => !IsMoving();

    /// <summary>The end of the way, also of the last one after a stop; without one, where it stands.</summary>
    public override Vector2 GetDestination() => pathImplementation.Length > 0 ? pathImplementation.GetLastCorner() : Place;

    /// <summary>The corner that it walks to now.</summary>
    public Vector2 GetCurrentDestination() =>
        currentPathNode < pathImplementation.Length ? pathImplementation.GetCorner(currentPathNode) : Place;

    public override Vector2 GetVelocity() => velocity;

    public float GetSpeed() => movement!.GetSpeed();

    public override void Stop()
    {
        if (pathImplementation.Destination is { } destination) previousDestination = destination;
        pathImplementation.Destination = null;
        velocity = Vector2.Zero;
    }

    public override void Resume() => SetDestination(previousDestination);

    public override bool EndsShort() => pathfindingEnabled && pathImplementation.Path.IsPartial;

    /// <summary>What couldn't be reached before may be now.</summary>
    public void RecalculatePath() => SetDestination(EndsShort() && pathImplementation.Destination is { } asked ? asked : GetDestination());

    public override bool IsInsideNavMesh() => SceneGround.Current.Contains(Place, _navMeshAreaMask);

    public override bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition) =>
        NavMesh2dUtils.CheckStraightNavPath(source, destination, out samplePosition, _navMeshAreaMask);

    protected override void OnCreate()
    {
        movement = Get<MovementBehaviour>();
        pathImplementation.navMeshEnabled = pathfindingEnabled;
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

    // Plans only if it could find another way than the one it has: it was pushed, or the ground changed.
    private bool ShouldPlanAgain() =>
        pathfindingEnabled && SceneGround.Current.ShouldRenew(pathImplementation.Path, Place, currentPathNode);

    /// <summary>One step toward the current corner. Lengths are ways on the ground: on the screen, upwards is slower.</summary>
    private void Step()
    {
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
        // Farther from the corner than before: it was passed.
        if (Math.Abs(length - step) > length && ++currentPathNode >= pathImplementation.Length)
        {
            Arrive();
            return;
        }
        MoveTo(position + move);
        velocity = move;
    }

    private void Arrive()
    {
        Stop();
        pathImplementation.ClearCorners();
    }

    /// <summary>Whoever stands beside the ground looks for it farther and farther away.</summary>
    private void RelocatePositionInsideNavMesh()
    {
        var position = Place;
        if (!SceneGround.Current.Sample(position, repositionTryDistance, _navMeshAreaMask, out var found))
        {
            repositionTryDistance = Math.Min(2 * repositionTryDistance, FarthestSnap);
            return;
        }
        if (isStandaloneVersion) CheckNavMeshAdjacentPositions(ref found);
        repositionTryDistance = NavigationMesh2d.positionUpdateInitialDistance;
        if (found != position) MoveTo(found);
    }

    /// <summary>Leaves a sliver of ground, where every way out is blocked, for a place nearby.</summary>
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
