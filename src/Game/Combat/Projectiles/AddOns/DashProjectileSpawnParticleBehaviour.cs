using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>A trail of pictures of somebody who dashes by.</summary>
public class DashProjectileSpawnParticleBehaviour : ProjectileSpawnParticleBehaviour
{
    /// <summary>The pictures look where this one does.</summary>
    public Sprite sprite = null!;

    protected override void OnParticleSpawned(ParticleScript particle) => particle.sprite!.FlipX = sprite.FlipX;
}
