using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>Units that come one after the other.</summary>
public class Wave(float time, List<WaveSpawn> spawns) : IWave
{
    private int currentIndex;
    private bool isSkipped;

    public float time { get; } = time;

    /// <summary>In the order of their times.</summary>
    public List<WaveSpawn> spawns { get; } = spawns;

    public float currentTime { get; private set; }
    public int packInstanceId { get; set; }
    public bool isActive { get; private set; }
    public bool isFinished { get; private set; }

    /// <summary>What its units belong to; 0 leaves that to the spawner.</summary>
    public int group { get; init; }

    public float RemainingTime => time - currentTime;

    /// <summary>Null when all have come.</summary>
    public WaveSpawn? GetCurrentWaveSpawn() => currentIndex < spawns.Count ? spawns[currentIndex] : null;

    public bool HasEnemiesForPath(int path) => spawns.Exists(spawn => GetPathIndex(spawn) == path);

    /// <summary>It begins with the next step.</summary>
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
        // Whoever can't come is left out, so the next one counts before this one is tried.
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
