using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>What a crawler of the Peripherals' boss plants beside tower holders.</summary>
public sealed class EnemyPeripheralBossBlocker : Component, Poolable
{
    private EnemyPeripheralBossTowerHolderBlocker towerBlocker = null!; // from its creation on

    /// <summary>It stands in its place.</summary>
    public void Init() => towerBlocker.Enabled = true;

    public void OnSpawned() { }

    public void OnPooled() => towerBlocker.Enabled = false;

    protected override void OnCreate() => towerBlocker = GetInChildren<EnemyPeripheralBossTowerHolderBlocker>()!;
}
