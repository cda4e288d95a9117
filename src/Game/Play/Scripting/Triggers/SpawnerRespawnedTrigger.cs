using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when a destroyed spawner has been rebuilt. That is a new object, so it is recognized by its name.</summary>
public sealed class SpawnerRespawnedTrigger : Trigger
{
    public SceneObject? spawnerObject;

    private string spawnerName = "";
    private SceneObject? activatorObject;
    private SpawnersManager? spawnersManager;

    public override SceneObject? GetActivatorObject() => activatorObject;

    protected override void OnStart()
    {
        if (spawnerObject != null) spawnerName = spawnerObject.Name;
        var world = UniqueGameObjects.GetWorld();
        spawnersManager = world == null ? null : world.SpawnersManager;
        if (spawnersManager != null) spawnersManager.EventSpawnerRespawned.Add(OnRespawned);
    }

    protected override void OnDestroy()
    {
        if (spawnersManager != null) spawnersManager.EventSpawnerRespawned.Remove(OnRespawned);
    }

    private void OnRespawned(Spawner spawner)
    {
        if (!Enabled || !Object.ActiveInScene || spawner.Object.Name != spawnerName) return;
        activatorObject = spawner.Object;
        RaiseTriggerEvent();
    }
}
