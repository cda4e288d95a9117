namespace Quellmarch.Effects;

/// <summary>Acts once per interval while particles are enabled.</summary>
public abstract class ParticleEmitterBaseBehaviour : Component
{
    public Accumulator spawnCooldown = new();

    protected abstract void OnSpawnReady();

    protected override void OnPhysicsStep()
    {
        if (!ParticleSystem.SpawnParticlesEnabled) return;
        spawnCooldown.Increase(Time.Delta);
        if (!spawnCooldown.IsFull()) return;
        OnSpawnReady();
        spawnCooldown.Reset();
    }
}
