using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>
/// A flight from an origin to a destination. Who launches it takes it from its pool, places it, gives its payload what to
/// carry and then calls the fire operation of its kind. On arrival the components beside it do their work, in their order.
/// </summary>
public abstract class ProjectileBaseScript : Component, Poolable, Projectile
{
    public ProjectileBehaviour? projectileBehaviour;

    /// <summary>Set where no payload sends the projectile back: exactly one may do it.</summary>
    public bool returnToPoolOnDestinationReached;

    /// <summary>It arrived, at a target or, if there is none any more, where that was.</summary>
    public Event<ProjectileBaseScript, TargetableBehaviour?> EventDestinationReached { get; } = new();

    public Event<ProjectileBaseScript> EventFired { get; } = new();

    /// <summary>Its own: who fired it may turn to others.</summary>
    public AttackTarget AttackTarget { get; } = new();

    public ProjectileBehaviour? Projectile => projectileBehaviour;

    public virtual void OnSpawned() { }

    public virtual void OnPooled() { }

    /// <summary>For kinds that nobody shoots: they come down on a place.</summary>
    public virtual void FireFromSky(Vector2 place) { }

    /// <summary>From where it was fired.</summary>
    public abstract Vector3 GetOrigin();

    public virtual Vector3 GetPosition() => projectileBehaviour!.GetCurrentPositon();

    public virtual Vector3 GetGroundPosition() => Transform.Position with { Z = 0 };

    public virtual Vector2 GetDirection() => projectileBehaviour!.CurrentDirection;

    /// <summary>To be called once a flight, by the kind.</summary>
    public void OnDestinationReached(TargetableBehaviour? target)
    {
        EventDestinationReached.Raise(this, target);
        if (returnToPoolOnDestinationReached) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>To be called by the kind at the end of firing.</summary>
    public void OnFired() => EventFired.Raise(this);

    /// <summary>Forgets who waits for the arrival.</summary>
    public void ClearEvents() => EventDestinationReached.Clear();

    protected override void OnCreate()
    {
        if (projectileBehaviour == null) projectileBehaviour = Get<ProjectileBehaviour>();
    }
}
