using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>Reports each particle of a burst, and the end of the burst.</summary>
public interface ParticleEmitterEvents : IEngineObject
{
    void SubscribeParticleSpawned(Action<ParticleScript> action);
    void SubscribeSpawnCompleted(Action action);
}
