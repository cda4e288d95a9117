namespace Quellmarch.Units;

/// <summary>The enemy spawners of a stage by name. It is on an object below the world.</summary>
public sealed class SpawnersManager : Component
{
    private readonly Dictionary<string, Spawner> spawners = [];

    /// <summary>Raised when a structure that sends enemies was rebuilt.</summary>
    public Event<Spawner> EventSpawnerRespawned { get; } = new();

    /// <summary>Replaces an earlier spawner with the same name.</summary>
    public void RegisterSpawner(string name, Spawner spawner) => spawners[name] = spawner;

    public void UnregisterSpawner(string name) => spawners.Remove(name);

    public Spawner? GetSpawner(string name) => spawners.GetValueOrDefault(name) is { Exists: true } spawner ? spawner : null;

    /// <summary>Adds all spawners to the list.</summary>
    public void GetSpawners(List<Spawner> into)
    {
        foreach (var spawner in spawners.Values)
            if (spawner != null) into.Add(spawner);
    }

    public void OnSpawnerRespawned(Spawner spawner) => EventSpawnerRespawned.Raise(spawner);
}
