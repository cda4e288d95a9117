using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>The particles that a clip throws up.</summary>
public sealed class HeroDuzevuAnimationParticleConfiguration
{
    [NameOf("clip")] public string animationName = "";

    /// <summary>The events of the clip that trigger the particles. If the list is empty, all of them do.</summary>
    public List<string> events = [];

    public ParticleConfigurationAsset particle = null!;
    public ParticleConfigurationAsset[] extraParticles = [];

    /// <summary>Relative to him when he looks to the right. The z value is a height.</summary>
    public Vector3 offset;

    public MultipleExplosionScript? multipleParticlesSpawner;
}
