using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>The effects and sounds for the deaths of one type of unit.</summary>
public sealed class GenericDeathConfigurationAsset : DataAsset
{
    /// <summary>For insects there are three, for a big, a medium and a small one.</summary>
    public List<ProjectileParticleConfiguration> deathEffects = [];

    /// <summary>The traces that stay on the ground for a while.</summary>
    public List<ProjectileParticleConfiguration> traces = [];

    /// <summary>The debris of machines.</summary>
    public ExplosionParticleConfiguration explosionParticleConfiguration = new();
    public ParticleEmitterConfiguration particleEmitterConfiguration = new();
    /// <summary>Has a <see cref="PersistingEmitterObject"/>; required if there is debris.</summary>
    public Template? persistingEmitterObject;

    public DeathSoundConfiguration deathSoundConfiguration = new();
}
