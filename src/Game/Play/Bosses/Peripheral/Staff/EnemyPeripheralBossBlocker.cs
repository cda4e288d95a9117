namespace Quellmarch.Bosses;

/// <summary>The device that a crawler of the Peripherals' boss plants beside tower sites.</summary>
public sealed class EnemyPeripheralBossBlocker : Component, Poolable
{
    private EnemyPeripheralBossTowerHolderBlocker towerBlocker = null!;

    /// <summary>Begins to block the sites around its position.</summary>
    public void Init() => towerBlocker.Enabled = true;

    public void OnPooled() => towerBlocker.Enabled = false;

    protected override void OnCreate() => towerBlocker = GetInChildren<EnemyPeripheralBossTowerHolderBlocker>()!;
}
