using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>The enemy spawners of a stage by name. It lies below the world.</summary>
public class SpawnersManager : Component
{
    private readonly Dictionary<string, Spawner> spawners = [];

    /// <summary>A structure that sends enemies was built anew.</summary>
    public Event<Spawner> EventSpawnerRespawned { get; } = new();

    /// <summary>Takes the place of one that had the name before.</summary>
    public void RegisterSpawner(string name, Spawner spawner) => spawners[name] = spawner;

    public void UnregisterSpawner(string name) => spawners.Remove(name);

    public Spawner? GetSpawner(string name) => spawners.GetValueOrDefault(name) is { Exists: true } spawner ? spawner : null;

    /// <summary>Appends them.</summary>
    public void GetSpawners(List<Spawner> into)
    {
        foreach (var spawner in spawners.Values)
            if (spawner != null) into.Add(spawner);
    }

    public void OnSpawnerRespawned(Spawner spawner) => EventSpawnerRespawned.Raise(spawner);
}
