using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Deals the damage where the projectile arrives, and returns it to its pool.</summary>
public sealed class ProjectilePerformDamageScript : ProjectileDamageScript
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public ProjectileBaseScript? projectile;

    /// <summary>If content sets none, the first one on or below its object is used.</summary>
    [Authored] private ProjectileHitConfigurationScript? explosionConfiguration;

    public bool bleed;
    public bool disableAnimation;

    /// <summary>Shows the hit on the target instead of the projectile's position.</summary>
    public bool explodeOnTarget;

    /// <summary>Whether it hits the ground instead of the air; launchers set this for each shot.</summary>
    public bool targetGround;

    private readonly List<TargetableBehaviour> targets = [];

    public void SetDisableAnimation(bool disableAnimation) => this.disableAnimation = disableAnimation;

    public void SetExplosionData(bool targetGround) => this.targetGround = targetGround;

    protected override void OnCreate()
    {
        if (projectile == null) projectile = Get<ProjectileBaseScript>();
        if (projectile != null) projectile.EventDestinationReached.Add(OnDestinationReached);
        if (explosionConfiguration == null) explosionConfiguration = GetInChildren<ProjectileHitConfigurationScript>();
    }

    protected override void OnDestroy()
    {
        if (projectile != null) projectile.EventDestinationReached.Remove(OnDestinationReached);
    }

    private void OnDestinationReached(ProjectileBaseScript arrived, TargetableBehaviour? target)
    {
        if (!Exists) return;
        Utils.DoDamage(
            damageSource == null ? Object : damageSource,
            arrived.Projectile!.GetCurrentPositon(),
            new DamageParameter
            {
                targetPlayers = TargetPlayers, target = target, damage = damage, bleed = bleed, disableAnimation = disableAnimation,
            },
            targets);
        ShowHit(arrived, target);
        targets.Clear();
        if (projectile == null || !projectile.returnToPoolOnDestinationReached) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void ShowHit(ProjectileBaseScript arrived, TargetableBehaviour? target)
    {
        if (explosionConfiguration == null) return;
        if (damage.rangeType == RangeType.Area && explosionConfiguration.HasMultipleTargetsConfig) explosionConfiguration.PerformAreaHit(arrived, targets);
        else explosionConfiguration.PerformHit(arrived, target, targetGround, explodeOnTarget);
    }
}
