using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>Its shots jump from the first target to others.</summary>
public class RicochetRangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Shown at the muzzle.</summary>
    public ParticleConfigurationAsset? particleAsset;

    private Configuration? ricochetConfiguration;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ricochetConfiguration = configuration.GetConfiguration("ricochetConfiguration");
        searcherParams.movementTargetType = ricochetConfiguration.GetEnum<MovementSpaceType>("movementTargetType");
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        if (particleAsset != null) ParticleSystem.Instance.Spawn(Object, origin, destination - origin, particleAsset);
        var ricochet = projectile.Get<ProjectileWithRicochetScript>();
        if (ricochet != null) ricochet.Init(ricochetConfiguration, targetable, attackTarget, searcherParams);
    }
}
