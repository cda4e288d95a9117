using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Makes a spawner of the scene send one enemy, and assigns a zone to it.</summary>
public sealed class EnemySpawnerBehaviour : Component
{
    public string enemyName = "EnemyFellwrightVilerunner";
    public string spawnerName = "EnemyFellwrightSpawner";
    public string patrolZoneName = "PatrolZone";

    private IWaveSpawner spawner = null!;
    private EnemiesPatrolZoneBehaviour patrolZone = null!;

    public void SpawnEnemy() => SpawnEnemy(null, null);

    /// <summary>The values are also used for later calls without them.</summary>
    public void SpawnEnemy(string? name, EnemiesPatrolZoneBehaviour? zone)
    {
        if (name != null) enemyName = name;
        if (zone != null) patrolZone = zone;
        var unit = spawner.SpawnUnit(new WaveSpawn(enemyName, 0, 0));
        if (unit != null) unit.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(patrolZone);
    }

    protected override void OnCreate()
    {
        spawner = Find<IWaveSpawner>(spawnerName);
        patrolZone = Find<EnemiesPatrolZoneBehaviour>(patrolZoneName);
    }

    private static T Find<T>(string name) where T : class
    {
        var found = SceneObject.Find(name);
        return (found == null ? null : found.Get<T>()) ?? throw new InvalidOperationException($"The scene has no {typeof(T).Name} called \"{name}\".");
    }
}
