using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// Fills the places of the fallen. Each new member waits for his time and then is beamed in, as soon as the squad stands still and
/// hasn't been hurt for a while.
/// </summary>
public class SquadRespawnActionScript : ActionBehaviour, IConfigurationReceiver, Poolable
{
    /// <summary>Holds one who waits: a <see cref="RespawnDelayedSpawnMainScript"/>.</summary>
    public Template unitSpawnTemplate = null!;

    /// <summary>Those who wait, in the order in which they were called.</summary>
    [NotAuthored] public readonly List<RespawnDelayedSpawnMainScript> delayedSpawnMainScripts = [];

    public readonly PrototypeRespawnDelayedSpawnUnitScriptData spawnData = new();

    private readonly Accumulator delayBetweenUnitRespawn = new() { total = 0.25f };
    private SquadBehaviour squad = null!;
    private ArmyPlayerController? player;
    private bool specialRespawnTimeActive; // the next one waits for this time instead of his own
    private float specialRespawnTime;
    private bool respawnDisabled;

    public List<RespawnDelayedSpawnMainScript> DelayedSpawnMainScripts => delayedSpawnMainScripts;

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

    /// <summary>Runs until the last of them has arrived.</summary>
    public override bool Run()
    {
        if (!isActive) return false;
        if (MayCome && squad.CanRespawnUnits() && !squad.IsMoving()) Respawn(animate: true);
        return isActive = squad.IsArriving;
    }

    /// <summary>Calls somebody for the first empty place.</summary>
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
            : spawnData.spawnDelay;
        specialRespawnTimeActive = false;
        RespawnSquadUnit(slot, position, duration);
    }

    /// <summary>He comes after so many seconds, at the earliest.</summary>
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

    /// <summary>Brings in whoever has waited long enough.</summary>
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

    /// <summary>Everybody who is missing has waited long enough. Without a beam they are there at once.</summary>
    public void ForceRespawn(bool animate)
    {
        if (respawnDisabled) return;
        for (var i = 0; i < squad.Count; i++)
            if (IsEmpty(i)) RespawnSquadUnit(i, squad.GetSquadPosition(i), 0);
        foreach (var waiting in delayedSpawnMainScripts) waiting.readyToSpawn = true;
        if (!animate) Respawn(animate: false);
    }

    /// <summary>
    /// The first who waits, or somebody for an empty place, comes at once, even under fire; on the march, with the next halt. If
    /// there is nobody, the next one to fall is back after so many seconds.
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

    /// <summary>For the rest of its life nobody comes any more.</summary>
    public void DisableRespawns()
    {
        DestroyDelayedRespawns();
        respawnDisabled = true;
        StopRunning();
    }

    /// <summary>Sends away all who wait.</summary>
    public void DestroyDelayedRespawns()
    {
        foreach (var waiting in delayedSpawnMainScripts)
            if (waiting != null) PoolManager.ReturnToPoolOrDestroy(waiting.Object);
        delayedSpawnMainScripts.Clear();
    }

    /// <summary>Until the member of this place comes, if he was called now or has been.</summary>
    public float GetTimeForUnit(int slot) => FindWaiting(slot) is { Exists: true } waiting ? waiting.GetRemainingSpawnTime() : spawnData.spawnDelay;

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("respawn", null) is not { } respawn) return;
        spawnData.spawnDelay = respawn.GetFloat("delay") * (player == null ? 1 : player.squadRespawnTimeFactor);
    }

    public void OnSpawned() { }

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

    // A squad that changes its armor is switched off before it hands over those who wait, so it listens until it ends; then it
    // forgets whoever listened.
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

    /// <summary>Whoever waits becomes one of the new squad, and waits for the rest of his time.</summary>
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
