using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Units that appear one after the other.</summary>
public class Wave(float time, List<WaveSpawn> spawns) : IWave
{
    private int currentIndex;
    private bool isSkipped;

    public float time { get; } = time;

    /// <summary>Sorted by their times.</summary>
    public List<WaveSpawn> spawns { get; } = spawns;

    public float currentTime { get; private set; }
    public int packInstanceId { get; set; }
    public bool isActive { get; private set; }
    public bool isFinished { get; private set; }

    /// <summary>The group of its units; 0 uses that of the spawner.</summary>
    public int group { get; init; }

    public float RemainingTime => time - currentTime;

    public int UnitsToCome => spawns.Count - currentIndex;

    /// <summary>Null when all units have appeared.</summary>
    public WaveSpawn? GetCurrentWaveSpawn() => currentIndex < spawns.Count ? spawns[currentIndex] : null;

    public bool HasEnemiesForPath(int path) => spawns.Exists(spawn => GetPathIndex(spawn) == path);

    /// <summary>The wave begins in the next step.</summary>
    public void SkipWaitTime() => isSkipped = true;

    public void WaitForWave(float deltaTime)
    {
        currentTime += deltaTime;
        isActive |= isSkipped;
        if (currentTime < time) return;
        (isActive, currentTime) = (true, time);
    }

    public void StartWave() => currentTime = 0;

    public void ProcessWave(float deltaTime, IWaveSpawner spawner)
    {
        currentTime += deltaTime;
        // A unit that can't appear is skipped, so the index advances before the attempt.
        while (currentIndex < spawns.Count && spawns[currentIndex].time < currentTime) SpawnCreep(spawns[currentIndex++], spawner);
        isFinished = currentIndex >= spawns.Count;
    }

    protected virtual int GetPathIndex(WaveSpawn spawn) => spawn.pathIndex;

    protected virtual SceneObject? SpawnCreep(WaveSpawn spawn, IWaveSpawner spawner)
    {
        var unit = spawner.SpawnUnit(spawn);
        if (unit != null && group != 0 && unit.GetInChildren<TargetableBehaviour>() is { } targetable) targetable.group = group;
        return unit;
    }
}
