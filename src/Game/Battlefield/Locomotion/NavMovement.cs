using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>The part of a unit that owns its way and takes the steps.</summary>
public abstract class NavMovement : Component
{
    /// <summary>The kinds of ground it may use, as bits.</summary>
    [Authored] protected int _navMeshAreaMask = AreaMask.Walkable;

    /// <summary>Lets it get back on the ground by itself when it stands beside it.</summary>
    public bool relocateEnabled = true;

    /// <summary>Off, it goes straight through everything.</summary>
    public bool pathfindingEnabled = true;

    public bool RelocateEnabled { get => relocateEnabled; set => relocateEnabled = value; }
    public virtual bool PathfindingEnabled { get => pathfindingEnabled; set => pathfindingEnabled = value; }
    public int NavMeshAreaMask { get => _navMeshAreaMask; set => _navMeshAreaMask = value; }

    public abstract bool SetDestination(Vector2 destination);

    /// <summary>Whether it would accept a destination, without changing where it goes.</summary>
    public virtual bool CanReach(Vector2 destination) => true;
    public abstract bool IsMoving();
    public abstract Vector2 GetDestination();
    public abstract Vector2 GetVelocity();
    public abstract void Stop();
    public abstract void Resume();
    public abstract bool IsDestinationReached();

    /// <summary>Whether nothing is in the way; if something is, where.</summary>
    public abstract bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition);
    public virtual bool IsInsideNavMesh() => true;

    /// <summary>Whether its way ends before the place that it was told, as none leads there.</summary>
    public virtual bool EndsShort() => false;

    /// <summary>Pushes the unit in a straight line. True if something stopped it on the way.</summary>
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
        MoveTo(target);
        return wasStopped;
    }

    protected Vector2 Place => Transform.Position.ToVector2();

    /// <summary>Leaves the draw depth alone.</summary>
    protected void MoveTo(Vector2 place) => Transform.Position = new Vector3(place, Transform.Position.Z);
}
