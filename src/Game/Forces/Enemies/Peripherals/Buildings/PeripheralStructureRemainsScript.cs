using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

public enum RemainState
{
    Active = 0,

    /// <summary>Reserved by a machine that is on its way there.</summary>
    Targeted = 1,
    Respawning = 2,
    Inactive = 3,
}

/// <summary>The remains of a machines' building. They stay here, out of sight, until a machine rebuilds it.</summary>
[Requires(typeof(PeripheralStructureRemainsModel))]
public sealed class PeripheralStructureRemainsScript : Component, Poolable
{
    private const float RebuildTime = 0.5f;

    /// <summary>The owner of the machines that can find the remains.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    private readonly Action takeAway, rebuild;
    private PeripheralStructureRemainsModel model = null!;
    private PeripheralStructureRemainsManagerScript? manager;
    private World? world;
    private SceneObject? respawnableStructure;

    public PeripheralStructureRemainsScript() => (takeAway, rebuild) = (TakeAway, Rebuild);

    public RemainState State { get; private set; }

    /// <summary>
    /// For a building that has just been destroyed, or was never intact. The building is removed once everyone has been notified of its
    /// death.
    /// </summary>
    public void Configure(SceneObject structure)
    {
        respawnableStructure = structure;
        var health = structure.Get<HealthBehaviour>();
        if (health != null && health.IsAlive()) health.SetFactor(0);
        else model.Collapse();
        Work.Call(this, 0, takeAway);
    }

    /// <summary>False if it was already in that state.</summary>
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

    /// <summary>For stories: the same, whoever asks for it.</summary>
    public void RespawnStructure(SceneObject source) => StartRespawning();

    /// <summary>If no one has rebuilt the building, it disappears with the remains.</summary>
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

    /// <summary>The player may be created later than the remains, so it looks until it finds one.</summary>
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
