using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

public enum RemainState
{
    Active = 0,

    /// <summary>Reserved by somebody on his way to it.</summary>
    Targeted = 1,
    Respawning = 2,
    Inactive = 3,
}

/// <summary>What is left of a building of the machines, which waits here, out of sight, until one of them builds it anew.</summary>
[Requires(typeof(PeripheralStructureRemainsModel))]
public class PeripheralStructureRemainsScript : Component, Poolable
{
    private const float RebuildTime = 0.5f;

    /// <summary>Whose machines find it.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    private readonly Action takeAway, rebuild;
    private PeripheralStructureRemainsModel model = null!; // from its creation on
    private PeripheralStructureRemainsManagerScript? manager;
    private World? world;
    private SceneObject? respawnableStructure;

    public PeripheralStructureRemainsScript() => (takeAway, rebuild) = (TakeAway, Rebuild);

    public RemainState State { get; private set; }

    /// <summary>For a building that just fell, or was never whole. It goes once everybody has heard of its death.</summary>
    public void Configure(SceneObject structure)
    {
        respawnableStructure = structure;
        var health = structure.Get<HealthBehaviour>();
        if (health != null && health.IsAlive()) health.SetFactor(0);
        else model.Collapse();
        Work.Call(this, 0, takeAway);
    }

    /// <summary>False if it was in that state already.</summary>
    public bool ChangeState(RemainState state)
    {
        if (State == state) return false;
        State = state;
        return true;
    }

    public void StartRespawning()
    {
        if (!ChangeState(RemainState.Respawning)) return;
        model.StartReviving();
        Work.Call(this, RebuildTime, rebuild);
    }

    public void OnSpawned() { }

    /// <summary>The building goes with it if nobody has built it anew.</summary>
    public void OnPooled()
    {
        if (respawnableStructure != null) PoolManager.ReturnToPoolOrDestroy(respawnableStructure);
        respawnableStructure = null;
    }

    protected override void OnCreate()
    {
        world = UniqueGameObjects.GetWorld();
        model = Get<PeripheralStructureRemainsModel>()!;
    }

    protected override void OnEnable() => State = RemainState.Active;

    protected override void OnDisable()
    {
        State = RemainState.Inactive;
        if (manager != null) manager.UnregisterRemain(this);
        manager = null;
    }

    /// <summary>Players may come later than what they leave.</summary>
    protected override void OnPhysicsStep()
    {
        if (manager != null || world == null) return;
        var player = world.GetPlayerController(team);
        if (player == null) return;
        manager = player.Get<PeripheralStructureRemainsManagerScript>();
        if (manager != null) manager.RegisterRemain(this);
    }

    private void TakeAway()
    {
        if (respawnableStructure != null) respawnableStructure.Get<PoolableBehaviour>()!.EndUse();
    }

    private void Rebuild()
    {
        var structure = respawnableStructure;
        respawnableStructure = null;
        if (structure != null)
        {
            structure.Get<PoolableBehaviour>()!.BeginUse();
            structure.Transform.Place(Transform.Position);
            Announce(structure);
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Announce(SceneObject structure)
    {
        var spawner = structure.Get<Spawner>();
        if (spawner == null || world == null || world.SpawnersManager == null) return;
        world.SpawnersManager.RegisterSpawner(structure.Name, spawner);
        world.SpawnersManager.OnSpawnerRespawned(spawner);
    }
}
