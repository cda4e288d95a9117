/*
 * Keeps two queues, targets for enemies and bodyTargets for wrecks, and sends units to them at the
 * pace of spawnCooldown. RunPassive fills the queues and sets isActive once the other actions give
 * way, then Run drops dead enemies, decides whether the wrecks are done and calls RunSpawner. The
 * shootingBody flag picks the queue and puts wrecks first while it is set. SpawnUnit sets
 * spawningUnit and the end of the spawn clip clears it, which starts the wait before the hatch
 * closes.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Sends small machines out of a hatch. They go for the enemies in range, each for the next one in turn. If there are no enemies, they go
/// for wrecks. Once it has started with wrecks, it finishes all of them before it returns to enemies.
/// </summary>
public sealed partial class PeripheralTaskMasterSpawnerAttackActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver, RangeAttack
{
    private const float DoorTime = 0.1f; // extra time before the hatch closes after a unit

    public int maxTargetCount = 5;
    public readonly Accumulator findTargetCooldown = new() { total = 2 };
    [Setting("spawn_attack?.delayBetweenSpawns?")] public readonly Accumulator spawnCooldown = new() { total = 1 };

    /// <summary>The maximum number of units that attack enemies at the same time.</summary>
    [Setting("spawn_attack?.unitCount?")] public int maxUnitCount = 5;

    /// <summary>Only for enemies. Wrecks can be closer.</summary>
    public readonly Range attackRange = new();

    /// <summary>The time between two searches for wrecks.</summary>
    public readonly Accumulator shootBodyCooldown = new() { total = 3.5f };

    /// <summary>How many units it sends to wrecks before it pauses.</summary>
    [Setting("spawn_attack?.maxReviveBodyCount?")] public int maxBodyShots = 3;

    [NameOf("clip"), EndAwaited] public string spawnAnimationName = "peripherals_taskmaster_spawn_drone";

    /// <summary>Shows the closed hatch.</summary>
    [NameOf("clip")] public string idleAnimationName = "peripherals_taskmaster_idle";

    /// <summary>
    /// tempTargets only holds the results during a search and is emptied afterwards. targets keeps
    /// the first maxTargetCount of them.
    /// </summary>
    private readonly List<TargetableBehaviour> targets = [], tempTargets = [];
    private readonly List<PeripheralDeadBodyScript> bodyTargets = [];
    private readonly Accumulator closeDoorCooldown = new() { total = 0.5f };
    private readonly Accumulator closeDoorAfterBodyTargetSpawn = new() { total = 1 };
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new() { ignoreBarriers = true };
    private readonly TargetComparerByDistance targetComparer = new();

    private Clip spawnClip = null!, idleClip = null!;
    private SpriteAnimator animator = null!;
    private TargetableBehaviour targetable = null!;
    private World? world;
    private PeripheralsDeadBodiesManager? deadBodiesManager;
    /// <summary>
    /// Index of the enemy that was served last. It starts at -1 so that the first unit goes to
    /// index 0. With three targets it runs 0, 1, 2, 0, and the modulo in RunSpawner keeps it in
    /// range when the list shrinks.
    /// </summary>
    private int lastTarget = -1;
    private int currentBodyShots;
    private bool spawningUnit, shootingBody;

    private Vector2 Place => Transform.Position.ToVector2();

    /// <summary>
    /// With a limit of 3, this is true after the third unit, even if wrecks are left in the list.
    /// </summary>
    private bool AreBodiesServed => currentBodyShots >= maxBodyShots || bodyTargets.Count == 0;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        // Comes before the return below, so units that are already out still disappear when the
        // range is 0 or the player can't spawn more.
        SendIdleUnitsAway();
        if (attackRange.maxRange <= 0 || !MaySpawn()) return;
        findTargetCooldown.Increase(Time.Delta);
        shootBodyCooldown.Increase(Time.Delta);
        if (findTargetCooldown.IsFull() && targetable.CanAttack) FindTargets();
        // Runs after the search for enemies, so enemies found in this same step keep it from
        // turning to wrecks.
        if (shootBodyCooldown.IsFull() && targets.Count == 0) FindBodies();
        if ((targets.Count > 0 || shootingBody) && !isActive && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (!isActive || !targetable.IsAlive()) return false;
        closeDoorAfterBodyTargetSpawn.Increase(Time.Delta);
        closeDoorCooldown.Increase(Time.Delta);
        // The clip check leaves other animations alone and keeps the idle clip from being
        // restarted in each step.
        if (closeDoorCooldown.IsFull() && !spawningUnit && animator.CurrentClip == spawnClip) animator.Play(idleClip);
        DropDeadTargets();
        // Wrecks keep priority for at least a second after the last unit sent to one. After that,
        // an empty list ends it, and so does a used-up limit if enemies are waiting.
        if (shootingBody && closeDoorAfterBodyTargetSpawn.IsFull() && (bodyTargets.Count == 0 || AreBodiesServed && targets.Count > 0)) shootingBody = false;
        if (shootingBody || targets.Count > 0)
        {
            // Needs shootingBody or at least one target, because RunSpawner otherwise takes a
            // modulo by targets.Count, which would be zero.
            RunSpawner();
            return true;
        }
        StopRunning();
        return false;
    }

    /// <summary>
    /// Empties both queues and the count of wreck units, so the next run depends on new searches.
    /// lastTarget and the cooldowns stay, so the turn order carries on after an interruption.
    /// </summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        targets.Clear();
        bodyTargets.Clear();
        spawningUnit = shootingBody = false;
        currentBodyShots = 0;
    }

    public void OnPooled()
    {
        OnStopRunning();
        LoseTarget();
        spawnedUnits.Clear();
        lastTarget = -1;
        // A reused unit can look for enemies at once, while the search for wrecks has to wait for
        // its whole cooldown.
        findTargetCooldown.Fill();
        shootBodyCooldown.Deplete();
        closeDoorCooldown.Deplete();
        closeDoorAfterBodyTargetSpawn.Deplete();
        spawnCooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        // Must come first, because the closing time below is derived from spawnCooldown, which is
        // itself a setting.
        ReadSettings(configuration);
        if (configuration.GetConfiguration("spawn_attack", null) is not { } block) return;
        spawnCooldown.Fill();
        // With 1 second between units, the hatch waits 1.1 seconds after the clip ends. The next
        // unit is due before that, so the hatch stays open during a series.
        closeDoorCooldown.total = spawnCooldown.total + DoorTime;
        if (block.GetConfiguration("range", null) is not { } range) return;
        attackRange.maxRange = 0; // if the next line fails, the attack stays off
        attackRange.maxRange = range.GetFloat("maxRange");
        attackRange.minRange = range.GetFloat("minRange", attackRange.minRange);
    }

    protected override void OnCreate()
    {
        world = UniqueGameObjects.GetWorld();
        if (world != null) deadBodiesManager = world.Get<PeripheralsDeadBodiesManager>();
        targetable = Get<TargetableBehaviour>()!;
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        animator = GetInChildren<SpriteAnimator>()!;
        animator.Completed.Add(OnClipCompleted);
        spawnClip = SpriteCache.Instance.GetAnimation(spawnAnimationName);
        idleClip = SpriteCache.Instance.GetAnimation(idleAnimationName);
        findTargetCooldown.Fill();
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnClipCompleted);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip != spawnClip) return;
        spawningUnit = false;
        closeDoorCooldown.Deplete();
    }

    /// <summary>
    /// The pattern with var always matches and only names the result. A missing world or player
    /// therefore allows spawning, and only an existing player can forbid it.
    /// </summary>
    private bool MaySpawn() => world == null || world.GetPlayerController(targetable.playerName) is var player
        && (player == null || player.PlayerSpawnControl.CanSpawnUnit());

    /// <summary>Finds the nearest targets. Those from the chase are discarded.</summary>
    private void FindTargets()
    {
        findTargetCooldown.Reset();
        LoseTarget();
        tempTargets.Clear();
        targetComparer.referencePosition = Transform.Position;
        // The comparer puts the nearest first, so the cut below drops the farthest: of eight found
        // with a limit of 5, three are left out.
        targetSearcher.CollectValidTargets(searcherParams, attackRange, Place, tempTargets, targetComparer);
        targets.Clear();
        for (var i = 0; i < tempTargets.Count && i < maxTargetCount; i++) targets.Add(tempTargets[i]);
        tempTargets.Clear();
    }

    private void FindBodies()
    {
        if (deadBodiesManager == null) return;
        shootBodyCooldown.Reset();
        bodyTargets.Clear();
        deadBodiesManager.CollectDeadBodiesInRange(Place, attackRange.maxRange, bodyTargets);
        // A search without results leaves the flag as it is, since Run decides when the wrecks are
        // done.
        if (bodyTargets.Count > 0) shootingBody = true;
    }

    private void DropDeadTargets()
    {
        // Goes backwards so that RemoveAt doesn't shift entries that are still to be checked.
        for (var i = targets.Count - 1; i >= 0; i--)
            if (targets[i] == null || !targets[i].IsActiveAndEnabled || !targets[i].IsAlive()) targets.RemoveAt(i);
    }

    private void RunSpawner()
    {
        if (!spawnCooldown.IsDue(Time.Delta)) return;
        // Units for wrecks aren't held back by maxUnitCount, only by maxBodyShots. They still
        // enter spawnedUnits, so they take up room when enemies are next.
        if (shootingBody) SendToBody();
        else if (CountUnits() < maxUnitCount) SendAt(targets[lastTarget = (lastTarget + 1) % targets.Count]);
    }

    private void SendToBody()
    {
        if (AreBodiesServed) return;
        var index = Rng.Range(0, bodyTargets.Count);
        var body = bodyTargets[index];
        // Removed before the check below, so a wreck that is no longer usable leaves the list
        // without counting towards maxBodyShots.
        bodyTargets.RemoveAt(index);
        if (body == null || body.State != DeadBodyState.Active || !body.IsActiveAndEnabled) return; // someone else was faster
        SpawnUnit(body.Transform.Position.ToVector2(), null);
        // Puts off the next FindBodies, which would clear and refill the list.
        shootBodyCooldown.Reset();
        currentBodyShots++;
        closeDoorAfterBodyTargetSpawn.Deplete();
    }

    /// <summary>
    /// The unit is set on the target itself. The position only decides which side of the hatch it
    /// leaves from.
    /// </summary>
    private void SendAt(TargetableBehaviour target) => SpawnUnit(target.GetPosition(), target);
}
