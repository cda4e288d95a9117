using Quellmarch.Foundation;

namespace Quellmarch.Presentation.Effects;

/// <summary>A burst: how many particles, and the seconds between them.</summary>
public class ParticleEmitterConfiguration
{
    public int particleEmitterCount;
    public Interval particleEmitterInterval = new();
}
