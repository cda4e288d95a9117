using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Units;

/// <summary>Emits debris at the former position of an object.</summary>
public sealed class PersistingEmitterObject : Component
{
    /// <summary>In seconds. Debris that hasn't been emitted by then is skipped.</summary>
    public float timeToLive = 0.6f;

    private readonly GenericParticleEmitter genericParticleEmitter = new();
    private ExplosionParticleConfiguration? explosionParticleConfiguration;
    private EffectsController? effectsController;
    private float ttl;

    public void Configure(ParticleEmitterConfiguration emitter, ExplosionParticleConfiguration debris)
    {
        genericParticleEmitter.Configure(emitter);
        explosionParticleConfiguration = debris;
        ttl = timeToLive;
    }

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnLateFrame()
    {
        if (genericParticleEmitter.Spawn(Time.Delta) && effectsController != null)
            effectsController.CreateExplosionParticle(Transform.Position.ToVector2(), explosionParticleConfiguration!);
        ttl -= Time.Delta;
        if (ttl < 0) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
