using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Defines the hit effects of a projectile.</summary>
public sealed class ProjectileHitConfigurationScript : Component
{
    public ProjectileHitBaseDataAsset? hitConfiguration;

    /// <summary>Played on each unit hit by area damage.</summary>
    [Authored] internal ProjectileHitBaseDataAsset? multipleTargetsHitConfiguration;

    public bool HasMultipleTargetsConfig => multipleTargetsHitConfiguration != null;

    public void PerformHit(Projectile projectile, TargetableBehaviour? target, bool targetGround, bool explodeOnTarget) =>
        hitConfiguration?.PerformHit(projectile, target, targetGround, explodeOnTarget);

    public void PerformAreaHit(Projectile projectile, List<TargetableBehaviour> targets)
    {
        PerformHit(projectile, null, projectile.GetPosition().Z < Utils.FLYING_UNITS_HEIGHT, explodeOnTarget: false);
        PerformHitsOf(projectile, targets);
    }

    /// <summary>Only shows the effects on the units that were hit.</summary>
    public void PerformHitsOf(Projectile projectile, List<TargetableBehaviour> targets)
    {
        if (multipleTargetsHitConfiguration == null) return;
        for (var i = 0; i < targets.Count; i++)
            if (targets[i] != null) multipleTargetsHitConfiguration.PerformHit(projectile, targets[i], targetGround: false, explodeOnTarget: true);
    }
}
