using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>An additional effect when its projectile arrives.</summary>
public abstract class ProjectileAddOn : Component
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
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
