using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>A block of ice that blocks a path until someone breaks it. Soldiers only do so when ordered to.</summary>
public sealed class BorealisIceBlockController : Component
{
    [Authored] private HealthBehaviour _health = null!;
    [Authored] private BorealisIceBlockModel _block = null!;

    protected override void OnCreate() => _health.EventDeath.Add(HandleDeath);

    protected override void OnDestroy() => _health.EventDeath.Remove(HandleDeath);

    private void HandleDeath(HealthBehaviour dead)
    {
        if (!Enabled)
        {
            Log.Warning("Death handler not enabled and handling death event.", Object);
            return;
        }
        _block.Burst();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
