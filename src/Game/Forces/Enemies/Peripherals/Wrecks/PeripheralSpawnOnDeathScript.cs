using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Leaves a wreck where its machine dies. For a building, it leaves remains that others can rebuild.</summary>
public sealed class PeripheralSpawnOnDeathScript : Component, IConfigurationReceiver
{
    public Template? deadBodyTemplate;

    /// <summary>How many seconds the wreck stays.</summary>
    public float deadBodyTime = 15;

    /// <summary>Turned off for a machine that was already revived from a wreck.</summary>
    [PerUse] public bool spawnEnabled = true;

    /// <summary>Turned off for machines that report the end of their death themselves.</summary>
    public bool spawnAtDeath = true;

    /// <summary>The unit is a wreck from the beginning.</summary>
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
        isAble = false; // there is no wreck if the time is missing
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
