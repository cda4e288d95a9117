using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>With this upgrade, a dead member of the squad is sometimes replaced immediately.</summary>
public sealed partial class ArmyUpgradeRespawnScript : Component, IConfigurationReceiver, Poolable
{
    [Setting("upgrade_respawn.cooldown")] private readonly Accumulator activationCooldown = new(); // since the last activation
    [Setting("upgrade_respawn.enabled?")] private bool enabledRespawn;
    private SquadBehaviour squad = null!;
    private SquadRespawnActionScript squadRespawn = null!;
    [Setting("upgrade_respawn.delay")] private float spawnDelay;
    [Setting("upgrade_respawn.chance")] private float chance;

    /// <summary>Whether the last member that left the squad was replaced this way.</summary>
    public bool Respawned { get; private set; }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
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
