using Quellmarch.Effects;

namespace Quellmarch.Heroes;

/// <summary>A bomb that breaks through the sky, with an effect where it appears.</summary>
public sealed class SkyFallLogicScript : GenericBombLogicScript
{
    public ProjectileParticleConfiguration particle = new();

    protected override void SpawnParticles(Vector2 origin) =>
        ParticleSystem.Instance.Spawn(Object, origin.ToVector3(), Vector3.UnitX, particle, 1);
}
