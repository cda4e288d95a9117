using System.Numerics;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>What a clip throws up.</summary>
public class HeroDuzevuAnimationParticleConfiguration
{
    [NameOf("clip")] public string animationName = "";

    /// <summary>The marks of the clip that count; without any, all do.</summary>
    public List<string> events = [];

    public ParticleConfigurationAsset particle = null!;
    public ParticleConfigurationAsset[] extraParticles = [];

    /// <summary>From his place when he looks to the right; z is a height.</summary>
    public Vector3 offset;

    public MultipleExplosionScript? multipleParticlesSpawner;
}
