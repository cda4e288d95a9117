using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// A portal of the Raad. It opens when its spawner has units to send, charges, lets them out, and closes some time after the last one. It
/// can only be hurt while it is open. If its death is switched off, it only closes when it is destroyed, and is repaired before it opens
/// again. Otherwise it disappears permanently, also when its work is done.
/// </summary>
public sealed partial class EnemyRaadSpawnerStructure : SpawnerStructure, Stuneable, Poolable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string animationOpenClip = "", animationChargingLoopClip = "", animationSpawnStartClip = "", animationSpawnLoopClip = "";
    [NameOf("clip")] public string animationCloseClip = "", animationInactiveLoopClip = "";

    /// <summary>The time before it can open again.</summary>
    [Setting("cooldown?")] public readonly Accumulator cooldown = new() { total = 5 };

    /// <summary>The time from opening until the first unit comes out.</summary>
    [Setting("startSpawnDelay?")] public readonly Accumulator startSpawnDelay = new() { total = 2 };

    /// <summary>The time from the last unit until it closes.</summary>
    [Setting("endSpawnDelay?")] public readonly Accumulator endSpawnDelay = new() { total = 3 };

    /// <summary>Where units come out.</summary>
    public Vector3 offsetStartPosition = new(0, -5, 0);
    public ParticleConfigurationAsset? spawnParticleConfiguration;
    [NameOf("sound")] public string appearSoundName = "", openSoundName = "", spawnSoundName = "", closeSoundName = "";

    /// <summary>Repairs the portal as soon as it has closed.</summary>
    public bool healOnClose;

    private readonly Action<SpriteAnimator, Clip> onCompleted;
    private IAudiable appearSound = null!, openSound = null!, spawnSound = null!, closeSound = null!;
    private HealthBehaviour? health;
    private TargetableBehaviour? targetable;
    private Spawner? spawner;
    private DeathActionScript? deathAction;
    private bool inactive, preSpawn, leavesOnClose;

    public EnemyRaadSpawnerStructure() => onCompleted = OnCompleted;

    /// <summary>True if someone has come out since it last opened.</summary>
    public bool SpawnedUnit { get; private set; }

    public Spawner? GetSpawner() => spawner;

    /// <summary>True if it has units to send, now or later.</summary>
    public bool IsSpawning() => spawner != null && (spawner.IsSpawning() || spawner.HasRemainingWaves());

    public override bool IsOpening() => animator.IsPlaying(animationOpenClip);

    public override bool IsClosing() => animator.IsPlaying(animationCloseClip);

    /// <summary>Sets whether it disappears permanently when it is destroyed.</summary>
    public void SetDeathEnabled(bool enabled)
    {
        if (deathAction == null) deathAction = Get<DeathActionScript>();
        if (deathAction != null) deathAction.Enabled = enabled;
    }

    /// <summary>A destroyed portal has to be repaired first.</summary>
    public override void Open()
    {
        if (inactive && (health == null || health.IsAlive())) SetActive();
    }

    /// <summary>Does nothing, because the portal closes by itself.</summary>
    public override void Close() { }

    public override void Spawn(SceneObject unit)
    {
        unit.Transform.Place(Transform.Position + offsetStartPosition);
        ShowArrival(unit);
        spawnSound.Play(Transform);
        SpawnedUnit = true;
    }

    public void Stun()
    {
        Enabled = false;
        animator.Pause();
    }

    public void RemoveStun()
    {
        Enabled = true;
        animator.Resume();
    }

    public void OnSpawned() => BeginClosed();

    public void OnPooled()
    {
        SetDeathEnabled(false);
        RemoveStun();
        if (health != null) health.SetToMax();
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        targetable = Get<TargetableBehaviour>();
        spawner = Get<Spawner>();
        SetDeathEnabled(false);
        if (health != null) health.EventDeath.Add(OnDeath);
        animator.Completed.Add(onCompleted);
        appearSound = new AudioHandlerSoundGroup(appearSoundName);
        openSound = new AudioHandlerSoundGroup(openSoundName);
        spawnSound = new AudioHandlerSoundGroup(spawnSoundName);
        closeSound = new AudioHandlerSoundGroup(closeSoundName);
    }

    /// <summary>This can't be done later, because its creator may open it in the first step.</summary>
    protected override void OnAssembled() => BeginClosed();

    protected override void OnPhysicsStep()
    {
        if (inactive) WaitForPack();
        else if (preSpawn)
        {
            startSpawnDelay.Increase(Time.Delta);
            if (startSpawnDelay.IsFull()) StartSpawn();
        }
        else if (IsSpawning()) endSpawnDelay.Reset();
        else
        {
            endSpawnDelay.Increase(Time.Delta);
            if (endSpawnDelay.IsFull()) SetInactive();
        }
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
        animator.Completed.Remove(onCompleted);
    }

    private void WaitForPack()
    {
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        if (health != null && !health.IsAlive()) health.SetToMax();
        if (IsSpawning()) SetActive();
    }

    private void SetActive()
    {
        SetReachable(true);
        (inactive, preSpawn, leavesOnClose) = (false, true, false);
        if (spawner != null) spawner.Pause();
        startSpawnDelay.Reset();
        endSpawnDelay.Reset();
        Play(animationOpenClip);
        appearSound.Play(Transform);
    }

    private void StartSpawn()
    {
        if (spawner != null) spawner.Resume();
        preSpawn = false;
        Play(animationSpawnStartClip);
        openSound.Play(Transform);
    }

    private void SetInactive()
    {
        leavesOnClose = deathAction != null && deathAction.Enabled && (health == null || health.IsAlive());
        Shut();
        Play(animationCloseClip);
        closeSound.Play(Transform);
    }

    private void BeginClosed()
    {
        leavesOnClose = false;
        Shut();
        Play(animationInactiveLoopClip);
    }

    private void Shut()
    {
        SetReachable(false);
        if (spawner != null)
        {
            spawner.Stop();
            spawner.Pause();
        }
        (inactive, preSpawn) = (true, false);
        cooldown.Reset();
        startSpawnDelay.Reset();
        SpawnedUnit = false; // comes last, because listeners to its removal still read it
    }

    private void SetReachable(bool on)
    {
        if (targetable != null) targetable.Enabled = on;
        if (health != null) health.LifebarVisible = on;
    }

    private void OnDeath(HealthBehaviour dead) => SetInactive();

    private void OnCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == animationOpenClip) Play(animationChargingLoopClip);
        else if (clip.Name == animationSpawnStartClip) Play(animationSpawnLoopClip);
        else if (clip.Name == animationCloseClip) OnClosed();
    }

    private void OnClosed()
    {
        if (healOnClose && health != null) health.SetToMax();
        Play(animationInactiveLoopClip);
        if (leavesOnClose) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void ShowArrival(SceneObject unit)
    {
        if (spawnParticleConfiguration == null || targetable != null && !targetable.IsOnScreen) return;
        var place = unit.Get<TargetableBehaviour>() is { } arrived ? arrived.GetTargetPoint3d() : unit.Transform.Position;
        ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, spawnParticleConfiguration);
    }

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
