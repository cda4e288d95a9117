using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>The part of a unit that plans its path and moves it.</summary>
public abstract class NavMovement : Component
{
    /// <summary>The types of ground that the unit can use, as bits.</summary>
    [Authored] protected int _navMeshAreaMask = AreaMask.Walkable;

    /// <summary>Lets the unit return to the ground by itself if it is outside.</summary>
    public bool relocateEnabled = true;

    /// <summary>If false, the unit moves straight through everything.</summary>
    public bool pathfindingEnabled = true;

    public bool RelocateEnabled { get => relocateEnabled; set => relocateEnabled = value; }
    public virtual bool PathfindingEnabled { get => pathfindingEnabled; set => pathfindingEnabled = value; }
    public int NavMeshAreaMask { get => _navMeshAreaMask; set => _navMeshAreaMask = value; }

    public abstract bool SetDestination(Vector2 destination);

    /// <summary>Whether the unit would accept a destination. Doesn't change its current one.</summary>
    public virtual bool CanReach(Vector2 destination) => true;
    public abstract bool IsMoving();
    public abstract Vector2 GetDestination();
    public abstract Vector2 GetVelocity();
    public abstract void Stop();
    public abstract void Resume();
    public abstract bool IsDestinationReached();

    /// <summary>Whether the line is free; if not, it also returns where it is blocked.</summary>
    public abstract bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition);
    public virtual bool IsInsideNavMesh() => true;

    /// <summary>Whether the path ends before the requested destination because that can't be reached.</summary>
    public virtual bool EndsShort() => false;

    /// <summary>Whether the unit is on its way, but waits in front of a <see cref="ClosedGate"/> or for the end of a truce.</summary>
    public virtual bool IsHeldUp => false;

    /// <summary>Pushes the unit in a straight line. Returns true if something stopped it on the way.</summary>
    public bool Relocate(Vector2 newPosition, bool checkPhysics2d, bool checkNavMesh)
    {
        var way = newPosition - Place;
        var distance = way.Length();
        return Relocate(distance > 0 ? way / distance : Vector2.Zero, distance, checkPhysics2d, checkNavMesh);
    }

    /// <inheritdoc cref="Relocate(Vector2, bool, bool)"/>
    public bool Relocate(Vector2 direction, float distance, bool checkPhysics2d, bool checkNavMesh)
    {
        var wasStopped = false;
        if (checkPhysics2d)
        {
            ColliderHit nearest = default;
            if (Colliders.RayCast(Place, direction, distance, new Span<ColliderHit>(ref nearest), Colliders.RaycastLayers) > 0)
            {
                distance = nearest.Distance;
                wasStopped = true;
            }
        }
        var target = Place + direction * distance;
        if (checkNavMesh && SceneGround.Current.RayCast(Place, target, _navMeshAreaMask, out var end))
        {
            target = end;
            wasStopped = true;
        }
        if (Get<TargetableBehaviour>() is { } unit && !unit.CanLeapTo(target)) return true;
        MoveTo(target);
        return wasStopped;
    }

    protected Vector2 Place => Transform.Position.ToVector2();

    /// <summary>Keeps the drawing depth.</summary>
    protected void MoveTo(Vector2 place) => Transform.Position = new Vector3(place, Transform.Position.Z);
}
