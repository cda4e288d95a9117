namespace Quellmarch.Effects;

/// <summary>A particle that several effects share.</summary>
public class ParticleConfigurationAsset : DataAsset
{
    public ProjectileParticleConfiguration configuration = new();
}
