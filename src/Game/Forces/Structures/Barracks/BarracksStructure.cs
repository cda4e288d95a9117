using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>
/// Keeps groups of its own units around itself. Dead units are replaced after a while and come out through the door. While the units
/// are alive, the building can't be attacked.
/// </summary>
public sealed partial class BarracksStructure : Component, Stuneable, PlayerChangedObserver, StructureObserver, Poolable
{
    [PerUse] public PatrolZoneBehaviourBase patrolZone = null!; // stories send their units elsewhere
    public List<UnitsTypeGroup> unitsGroups = [];

    private readonly WaveSpawn waveSpawn = new() { pathIndex = Utils.NO_PATH, subpath = Utils.NO_SUBPATH };
    [Setting("spawn.cooldown?")] private readonly Accumulator cooldown = new();
    private readonly List<SceneObject> dismissed = [];
    private int[] templateSizes = [];
    private SpawnUnitsActionScript spawnUnitsAction = null!;
    private IWaveSpawner spawner = null!;
    private TargetableBehaviour targetable = null!;
    private int lastUnitGroup = -1;
    private bool spawnDisabled;

    /// <summary>Adds a unit to the group, which appears immediately.</summary>
    public void IncreaseUnits(int group)
    {
        unitsGroups[group].totalUnits++;
        cooldown.Fill();
    }

    /// <summary>The groups take turns. If no unit is missing or allowed, the next step tries again.</summary>
    public void SpawnNextUnit()
    {
        if (spawnUnitsAction.HasPendingUnit) return;
        for (var i = 1; i <= unitsGroups.Count; i++)
        {
            var number = (lastUnitGroup + i) % unitsGroups.Count;
            var group = unitsGroups[number];
            if (group.IsFull()) continue;
            waveSpawn.creep = group.unitTemplate.Name;
            var unit = spawner.SpawnUnit(waveSpawn);
            if (unit == null) return;
            group.units.Add(unit);
            lastUnitGroup = number;
            Send(unit);
            return;
        }
    }

    public void Stun() => spawnDisabled = true;

    public void RemoveStun() => spawnDisabled = false;

    public void OnPlayerChanged(string player)
    {
        patrolZone.playerName = player;
        foreach (var group in unitsGroups)
            for (var i = 0; i < group.units.Count; i++)
                if (group.units.Get(i) is { Exists: true } unit) unit.Get<TargetableBehaviour>()!.ChangePlayer(player);
    }

    public void OnTowerSold(StructureBuildingAction building) => DismissUnits();

    public void OnPooled()
    {
        for (var i = 0; i < unitsGroups.Count; i++)
        {
            unitsGroups[i].totalUnits = templateSizes[i];
            unitsGroups[i].units.Clear();
        }
        cooldown.Deplete();
        (lastUnitGroup, spawnDisabled) = (-1, false);
    }

    protected override void OnCreate()
    {
        templateSizes = [.. unitsGroups.Select(group => group.totalUnits)];
        spawnUnitsAction = Get<SpawnUnitsActionScript>()!;
        spawner = GetInChildren<IWaveSpawner>()!;
        targetable = Get<TargetableBehaviour>()!;
        Get<HealthBehaviour>()!.EventDeath.Add(_ => DismissUnits());
    }

    protected override void OnPhysicsStep()
    {
        if (spawnDisabled || !targetable.IsAlive()) return; // the door would open in its rubble
        cooldown.Increase(Time.Delta);
        if (cooldown.IsFull()) SpawnNextUnit();
    }

    private void Send(SceneObject unit)
    {
        unit.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZone(patrolZone);
        unit.Get<HealthBehaviour>()!.EventDeath.Add(HandleUnitDeath);
        spawnUnitsAction.SpawnUnit(unit);
        cooldown.Reset();
        targetable.CanBeTarget = false;
    }

    private void HandleUnitDeath(HealthBehaviour unit)
    {
        unit.EventDeath.Remove(HandleUnitDeath);
        var isGuarded = false;
        foreach (var group in unitsGroups)
        {
            var listed = 0;
            for (var i = 0; i < group.units.Count; i++)
                if (group.units.Get(i) is { Exists: true } other && (other == unit.Object || other.Get<HealthBehaviour>()!.IsAlive())) listed++;
            isGuarded |= listed > 1; // the unit that just died is still in the list
        }
        targetable.CanBeTarget = !isGuarded;
    }

    private void DismissUnits()
    {
        foreach (var group in unitsGroups) group.units.Get(dismissed);
        foreach (var unit in dismissed)
        {
            var health = unit.Get<HealthBehaviour>()!;
            health.EventDeath.Remove(HandleUnitDeath);
            if (unit.ActiveInScene) health.ForceKill();
            else PoolManager.ReturnToPoolOrDestroy(unit); // the unit is still waiting behind the door
        }
        dismissed.Clear();
    }
}
