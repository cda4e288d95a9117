using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A stage's spawners and triggers, which its script switches on and off as a whole.</summary>
public sealed class CommonGameLogicObjects
{
    private readonly List<Spawner> cachedSpawners = [];

    public SceneObject? triggersParent;

    /// <summary>The active ones below it, in place of those from before.</summary>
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
