using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>
/// A flight from an origin to a destination. To launch one, take it from its pool, place it, configure its damage, and call the Fire
/// method of its type. On arrival, the other components on the object act in their order.
/// </summary>
public abstract class ProjectileBaseScript : Component, Poolable, Projectile
{
    public ProjectileBehaviour? projectileBehaviour;

    /// <summary>Has to be true if no other component returns the projectile to its pool; exactly one of them has to do it.</summary>
    public bool returnToPoolOnDestinationReached;

    /// <summary>Raised on arrival. Passes the target, or null if it no longer exists.</summary>
    public Event<ProjectileBaseScript, TargetableBehaviour?> EventDestinationReached { get; } = new();

    public Event<ProjectileBaseScript> EventFired { get; } = new();

    /// <summary>A separate copy, because the attacker can change its target.</summary>
    public AttackTarget AttackTarget { get; } = new();

    public ProjectileBehaviour? Projectile => projectileBehaviour;

    public virtual void OnSpawned() { }

    public virtual void OnPooled() { }

    /// <summary>For types that no unit fires and that fall from the sky onto a place.</summary>
    public virtual void FireFromSky(Vector2 place) { }

    /// <summary>The position from which it was fired.</summary>
    public abstract Vector3 GetOrigin();

    public virtual Vector3 GetPosition() => projectileBehaviour!.GetCurrentPositon();

    public virtual Vector3 GetGroundPosition() => Transform.Position with { Z = 0 };

    public virtual Vector2 GetDirection() => projectileBehaviour!.CurrentDirection;

    /// <summary>Subclasses have to call this once per flight.</summary>
    public void OnDestinationReached(TargetableBehaviour? target)
    {
        EventDestinationReached.Raise(this, target);
        if (returnToPoolOnDestinationReached) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Subclasses have to call this at the end of Fire.</summary>
    public void OnFired() => EventFired.Raise(this);

    /// <summary>Removes all listeners for the arrival.</summary>
    public void ClearEvents() => EventDestinationReached.Clear();

    protected override void OnCreate()
    {
        if (projectileBehaviour == null) projectileBehaviour = Get<ProjectileBehaviour>();
    }
}
