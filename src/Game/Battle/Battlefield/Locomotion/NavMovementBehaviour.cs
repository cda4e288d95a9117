using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>
/// The central place to send a unit somewhere, stop it, and ask for its destination. A mover on the same object does the walking.
/// There is no event for an arrival: <see cref="Move"/> returns false.
/// </summary>
public class NavMovementBehaviour : Component, NavMovementBase, Poolable
{
    private Action<HealthBehaviour> onDeath = null!; // created once, because units are constantly created and pooled

    public MovementBehaviour? movement;
    public MovementAnimationDelegate? movementAnimationDelegate;
    public HealthBehaviour? health;
    public TargetableBehaviour? targetable;
    public NavMovement? navMovement;

    /// <summary>If false, a dead body can still be sent somewhere.</summary>
    [NotAuthored] public bool checkAliveForMovement = true;

    /// <summary>Passes the requested destination.</summary>
    public Event<Vector2> RaiseDestinationChangedEventHandler { get; } = new();

    public virtual bool CanMove
    {
        get => movement!.CanMove;
        set => movement!.CanMove = value;
    }

    public NavMovement GetNavMovement() => navMovement!;

    /// <summary>Sends the unit somewhere, even while it can't move. Callers have to check that themselves.</summary>
    public virtual bool SetDestination(Vector2 destination)
    {
        if (checkAliveForMovement && health != null && !health.IsAlive()) return false;
        if (!navMovement!.SetDestination(destination)) return false;
        OnDestinationChanged(destination);
        return true;
    }

    public virtual bool Move()
    {
        if (!navMovement!.IsMoving()) return false;
        if (navMovement.IsHeldUp) StopWalkingClip();
        else UpdateAnimation(navMovement.GetVelocity());
        return true;
    }

    /// <summary>Stops the unit at a whole pixel.</summary>
    public virtual void Stop()
    {
        Transform.RoundPosition();
        navMovement!.Stop();
        StopWalkingClip();
    }

    /// <summary>Forgets the destination, so that the unit can't resume its movement.</summary>
    public void StandStill()
    {
        SetDestination(Transform.Position.ToVector2());
        Stop();
    }

    /// <summary>Whether the unit would accept a destination. Doesn't change its current one.</summary>
    public bool CanReach(Vector2 destination) =>
        (!checkAliveForMovement || health == null || health.IsAlive()) && navMovement!.CanReach(destination);

    /// <summary>Continues to the destination from before the stop.</summary>
    public void Resume() => navMovement!.Resume();

    public virtual Vector2 GetCurrentVelocity() => navMovement!.IsMoving() ? navMovement.GetVelocity() : Vector2.Zero;
    public virtual Vector2 GetDestination() => navMovement!.GetDestination();
    public virtual bool IsMoving() => navMovement!.IsMoving();
    public bool IsDestinationReached() => navMovement!.IsDestinationReached();

    /// <inheritdoc cref="NavMovement.EndsShort"/>
    public bool EndsShort() => navMovement!.EndsShort();

    /// <summary>The position after some seconds if the unit continues straight ahead.</summary>
    public Vector2 EstimatePosition(float deltaTime) => EstimatePosition(deltaTime, checkValidPosition: false);

    /// <summary>With the check, the position doesn't go beyond the walkable ground.</summary>
    public Vector2 EstimatePosition(float deltaTime, bool checkValidPosition)
    {
        var position = Transform.Position;
        var estimate = position.ToVector2() + GetCurrentVelocity() * (Utils.FRAMES_PER_SECOND * deltaTime);
        if (!checkValidPosition) return estimate;
        navMovement!.CheckStraightNavPath(position, new Vector3(estimate, 0), out var reached);
        return reached.ToVector2();
    }

    public bool CheckStraightNavPath(Vector3 source, Vector3 destination) => navMovement!.CheckStraightNavPath(source, destination, out _);

    public virtual void UpdateAnimation(Vector2 direction)
    {
        if (movementAnimationDelegate != null) movementAnimationDelegate.UpdateAnimation(direction);
    }

    public virtual void OnSpawned() { }

    /// <summary>The next use of the object must not continue to this destination.</summary>
    public virtual void OnPooled()
    {
        checkAliveForMovement = true;
        navMovement!.Stop();
    }

    protected void OnDestinationChanged(Vector2 destination) => RaiseDestinationChangedEventHandler.Raise(destination);

    protected override void OnCreate()
    {
        onDeath = OnDeath;
        if (movement == null) movement = Get<MovementBehaviour>();
        if (health == null) health = Get<HealthBehaviour>();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
        // Only this kind of mover is looked for. Any other has to be set by content.
        if (navMovement == null) navMovement = Object.AddComponentIfNotExist<NavMovementPathImplementation>(UseGroundOfUnit);
        if (targetable != null) targetable.NavMovementBehaviour = this;
    }

    protected override void OnEnable()
    {
        if (health != null) health.EventDeath.Add(onDeath);
        navMovement!.Enabled = true;
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(onDeath);
        navMovement!.Enabled = false;
    }

    private void UseGroundOfUnit(NavMovement added)
    {
        if (targetable != null) added.NavMeshAreaMask = targetable.GetNavMovementMask();
    }

    /// <summary>The unit's next action may not have its own clip.</summary>
    private void StopWalkingClip()
    {
        if (movementAnimationDelegate == null || !movementAnimationDelegate.IsWalking()) return;
        var idle = Get<IdleBehaviour>();
        if (idle != null) idle.PlayIdleAnimation();
    }

    private void OnDeath(HealthBehaviour health) => navMovement!.Stop();
}
