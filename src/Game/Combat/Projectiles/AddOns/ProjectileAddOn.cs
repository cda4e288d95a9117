using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Does one more thing where its projectile arrives.</summary>
public abstract class ProjectileAddOn : Component
{
    /// <summary>Its own object's, if content names none.</summary>
    public ProjectileBaseScript? projectile;

    protected abstract void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target);

    protected override void OnCreate()
    {
        if (projectile == null) projectile = Get<ProjectileBaseScript>();
        if (projectile != null) projectile.EventDestinationReached.Add(OnDestinationReached);
    }

    protected override void OnDestroy()
    {
        if (projectile != null) projectile.EventDestinationReached.Remove(OnDestinationReached);
    }
}
