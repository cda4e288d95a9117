using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>Transfers energy from the source to its owner once per second, while there is capacity for it.</summary>
public partial class EnergySourceCollectorScript : Component, Stuneable, Poolable, EnergyCollector
{
    private readonly Accumulator energyCollectionRate = new() { total = 1 };
    private EnergySourceScript? energySource;
    private PlayerControllerBase? player;
    [Setting("energyCollector.collectionMultiplier")] private float collectionMultiplier = 1;
    private bool stunned;

    [Setting("energyCollector.collectionAmount")] public float EnergyCollectionAmount { get; set; }

    /// <summary>The amount of the next collection.</summary>
    public float TotalEnergyCollectionAmount =>
        stunned || energySource == null ? 0 : energySource.GetEnergyToCollect() * EnergyCollectionAmount * collectionMultiplier;

    private bool IsPlayerFull => player != null && player.energy != null && player.energy.IsFull();

    public void SetPlayer(PlayerControllerBase? player) => this.player = player;

    public void SetEnergySource(EnergySourceScript? source) => energySource = source;

    public virtual void Stun() => stunned = true;

    public virtual void RemoveStun() => stunned = false;

    public virtual bool IsCollecting() => TotalEnergyCollectionAmount > 0 && !IsPlayerFull;

    public virtual bool IsEnabled() => Enabled;

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        energyCollectionRate.Deplete();
        (player, energySource, stunned) = (null, null, false);
    }

    protected override void OnPhysicsStep()
    {
        if (player == null || energySource == null || !player.energyRecoverEnabled || IsPlayerFull) return;
        if (!energyCollectionRate.IsDue(Time.Delta)) return;
        var amount = TotalEnergyCollectionAmount;
        if (amount <= 0) return;
        energySource.Collect(amount);
        player.CollectEnergy(amount);
    }
}
