using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What is seen and heard where something hits.</summary>
public abstract class ProjectileHitBaseDataAsset : DataAsset
{
    /// <summary>On the ground or in the air; at the projectile or, if it is told so and has one, at its target.</summary>
    public abstract void PerformHit(Projectile projectile, TargetableBehaviour? target, bool targetGround, bool explodeOnTarget);
}
