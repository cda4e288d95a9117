using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>Emits debris each time it is enabled.</summary>
public sealed class ExplosionParticleEmitter : Component, ParticleEmitterEvents
{
    public ParticleEmitterConfiguration particleEmitterConfiguration = new();

    [Authored] private ExplosionParticleConfiguration explosionParticleConfiguration = new();

    private readonly GenericParticleEmitter genericParticleEmitter = new();
    private EffectsController? effectsController;
    private bool completed;

    public Event<ParticleScript> EventParticleSpawned { get; } = new();
    public Event EventSpawnCompleted { get; } = new();

    public void SubscribeParticleSpawned(Action<ParticleScript> action) => EventParticleSpawned.Add(action);

    public void SubscribeSpawnCompleted(Action action) => EventSpawnCompleted.Add(action);

    public void OnCompleted()
    {
        completed = true;
        EventSpawnCompleted.Raise();
    }

    protected override void OnEnable()
    {
        genericParticleEmitter.Configure(particleEmitterConfiguration);
        completed = false;
    }

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnPhysicsStep()
    {
        if (genericParticleEmitter.Spawn(Time.Delta)) Throw();
        else if (!completed && genericParticleEmitter.IsCompleted()) OnCompleted();
    }

    private void Throw()
    {
        var particle = effectsController == null ? null
            : effectsController.CreateExplosionParticle(Transform.Position.ToVector2(), explosionParticleConfiguration);
        if (particle != null) EventParticleSpawned.Raise(particle);
    }
}
