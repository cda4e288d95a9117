namespace Quellmarch.Units;

/// <summary>A spawner in a building that opens and closes.</summary>
public sealed class AnimatedSpawner : Spawner
{
    /// <summary>If none is set, the one on the same object is used.</summary>
    public SpawnerStructure? spawnerStructure;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (spawnerStructure == null) spawnerStructure = Get<SpawnerStructure>();
    }

    protected override void OnEnemySpawned(SceneObject unit)
    {
        base.OnEnemySpawned(unit);
        if (spawnerStructure != null) spawnerStructure.Spawn(unit);
    }

    protected override void OnSpawnPackStarted(int packInstanceNumber)
    {
        base.OnSpawnPackStarted(packInstanceNumber);
        if (spawnerStructure != null) spawnerStructure.Open();
    }

    protected override void OnSpawnPackCompleted()
    {
        if (spawnerStructure != null) spawnerStructure.Close();
    }
}
