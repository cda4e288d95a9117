using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Heroes;

/// <summary>Turns what has landed into a squad of small towers, and goes with it.</summary>
public class ReinforceTurretPowerInstanceScript : Component, PowerInstance, Poolable
{
    /// <summary>Its units are <see cref="PowerTowerBaseScript"/>s.</summary>
    public Template squadTemplate = null!;

    private PoolableStructReference<SquadBehaviour> squadInstance;
    private Action<SquadBehaviour> leave = null!; // from its creation on

    public void Init()
    {
        var spawned = PoolManager.Spawn(squadTemplate);
        if (spawned == null) return;
        var place = Transform.Position.ToVector2().RoundCoordinates();
        spawned.Transform.Place(place.ToVector3());
        spawned.Transform.Angle = 0;
        var squad = spawned.Get<SquadBehaviour>()!;
        squad.ResetTauntSound();
        squad.SpawnUnits();
        squad.ForceRelocate(place);
        squad.Init();
        squad.EventSquadDestroyed.Add(leave);
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null && slot.unit.Get<PowerTowerBaseScript>() is { } tower) tower.Init();
        squadInstance.Reference = squad;
    }

    public void RemoveFromBattle()
    {
        var squad = squadInstance.Reference;
        if (squad == null) return;
        var slots = squad.GetSquadSlots(); // the last one takes the squad with it
        for (var i = slots.Count - 1; i >= 0 && i < slots.Count; i--)
            if (slots[i].unit is { Exists: true } unit && unit.Get<PowerTowerBaseScript>() is { } tower) tower.RemoveFromBattle();
    }

    public void OnSpawned() { }

    public void OnPooled() => squadInstance.Reference = null;

    protected override void OnCreate() => leave = squad =>
    {
        squad.EventSquadDestroyed.Remove(leave);
        PoolManager.ReturnToPoolOrDestroy(Object);
    };
}
