namespace Quellmarch.Effects;

/// <summary>A burst: the number of particles and the seconds between them.</summary>
public sealed class ParticleEmitterConfiguration
{
    public int particleEmitterCount;
    public Interval particleEmitterInterval = new();
}
