using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>
/// Creates enemies on the battlefield. Stages request packs, which it handles one after the other. Each request has its own number,
/// with which the spawner reports that all of its units have appeared.
/// </summary>
public partial class Spawner : Component, IWaveSpawner, Poolable
{
    /// <summary>The number used if nothing was sent.</summary>
    public const int PackInstanceNumberNone = -1;

    private static int lastPackInstanceNumber = 1; // shared by all spawners

    /// <summary>Units appear at the start of their lane instead of at the spawner.</summary>
    public bool spawnInPathStart = true;

    /// <summary>The first destination of units that appear outside the walkable ground.</summary>
    public SceneObject? spawnPoint;

    /// <summary>The owner of the units, if the spawner itself has none.</summary>
    [NameOf("player")] public string playerName = "";

    /// <summary>Creates no units while the player has reached the unit limit.</summary>
    public bool checkPlayerSpawnControl = true;

    private readonly List<IWave> waves = [];
    private IWave? activeWave;
    private IWaveSpawner? spawner;
    private HealthBehaviour? health;
    private TargetableBehaviour? targetable;
    private World? world;
    private int currentPackInstanceNumber;
    private bool started, paused;

    static Spawner() => GameLoop.OnReset(static () => lastPackInstanceNumber = 1);

    /// <summary>Passes the number of the request.</summary>
    public Event<Spawner, int, SceneObject> EventObjectSpawned { get; } = new();
    public Event<Spawner, int> EventPackInstanceSpawnStarted { get; } = new();

    /// <summary>Raised when all units of a request have appeared.</summary>
    public Event<Spawner, int> EventPackInstanceSpawnCompleted { get; } = new();

    /// <summary>Raised when the spawner drops its remaining tasks.</summary>
    public Event<Spawner> EventStopped { get; } = new();

    public HealthBehaviour? Health => health;

    /// <summary>Also true if the spawner can't be destroyed.</summary>
    public bool IsAlive() => health == null || health.IsAlive();

    public bool IsHurt() => health != null && health.currentHealth < health.initHealth;

    public bool IsSpawning() => started;

    public bool HasRemainingWaves() => waves.Count > 0;

    public IWave? GetNextWave() => waves.Count > 0 ? waves[0] : null;

    /// <summary>How many units of a request have yet to appear.</summary>
    public int CountToCome(int packInstanceNumber)
    {
        var count = 0;
        foreach (var wave in waves)
            if (wave.packInstanceId == packInstanceNumber) count += wave.UnitsToCome;
        return count;
    }

    public void RemoveWave(IWave wave) => waves.Remove(wave);

    public void Pause() => paused = true;

    public void Resume() => paused = false;

    /// <summary>Drops all remaining tasks.</summary>
    public void Stop()
    {
        waves.Clear();
        (activeWave, started) = (null, false);
        EventStopped.Raise(this);
    }

    public int StartPack(Pack pack) => StartPack(pack, 1, Utils.NO_PATH, Utils.NO_PATROL_ZONE, onlyPatrol: false, 0);

    /// <summary>
    /// Sends a pack several times: along a path, to a zone, or to a zone at the end of the path. Returns the number of the request,
    /// or <see cref="PackInstanceNumberNone"/> if no unit will appear.
    /// </summary>
    public int StartPack(Pack pack, int count, int pathId, string? patrolId, bool onlyPatrol, int group)
    {
        if (count <= 0 || !CanSend(pack)) return PackInstanceNumberNone;
        waves.AddRange(Prepare(pack, count, pathId, patrolId, onlyPatrol, group));
        return Begin();
    }

    /// <summary>Sends a pack straight to a zone, before everything else that still waits here.</summary>
    public int StartPackFirst(Pack pack, string patrolId)
    {
        if (!CanSend(pack)) return PackInstanceNumberNone;
        waves.InsertRange(activeWave == null ? 0 : 1, Prepare(pack, 1, Utils.NO_PATH, patrolId, onlyPatrol: true, 0));
        return Begin();
    }

    public int SpawnWave(IWave wave)
    {
        wave.packInstanceId = lastPackInstanceNumber;
        waves.Add(wave);
        return Begin();
    }

    /// <summary>Adds a pause in seconds after the current tasks. An idle spawner pauses before its next task.</summary>
    public void Delay(float time) => waves.Add(new WaveDelay(time) { packInstanceId = lastPackInstanceNumber++ });

    public void OnPooled() => Stop();

    protected virtual void OnEnemySpawned(SceneObject unit) => EventObjectSpawned.Raise(this, currentPackInstanceNumber, unit);

    protected virtual void OnSpawnPackStarted(int packInstanceNumber) => EventPackInstanceSpawnStarted.Raise(this, packInstanceNumber);

    /// <summary>Called when there are no tasks left.</summary>
    protected virtual void OnSpawnPackCompleted() { }

    protected override void OnCreate()
    {
        targetable = GetInChildren<TargetableBehaviour>();
        world = UniqueGameObjects.GetWorld();
        health = Get<HealthBehaviour>();
    }

    protected override void OnEnable()
    {
        if (!Exists(spawner)) spawner = UniqueGameObjects.GetCreepSpwaner();
    }

    protected override void OnPhysicsStep()
    {
        if (!started || paused || !IsAlive() || world is { Exists: true, isTruce: true }) return;
        if (activeWave != null)
        {
            activeWave.ProcessWave(Time.Delta, this);
            if (activeWave is not { isFinished: true }) return; // a handler may have stopped this spawner
            waves.Remove(activeWave);
            activeWave = null;
            FinishWave();
        }
        else if (waves.Count > 0) WaitForWave(waves[0]);
    }

    protected override void OnDestroy() => Stop();

    private bool CanSend(Pack pack) => IsAlive() && IsActiveAndEnabled && pack.packVariation.Count > 0;

    private static List<PackWave> Prepare(Pack pack, int count, int pathId, string? patrolId, bool onlyPatrol, int group)
    {
        var prepared = new List<PackWave>();
        // These units respond to attacks together.
        var patrolChase = string.IsNullOrEmpty(patrolId) ? null : new SceneObject(nameof(PatrolChaseBehaviour)).Add<PatrolChaseBehaviour>();
        for (var i = 0; i < count; i++)
            foreach (var wave in pack.packVariation[Rng.Range(0, pack.packVariation.Count)].gameWaves)
                prepared.Add(new PackWave(wave.time, wave.spawns, pathId, patrolId, onlyPatrol,
                    patrolChase) { group = group, packInstanceId = lastPackInstanceNumber });
        return prepared;
    }

    private int Begin()
    {
        started = true;
        var number = lastPackInstanceNumber++;
        OnSpawnPackStarted(number);
        return number;
    }

    private void WaitForWave(IWave next)
    {
        next.WaitForWave(Time.Delta);
        if (!next.isActive) return;
        activeWave = next;
        currentPackInstanceNumber = next.packInstanceId;
        next.StartWave();
    }

    private void FinishWave()
    {
        var finished = currentPackInstanceNumber;
        if (waves.Exists(wave => wave.packInstanceId == finished)) return; // scouts may come before the rest
        started = waves.Count > 0;
        if (started) currentPackInstanceNumber = waves[0].packInstanceId;
        EventPackInstanceSpawnCompleted.Raise(this, finished);
        if (!started) OnSpawnPackCompleted();
    }
}
