using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield.Locomotion;

/// <summary>
/// Through this everybody sends a unit somewhere, stops it and asks where it goes. A mover on the same object does the
/// walking. Nobody is told of an arrival: <see cref="Move"/> turns false.
/// </summary>
public class NavMovementBehaviour : Component, NavMovementBase, Poolable
{
    public MovementBehaviour? movement;
    public MovementAnimationDelegate? movementAnimationDelegate;
    public HealthBehaviour? health;
    public TargetableBehaviour? targetable;
    public NavMovement? navMovement;

    /// <summary>Off, a dead body can still be sent somewhere.</summary>
    [NotAuthored] public bool checkAliveForMovement = true;

    /// <summary>With the destination as it was asked for.</summary>
    public Event<Vector2> RaiseDestinationChangedEventHandler { get; } = new();

    public virtual bool CanMove
    {
        get => movement!.CanMove;
        set => movement!.CanMove = value;
    }

    public NavMovement GetNavMovement() => navMovement!;

    public virtual bool SetDestination(Vector2 destination) => throw new NotImplementedException();
    public virtual bool Move() => throw new NotImplementedException();
    public virtual void Stop() => throw new NotImplementedException();
    public void Resume() => navMovement!.Resume();
    public virtual Vector2 GetCurrentVelocity() => throw new NotImplementedException();
    public virtual Vector2 GetDestination() => navMovement!.GetDestination();
    public virtual bool IsMoving() => navMovement!.IsMoving();
    public bool IsDestinationReached() => navMovement!.IsDestinationReached();

    /// <summary>Where the unit will be after some seconds if it goes on straight.</summary>
    public Vector2 EstimatePosition(float deltaTime) => EstimatePosition(deltaTime, false);

    /// <summary>With the check, no farther than the ground reaches.</summary>
    public Vector2 EstimatePosition(float deltaTime, bool checkValidPosition) => throw new NotImplementedException();

    public bool CheckStraightNavPath(Vector3 source, Vector3 destination) => navMovement!.CheckStraightNavPath(source, destination, out _);

    public virtual void UpdateAnimation(Vector2 direction)
    {
        if (movementAnimationDelegate != null) movementAnimationDelegate.UpdateAnimation(direction);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => checkAliveForMovement = true;

    protected void OnDestinationChanged(Vector2 destination) => RaiseDestinationChangedEventHandler.Raise(destination);
}
