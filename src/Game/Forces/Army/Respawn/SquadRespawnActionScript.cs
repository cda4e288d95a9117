using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// Replaces the dead members of a squad. After a delay, each new member is teleported in as soon as the squad isn't moving and hasn't
/// been damaged for a while.
/// </summary>
public sealed class SquadRespawnActionScript : ActionBehaviour, IConfigurationReceiver, Poolable
{
    /// <summary>Holds a waiting unit; has a <see cref="RespawnDelayedSpawnMainScript"/>.</summary>
    public Template unitSpawnTemplate = null!;

    /// <summary>The waiting units, in the order in which they were requested.</summary>
    [NotAuthored] public readonly List<RespawnDelayedSpawnMainScript> delayedSpawnMainScripts = [];

    private readonly Accumulator delayBetweenUnitRespawn = new() { total = 0.25f };
    private SquadBehaviour squad = null!;
    private ArmyPlayerController? player;
    private bool specialRespawnTimeActive; // the next unit uses this delay instead of its own
    private float specialRespawnTime;
    private float spawnDelay; // seconds until a dead member is replaced
    private bool respawnDisabled;

    private bool MayCome => !respawnDisabled && !squad.IsLeaving;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        if (!MayCome || !squad.CanRespawnUnits()) return;
        if (!isActive && !squad.IsMoving() && delayedSpawnMainScripts.Exists(static waiting => waiting.readyToSpawn) && Exists(actions))
            isActive = actions.StopRunningAction(this);
        delayBetweenUnitRespawn.Increase(Time.Delta);
        if (delayBetweenUnitRespawn.IsFull()) SetUnitsToRespawn();
    }

    /// <summary>Runs until the last member has arrived.</summary>
    public override bool Run()
    {
        if (!isActive) return false;
        if (MayCome && squad.CanRespawnUnits() && !squad.IsMoving()) Respawn(animate: true);
        return isActive = squad.IsArriving;
    }

    /// <summary>Requests a unit for the first empty slot.</summary>
    public void SetUnitsToRespawn()
    {
        for (var i = 0; i < squad.Count; i++)
        {
            if (!IsEmpty(i)) continue;
            RespawnSquadUnit(i, squad.GetSquadPosition(i));
            delayBetweenUnitRespawn.Reset();
            return;
        }
    }

    public void RespawnSquadUnit(int slot, Vector2 position)
    {
        var roll = Rng.Range(1, 101);
        var duration = specialRespawnTimeActive ? specialRespawnTime
            : player != null && player.squadInstantRespawnChance >= roll ? player.squadInstantRespawnDelay
            : spawnDelay;
        specialRespawnTimeActive = false;
        RespawnSquadUnit(slot, position, duration);
    }

    /// <summary>Requests a unit that arrives after this many seconds at the earliest.</summary>
    public void RespawnSquadUnit(int slot, Vector2 position, float duration)
    {
        var unit = squad.unit == null ? null : PoolManager.Spawn(squad.unit);
        if (unit == null) return;
        unit.Transform.Place(position.ToVector3());
        unit.Get<SquadMemberBehaviour>()?.SetSquad(squad, slot);
        SpawnUnitDelayedSpawn(unit, slot, duration);
    }

    public void SpawnUnitDelayedSpawn(SceneObject unit, int slot, float duration)
    {
        var waiting = PoolManager.Spawn(unitSpawnTemplate)!.Get<RespawnDelayedSpawnMainScript>()!;
        waiting.Init(unit, squad, slot, duration);
        delayedSpawnMainScripts.Add(waiting);
    }

    /// <summary>Adds all units that have waited long enough.</summary>
    public void Respawn(bool animate)
    {
        for (var i = 0; i < delayedSpawnMainScripts.Count;)
        {
            var waiting = delayedSpawnMainScripts[i];
            if (!waiting.readyToSpawn)
            {
                i++;
                continue;
            }
            delayedSpawnMainScripts.RemoveAt(i);
            var unit = waiting.unit;
            waiting.unit = null;
            if (unit != null) RespawnUnit(unit, waiting.squadSlotIndex, animate);
            PoolManager.ReturnToPoolOrDestroy(waiting.Object);
        }
    }

    public void RespawnUnit(SceneObject unit, bool animate) => RespawnUnit(unit, unit.Get<SquadMemberBehaviour>()!.squadSlotIndex, animate);

    /// <summary>Ends the delay for all missing members. Without the animation, they appear immediately.</summary>
    public void ForceRespawn(bool animate)
    {
        if (respawnDisabled) return;
        for (var i = 0; i < squad.Count; i++)
            if (IsEmpty(i)) RespawnSquadUnit(i, squad.GetSquadPosition(i), 0);
        foreach (var waiting in delayedSpawnMainScripts) waiting.readyToSpawn = true;
        if (!animate) Respawn(animate: false);
    }

    /// <summary>
    /// Brings one missing member immediately, even under fire. If the squad is moving, it arrives at the next stop. If no member is
    /// missing, the next one to die is replaced after this delay.
    /// </summary>
    public void SetSpecialRespawn(float time)
    {
        if (!MayCome) return;
        (specialRespawnTime, specialRespawnTimeActive) = (time, true);
        SetUnitsToRespawn();
        var next = delayedSpawnMainScripts.Find(static waiting => !waiting.readyToSpawn);
        if (next != null) next.readyToSpawn = true;
        if (!squad.IsMoving()) Respawn(animate: true);
    }

    /// <summary>From now on, this squad gets no replacements until its next life.</summary>
    public void DisableRespawns()
    {
        DestroyDelayedRespawns();
        respawnDisabled = true;
        StopRunning();
    }

    /// <summary>Removes all waiting units.</summary>
    public void DestroyDelayedRespawns()
    {
        foreach (var waiting in delayedSpawnMainScripts)
            if (waiting != null) PoolManager.ReturnToPoolOrDestroy(waiting.Object);
        delayedSpawnMainScripts.Clear();
    }

    /// <summary>The remaining time for this slot, or the full time if no unit has been requested yet.</summary>
    public float GetTimeForUnit(int slot) => FindWaiting(slot) is { Exists: true } waiting ? waiting.GetRemainingSpawnTime() : spawnDelay;

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("respawn", null) is not { } respawn) return;
        spawnDelay = respawn.GetFloat("delay") * (player == null ? 1 : player.squadRespawnTimeFactor);
    }

    public void OnPooled()
    {
        DestroyDelayedRespawns();
        delayBetweenUnitRespawn.Deplete();
        respawnDisabled = specialRespawnTimeActive = false;
    }

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
    }

    // When a squad changes its armor, it is deactivated before its waiting units are transferred. So this keeps listening
    // until the squad ends, which removes all listeners.
    protected override void OnEnable()
    {
        squad.EventSquadDestroyed.Add(HandleSquadDestroyed);
        squad.EventSquadSwapCompleted.Add(HandleSquadSwapCompleted);
    }

    protected override void OnDestroy() => DestroyDelayedRespawns();

    private bool IsEmpty(int slot) => squad.squadSlots[slot].unit == null && FindWaiting(slot) == null;

    private RespawnDelayedSpawnMainScript? FindWaiting(int slot)
    {
        foreach (var waiting in delayedSpawnMainScripts)
            if (waiting.squadSlotIndex == slot) return waiting;
        return null;
    }

    private void RespawnUnit(SceneObject unit, int slot, bool animate)
    {
        unit.SetActive(true);
        squad.AddUnit(unit, slot);
        if (animate) squad.TeleportMemberIn(slot);
    }

    private void HandleSquadDestroyed(SquadBehaviour squad) => DestroyDelayedRespawns();

    /// <summary>The waiting units join the new squad and keep their remaining delay.</summary>
    private void HandleSquadSwapCompleted(SquadBehaviour source, SquadBehaviour target)
    {
        var next = target.Get<SquadRespawnActionScript>();
        if (next != null)
        {
            next.DestroyDelayedRespawns();
            for (var i = 0; i < target.Count; i++)
                if (next.IsEmpty(i)) next.RespawnSquadUnit(i, target.GetSquadPosition(i), GetTimeForUnit(i));
        }
        DestroyDelayedRespawns();
    }
}
