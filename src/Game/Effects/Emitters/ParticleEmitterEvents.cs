using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>Tells of each particle of a burst, and of its end.</summary>
public interface ParticleEmitterEvents : IEngineObject
{
    void SubscribeParticleSpawned(Action<ParticleScript> action);
    void SubscribeSpawnCompleted(Action action);
}
