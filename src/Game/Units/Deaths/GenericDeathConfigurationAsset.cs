using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>What is seen and heard when units of a kind die.</summary>
public sealed class GenericDeathConfigurationAsset : DataAsset
{
    /// <summary>For insects three: of a big, a medium and a small one.</summary>
    public List<ProjectileParticleConfiguration> deathEffects = [];

    /// <summary>What stays on the ground for a while.</summary>
    public List<ProjectileParticleConfiguration> traces = [];

    /// <summary>The debris of machines.</summary>
    public ExplosionParticleConfiguration explosionParticleConfiguration = new();
    public ParticleEmitterConfiguration particleEmitterConfiguration = new();
    /// <summary>With a <see cref="PersistingEmitterObject"/>; needed where there is debris.</summary>
    public Template? persistingEmitterObject;

    public DeathSoundConfiguration deathSoundConfiguration = new();
}
