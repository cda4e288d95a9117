namespace Quellmarch.Units;

/// <summary>Creates units by name for all spawners of a scene. It is on the object "WorldCreepSpawner".</summary>
public sealed class CreepSpawnerBehaviour : Component, IWaveSpawner
{
    public UnitTemplateProviderAsset unitTemplateProvider = null!;

    private readonly Dictionary<string, Template?> cachedTemplates = []; // including unknown names

    public SceneObject? SpawnUnit(WaveSpawn spawn) => SpawnEnemy(spawn.creep);

    /// <summary>Null if there is no such unit.</summary>
    public SceneObject? SpawnEnemy(string unitName) => GetTemplate(unitName) is { } template ? PoolManager.Spawn(template) : null;

    public Template? GetTemplate(string unitName)
    {
        if (cachedTemplates.TryGetValue(unitName, out var template)) return template;
        template = unitTemplateProvider.GetUnitTemplate(unitName);
        if (template == null) Log.Error($"There is no unit \"{unitName}\"", this);
        return cachedTemplates[unitName] = template;
    }
}
