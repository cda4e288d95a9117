using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Clips, sounds, decals and particles.</summary>
public sealed class ProjectileHitDataAsset : ProjectileHitBaseDataAsset
{
    public List<ProjectileHitConfiguration> configurations = [];

    /// <summary>Only shown for hits on the ground.</summary>
    public List<ProjectileParticleConfiguration> decalConfigurations = [];

    public List<ProjectileParticleConfiguration> effectsConfigurations = [];

    private readonly AudioHandlerSoundGroup sound = new();

    public override void PerformHit(Projectile projectile, TargetableBehaviour? target, bool targetGround, bool explodeOnTarget)
    {
        var observer = projectile is ProjectileBaseScript script ? script.GetInChildren<IProjecitleHitPostProcessor>() : null;
        var ground = projectile.GetGroundPosition();
        foreach (var configuration in configurations)
        {
            if (configuration.hitTemplate == null)
            {
                if (configuration.soundName.Length == 0) continue;
                sound.SetSoundName(configuration.soundName);
                sound.Play(ground.ToVector2());
                continue;
            }
            var effect = PoolManager.Spawn(configuration.hitTemplate);
            if (effect == null) continue;
            var hit = effect.Get<ProjectileHitScript>()!;
            hit.Configure(configuration);
            hit.Hit(projectile.GetPosition(), target, projectile.GetDirection(), explodeOnTarget,
                targetGround, configuration.useProjectileDirection, Layer.LayerName.Entities);
            if (Exists(observer)) observer.OnHitSpawned(hit);
        }
        if (targetGround) Spawn(decalConfigurations, ground);
        Spawn(effectsConfigurations, ground);
    }

    private static void Spawn(List<ProjectileParticleConfiguration> particles, Vector3 ground)
    {
        foreach (var particle in particles)
            if (particle.template != null) ParticleSystem.Instance.Spawn(null, ground, Vector3.UnitX, particle, 1);
    }
}
