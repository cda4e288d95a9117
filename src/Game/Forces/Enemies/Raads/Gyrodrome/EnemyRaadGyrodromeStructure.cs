using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>
/// Keeps a few empty vehicles parked around itself. When one is taken or destroyed, a new one comes out of the building after a while and
/// drives to a free spot.
/// </summary>
public sealed partial class EnemyRaadGyrodromeStructure : Component, Stuneable, Poolable
{
    private const float BeyondLastSpot = 5;

    [Setting("spawn?.maxUnits?")] public int maxUnits = 3;
    public Template vehicleTemplate = null!;

    /// <summary>The parking spots.</summary>
    public List<SceneObject> spawnPositions = [];

    /// <summary>The time since the last vehicle came out.</summary>
    [Setting("spawn?.cooldown?")] public readonly Accumulator cooldown = new() { total = 5 };

    /// <summary>The time since a vehicle was missing.</summary>
    [Setting("spawn?.minCooldownAfterDeath?")] public readonly Accumulator cooldownAfterUnitDeath = new() { total = 3 };

    private readonly PoolableReferenceList<EnemyRaadVehicleInactiveBehaviour> vehicles = new();
    private readonly List<EnemyRaadVehicleInactiveBehaviour> found = [];
    private EnemyRaadGyrodromeVehiclesSearcher vehiclesSearcher = null!;
    private SpawnUnitsActionScript spawnVehicleAction = null!;
    private TargetableBehaviour targetable = null!;
    private PoolableGameObjectStructReference waiting; // the vehicle behind the door
    private IntLock spawnLock;
    private float findRange;

    public void EnableSpawn() => spawnLock.Unlock();

    public void DisableSpawn() => spawnLock.Lock();

    /// <summary>The first vehicle doesn't have to wait for its time.</summary>
    public void BuildAtOnce()
    {
        cooldown.Fill();
        cooldownAfterUnitDeath.Fill();
    }

    public void Stun() => DisableSpawn();

    public void RemoveStun() => EnableSpawn();

    public void OnPooled()
    {
        DropWaiting();
        vehicles.Clear();
        spawnLock.Reset();
        cooldown.Deplete();
        cooldownAfterUnitDeath.Deplete();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        spawnVehicleAction = Get<SpawnUnitsActionScript>()!;
        vehiclesSearcher = new EnemyRaadGyrodromeVehiclesSearcher(targetable);
        Get<HealthBehaviour>()?.EventDeath.Add(_ => DropWaiting());
        foreach (var spot in spawnPositions) findRange = Math.Max(findRange, DistanceTo(spot) + BeyondLastSpot);
        if (spawnPositions.Count > 0) return;
        Log.Error("A Gyrodrome needs a place where its vehicles can park: it builds none.", this);
        DisableSpawn();
    }

    protected override void OnPhysicsStep()
    {
        if (spawnLock.IsLocked || spawnPositions.Count == 0 || !targetable.IsAlive()) return; // the door would open in its rubble
        cooldown.Increase(Time.Delta);
        cooldownAfterUnitDeath.Increase(Time.Delta);
        vehicles.RemoveUnreferenced();
        if (vehicles.Count >= maxUnits) cooldownAfterUnitDeath.Deplete();
        else if (cooldown.IsFull() && cooldownAfterUnitDeath.IsFull()) SpawnNext();
    }

    private void SpawnNext()
    {
        vehicles.Clear();
        found.Clear();
        vehiclesSearcher.CollectVehiclesInArea(targetable.GetPosition(), findRange, found);
        vehicles.Add(found);
        if (vehicles.Count >= maxUnits || spawnVehicleAction.HasPendingUnit) return;
        var spot = FindFreeSpot();
        var vehicle = spot == null ? null : PoolManager.Spawn(vehicleTemplate);
        if (vehicle == null) return;
        vehicles.Add(vehicle.Get<EnemyRaadVehicleInactiveBehaviour>()!);
        Hand(vehicle);
        spawnVehicleAction.spawnPosition = spot!;
        spawnVehicleAction.SpawnUnit(vehicle);
        waiting.Reference = vehicle;
        cooldown.Reset();
        cooldownAfterUnitDeath.Reset();
    }

    /// <summary>The vehicle gets the building's current owner, who may have changed.</summary>
    private void Hand(SceneObject vehicle)
    {
        var body = vehicle.GetInChildren<TargetableBehaviour>()!;
        body.ChangePlayer(targetable.player);
        if (targetable.group != 0) body.group = targetable.group;
    }

    private SceneObject? FindFreeSpot()
    {
        var first = Rng.Range(0, spawnPositions.Count);
        for (var i = 0; i < spawnPositions.Count; i++)
        {
            var spot = spawnPositions[(first + i) % spawnPositions.Count];
            if (!vehiclesSearcher.ExistsVehiclesNearPosition(spot.Transform.Position.ToVector2())) return spot;
        }
        return null;
    }

    private void DropWaiting()
    {
        if (waiting.Reference is { } vehicle && !vehicle.ActiveSelf) PoolManager.ReturnToPoolOrDestroy(vehicle);
        waiting.Reference = null;
    }

    private float DistanceTo(SceneObject spot) => Vector2.Distance(Transform.Position.ToVector2(), spot.Transform.Position.ToVector2());
}
