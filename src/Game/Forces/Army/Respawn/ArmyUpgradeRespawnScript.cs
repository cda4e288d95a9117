using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>With this upgrade, a dead member of the squad is sometimes replaced immediately.</summary>
public class ArmyUpgradeRespawnScript : Component, IConfigurationReceiver, Poolable
{
    private readonly Accumulator activationCooldown = new(); // since the last activation
    private bool enabledRespawn;
    private SquadBehaviour squad = null!;
    private SquadRespawnActionScript squadRespawn = null!;
    private float spawnDelay, chance;

    /// <summary>Whether the last member that left the squad was replaced this way.</summary>
    public bool Respawned { get; private set; }

    public void OnConfiguration(Configuration configuration)
    {
        var upgrade = configuration.GetConfiguration("upgrade_respawn");
        enabledRespawn = upgrade.GetBool("enabled", enabledRespawn);
        activationCooldown.total = upgrade.GetFloat("cooldown");
        spawnDelay = upgrade.GetFloat("delay");
        chance = upgrade.GetFloat("chance");
        activationCooldown.Fill();
    }

    public void OnSpawned() => Respawned = false;

    public void OnPooled() => activationCooldown.Fill();

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        squadRespawn = Get<SquadRespawnActionScript>()!;
        squad.EventUnitRemoved.Add(HandleUnitRemoved);
    }

    protected override void OnDestroy() => squad.EventUnitRemoved.Remove(HandleUnitRemoved);

    protected override void OnPhysicsStep() => activationCooldown.Increase(Time.Delta);

    private void HandleUnitRemoved(SquadBehaviour squad, SquadMemberBehaviour member)
    {
        Respawned = false;
        if (!enabledRespawn || !squad.HasUnits() || !activationCooldown.IsFull()) return;
        if (member.Object.GetHealthComponent() is { } health && health.IsAlive()) return;
        if (Rng.Range(0f, 100f) > chance) return;
        activationCooldown.Deplete();
        squadRespawn.SetSpecialRespawn(spawnDelay);
        Respawned = true;
    }
}
