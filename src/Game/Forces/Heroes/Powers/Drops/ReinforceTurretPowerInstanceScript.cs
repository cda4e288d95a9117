using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Heroes;

/// <summary>Turns the object that has landed into a squad of small towers, and disappears with it.</summary>
public sealed class ReinforceTurretPowerInstanceScript : Component, PowerInstance, Poolable
{
    /// <summary>Its units have a <see cref="PowerTowerBaseScript"/>.</summary>
    public Template squadTemplate = null!;

    private PoolableStructReference<SquadBehaviour> squadInstance;
    private Action<SquadBehaviour> leave = null!;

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

    public void ShowTime(Accumulator clock)
    {
        if (squadInstance.Reference is not { Exists: true } squad) return;
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null && slot.unit.Get<PowerTowerBaseScript>() is { } tower) tower.ShowTime(clock);
    }

    public void RemoveFromBattle()
    {
        var squad = squadInstance.Reference;
        if (squad == null) return;
        var slots = squad.GetSquadSlots(); // removing the last tower also removes the squad
        for (var i = slots.Count - 1; i >= 0 && i < slots.Count; i--)
            if (slots[i].unit is { Exists: true } unit && unit.Get<PowerTowerBaseScript>() is { } tower) tower.RemoveFromBattle();
    }

    public void OnPooled() => squadInstance.Reference = null;

    protected override void OnCreate() => leave = squad =>
    {
        squad.EventSquadDestroyed.Remove(leave);
        PoolManager.ReturnToPoolOrDestroy(Object);
    };
}
