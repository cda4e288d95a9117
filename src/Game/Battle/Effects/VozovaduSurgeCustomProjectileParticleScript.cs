namespace Quellmarch.Effects;

/// <summary>A particle with its own template and pool, for effects that have to be visible even if no other particle is free.</summary>
public sealed class VozovaduSurgeCustomProjectileParticleScript : ProjectileParticleScript, Poolable
{
    public void OnSpawned() => Activate();

    public void OnPooled() => Deactivate();

    protected override void OnLateFrame()
    {
        ParticleUpdate(Time.Delta);
        if (TimeToLive <= 0) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
