using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Enemies;

/// <summary>Slime splashes from its muzzle with each shot.</summary>
public sealed class FellwrightTowerCannonRangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviourWithReloadAndProjectile
{
    public ProjectileParticleConfiguration projectileStart = new();

    /// <summary>From the launch position. The z value is a height.</summary>
    public Vector3 projectileStartOffset;

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        var upwards = projectile.Get<ProjectileBehaviour>()!.CurrentDirection; // the direction at the start
        ParticleSystem.Instance.Spawn(Object, origin + projectileStartOffset, new Vector3(upwards, 0), projectileStart, 1);
    }
}
