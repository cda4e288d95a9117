using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Structures;

/// <summary>Moves energy from its source to its owner once a second, as long as he has room for it.</summary>
public class EnergySourceCollectorScript : Component, Stuneable, Poolable, EnergyCollector, IConfigurationReceiver
{
    private readonly Accumulator _energyCollectionRate = new() { total = 1 };
    private EnergySourceScript? _energySource;
    private PlayerControllerBase? _player;
    private float _collectionMultiplier = 1;
    private bool stunned;

    public float EnergyCollectionAmount { get; set; }

    /// <summary>What the next collection brings.</summary>
    public float TotalEnergyCollectionAmount =>
        stunned || _energySource == null ? 0 : _energySource.GetEnergyToCollect() * EnergyCollectionAmount * _collectionMultiplier;

    private bool IsPlayerFull => _player != null && _player.energy != null && _player.energy.IsFull();

    public void SetPlayer(PlayerControllerBase? player) => _player = player;

    public void SetEnergySource(EnergySourceScript? source) => _energySource = source;

    public virtual void Stun() => stunned = true;

    public virtual void RemoveStun() => stunned = false;

    public virtual bool IsCollecting() => TotalEnergyCollectionAmount > 0 && !IsPlayerFull;

    public virtual bool IsEnabled() => Enabled;

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        _energyCollectionRate.Deplete();
        (_player, _energySource, stunned) = (null, null, false);
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("energyCollector");
        EnergyCollectionAmount = block.GetFloat("collectionAmount");
        _collectionMultiplier = block.GetFloat("collectionMultiplier");
    }

    protected override void OnPhysicsStep()
    {
        if (_player == null || _energySource == null || !_player.energyRecoverEnabled || IsPlayerFull) return;
        _energyCollectionRate.Increase(Time.Delta);
        if (!_energyCollectionRate.IsFull()) return;
        _energyCollectionRate.Reset();
        var amount = TotalEnergyCollectionAmount;
        if (amount <= 0) return;
        _energySource.Collect(amount);
        _player.CollectEnergy(amount);
    }
}
