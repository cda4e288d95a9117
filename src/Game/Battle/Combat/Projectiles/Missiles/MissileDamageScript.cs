using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Deals the damage of a missile. The missile itself shows the explosion and returns to its pool.</summary>
public class MissileDamageScript : ProjectileDamageScript
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public ProjectileBaseScript? projectile;

    /// <summary>If content sets none, the first one on or below its object is used.</summary>
    public ProjectileHitConfigurationScript? explosionConfiguration;

    private readonly List<TargetableBehaviour> targets = [];

    protected virtual void ProcessDamage(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        if (!Exists) return;
        Utils.DoDamage(
            damageSource == null ? Object : damageSource,
            Transform.LocalPosition with { Z = projectile.Projectile!.CurrentHeight },
            new DamageParameter { targetPlayers = TargetPlayers, target = target, damage = damage },
            targets);
        if (explosionConfiguration != null && damage.rangeType == RangeType.Area) explosionConfiguration.PerformHitsOf(projectile, targets);
        targets.Clear();
    }

    protected override void OnCreate()
    {
        if (projectile == null) projectile = Get<ProjectileBaseScript>();
        if (explosionConfiguration == null) explosionConfiguration = GetInChildren<ProjectileHitConfigurationScript>();
        if (projectile != null) projectile.EventDestinationReached.Add(ProcessDamage);
    }

    protected override void OnDestroy()
    {
        if (projectile != null) projectile.EventDestinationReached.Remove(ProcessDamage);
    }
}
