namespace Quellmarch.Effects;

/// <summary>A particle that several effects share.</summary>
public sealed class ParticleConfigurationAsset : DataAsset
{
    public ProjectileParticleConfiguration configuration = new();
}
