using Quellmarch.Effects;

namespace Quellmarch.Combat;

/// <summary>Shows a particle at the muzzle for each projectile, in the same direction.</summary>
public sealed class RangeAttackFireEffect : Component
{
    public ParticleConfigurationAsset? particleConfig;
    public RangeAttackBehaviourWithReloadAndProjectile? rangeAttack;

    protected override void OnCreate()
    {
        if (rangeAttack != null) rangeAttack.EventProjectileFired.Add(OnProjectileFired);
    }

    protected override void OnDestroy()
    {
        if (rangeAttack != null) rangeAttack.EventProjectileFired.Remove(OnProjectileFired);
    }

    private void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        var flight = projectile.Get<ProjectileBehaviour>();
        if (particleConfig == null || flight == null) return;
        ParticleSystem.Instance.Spawn(Object, origin, new Vector3(flight.CurrentDirection, 0), particleConfig.configuration, 1);
    }
}
