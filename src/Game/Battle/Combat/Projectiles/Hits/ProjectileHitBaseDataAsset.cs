using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>The effects and sounds of a hit.</summary>
public abstract class ProjectileHitBaseDataAsset : DataAsset
{
    /// <summary>
    /// Shows a hit on the ground or in the air. Its position is that of the projectile or, on request, that of the target if there is
    /// one.
    /// </summary>
    public abstract void PerformHit(Projectile projectile, TargetableBehaviour? target, bool targetGround, bool explodeOnTarget);
}
