using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>
/// Sends the long waves of a level, one after the other. It is on the same object as the creep spawner, and the level's configuration names
/// the file.
/// </summary>
[Requires(typeof(CreepSpawnerBehaviour))]
public sealed class WavesBehaviour : Component, IWaveSpawner
{
    private const string LevelObject = "LevelConfiguration";

    private List<Wave> waves = [];
    private Wave? activeWave;
    private int currentWaveIndex;
    private bool started;
    private CreepSpawnerBehaviour spawner = null!;

    /// <summary>Raised with the number of the wave and the seconds of waiting that were skipped.</summary>
    public Event<WavesBehaviour, int, float> OnWaveStarted { get; } = new();
    public Event<WavesBehaviour> OnWavesFinished { get; } = new();

    public void StartWaves() => started = true;

    public void StartWave(int waveId) => (currentWaveIndex, started) = (waveId, true);

    public bool HasRemainingWaves() => currentWaveIndex < waves.Count;

    public bool IsWaitingForWaves() => activeWave == null && HasRemainingWaves();

    public Wave? GetNextWave() => HasRemainingWaves() ? waves[currentWaveIndex] : null;

    /// <summary>The share of the wait that is left: 0 before the first wave, and 1 if there is nothing to wait for.</summary>
    public float TimeToNextWave()
    {
        if (!started) return 0;
        if (activeWave != null || GetNextWave() is not { } next) return 1;
        return next.time > 0 ? 1 - next.currentTime / next.time : 0;
    }

    public bool IsReadyWaveForPath(int path) => GetNextWave() is { } next && TimeToNextWave() != 1 && next.HasEnemiesForPath(path);

    /// <summary>Sends the next wave now, or starts the wait for the first one.</summary>
    public void SkipWaitTime()
    {
        if (!started) StartWaves();
        else if (activeWave != null) Log.Warning("Trying to skip wave wait time while a wave is active", this);
        else if (GetNextWave() is not { } next) Log.Warning("Trying to skip wave wait time when there is no next wave", this);
        else next.SkipWaitTime();
    }

    public SceneObject? SpawnUnit(WaveSpawn spawn)
    {
        var path = UniqueGameObjects.GetWorld()!.GetPath(spawn.pathIndex)
            ?? throw new ArgumentOutOfRangeException(nameof(spawn), $"There is no path {spawn.pathIndex}");
        var unit = spawner.SpawnUnit(spawn);
        if (unit == null) return null;
        var subpath = spawn.subpath == Utils.NO_SUBPATH ? Rng.Range(0, path.SubpathCount) : spawn.subpath;
        unit.Transform.Place(new Vector3(path.GetNode(subpath, 0), 0));
        unit.Get<FollowPathBehaviour>()?.SetNavigator(new SubpathNavigator(path.GetSubpath(subpath), spawn.pathIndex));
        return unit;
    }

    protected override void OnCreate()
    {
        spawner = Get<CreepSpawnerBehaviour>()!;
        var level = GameObjectExtensions.Find<LevelConfigurationBehaviour>(LevelObject);
        if (level == null || string.IsNullOrWhiteSpace(level.levelWavesName)) return;
        if (Assets.LoadText(level.levelWavesName) is { } file)
            waves = new WavesXMLParser($"{file.Name}.xml", static problem => Log.Error(problem.ToString())).Parse(file.Text);
        else Log.Error($"Missing file {level.levelWavesName}", this);
    }

    protected override void OnPhysicsStep()
    {
        if (!started) return;
        if (activeWave != null) Process(activeWave);
        else if (GetNextWave() is { } next) WaitFor(next);
    }

    private void Process(Wave wave)
    {
        wave.ProcessWave(Time.Delta, this);
        if (!wave.isFinished) return;
        activeWave = null;
        if (!HasRemainingWaves()) OnWavesFinished.Raise(this);
    }

    private void WaitFor(Wave next)
    {
        next.WaitForWave(Time.Delta);
        if (!next.isActive) return;
        activeWave = next;
        OnWaveStarted.Raise(this, currentWaveIndex++, next.RemainingTime);
        next.StartWave();
    }
}
