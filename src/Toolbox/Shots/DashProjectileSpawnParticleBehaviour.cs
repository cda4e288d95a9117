using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Leaves a trail of pictures behind a dashing unit.</summary>
public sealed class DashProjectileSpawnParticleBehaviour : ProjectileSpawnParticleBehaviour
{
    /// <summary>The pictures face the same direction as this sprite.</summary>
    public Sprite sprite = null!;

    protected override void OnParticleSpawned(ParticleScript particle) => particle.sprite!.FlipX = sprite.FlipX;
}
