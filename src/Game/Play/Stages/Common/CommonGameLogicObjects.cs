using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A stage's spawners and triggers, for scripts that switch all of them on or off together.</summary>
public sealed class CommonGameLogicObjects
{
    private readonly List<Spawner> cachedSpawners = [];

    public SceneObject? triggersParent;

    /// <summary>Finds the active spawners below an object. They replace those found before.</summary>
    public void CollectSpawners(SceneObject spawnersParent)
    {
        cachedSpawners.Clear();
        spawnersParent.GetAllInChildren(cachedSpawners);
    }

    public void CollectTriggers(SceneObject triggersParent) => this.triggersParent = triggersParent;

    public void SetSpawnersEnabled(bool enabled) => cachedSpawners.ForEach(spawner => spawner.Enabled = enabled);

    public void SetTriggersEnabled(bool enabled)
    {
        if (triggersParent != null) triggersParent.SetActive(enabled);
    }
}
