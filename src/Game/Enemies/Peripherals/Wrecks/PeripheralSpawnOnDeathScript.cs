using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Leaves a wreck where its machine fell, or the remains of a building, from which others build it anew.</summary>
public class PeripheralSpawnOnDeathScript : Component, IConfigurationReceiver
{
    public Template? deadBodyTemplate;

    /// <summary>Seconds that the wreck lies.</summary>
    public float deadBodyTime = 15;

    /// <summary>Off for a machine that was a wreck already.</summary>
    [PerUse] public bool spawnEnabled = true;

    /// <summary>Off for a machine that says itself when it has broken down.</summary>
    public bool spawnAtDeath = true;

    /// <summary>There is a wreck from the start on.</summary>
    public bool startDestroyed;

    private TargetableBehaviour? targetable;
    private HealthBehaviour? health;
    private bool isAble = true;

    public bool IsResurrected => !spawnEnabled;

    public void SpawnDeadBody()
    {
        if (deadBodyTemplate == null || !spawnEnabled || !isAble) return;
        var remains = PoolManager.Spawn(deadBodyTemplate);
        if (remains == null) return;
        remains.Transform.Place(Transform.Position with { Z = 0 });
        var body = remains.Get<PeripheralDeadBodyScript>();
        if (body != null) body.Configure(targetable == null ? UnitSize.Undefined : targetable.unitSize, deadBodyTime);
        var building = remains.Get<PeripheralStructureRemainsScript>();
        if (building != null) building.Configure(Object);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("spawnOnDeath", null) is not { } block) return;
        isAble = false;
        deadBodyTime = block.GetFloat("timeToLive");
        isAble = true;
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        health = targetable != null && targetable.health != null ? targetable.health : Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnStart()
    {
        if (startDestroyed) SpawnDeadBody();
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (spawnAtDeath && !dead.IsDeathAnimationDisabled) SpawnDeadBody();
    }
}
