using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Effects;

/// <summary>A particle with a template and a pool of its own, for what must be seen when no other is free.</summary>
public class VozovaduSurgeCustomProjectileParticleScript : ProjectileParticleScript, Poolable
{
    public void OnSpawned() => Activate();

    public void OnPooled() => Deactivate();

    protected override void OnLateFrame()
    {
        ParticleUpdate(Time.Delta);
        if (TimeToLive <= 0) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
