using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// A trap that strikes again and again, and hits everyone. Its idle times are used in turn. When it is turned off, it finishes what it has
/// begun and stays open. The player's soldiers only step onto it when they are ordered to: no enemy lures them there.
/// </summary>
public abstract class PeripheralTrapScript : SwitchableScript, LeapBarrier, ClosedGate
{
    private const float JustOpened = 1; // seconds
    private const float Room = 20; // a fighter can stand this much closer to the trap than his enemy
    private const float Edge = 6; // beside the closed trap, where units wait

    private static readonly List<string> everybody = [Players.PLAYER_0, Players.PLAYER_1];

    public float[] idleTimes = [15];

    /// <summary>How many seconds it stays deadly.</summary>
    public float activatedTime = 2;
    public bool instakillsWithCooldown = true;
    public float instakillRange = 120;

    /// <summary>It doesn't hit units farther above or below its center than this, so units between two traps are safe.</summary>
    public float instakillDepth = float.MaxValue;

    /// <summary>If it isn't set, the first one below this object.</summary>
    public PeripheralTrapTimerScript? trapTimer;

    private readonly Accumulator cooldown = new(), instakillCooldown = new() { total = 0.15f };
    private World? world;
    private int cycle;
    private bool turnedOff;

    public enum TrapState
    {
        None = 0,
        IDLE = 1,
        DEACTIVATING = 2,
        ACTIVATING = 3,
        ACTIVE = 4,
    }

    public TrapState CurrentState { get; private set; }

    /// <summary>Seconds until it closes.</summary>
    public float OpenFor => CurrentState != TrapState.IDLE ? 0 : turnedOff ? float.PositiveInfinity : cooldown.total - cooldown.current;

    public bool HasJustOpened => CurrentState == TrapState.IDLE && cooldown.current < JustOpened;

    /// <summary>True if the trap would hit units at this place, or at less than some distance from it.</summary>
    public bool Strikes(Vector2 place, float room = 0) => Utils.IsInRange(Transform.Position.ToVector2(), place, instakillRange + room)
        && MathF.Abs(place.Y - Transform.Position.Y) <= instakillDepth + room;

    /// <summary>
    /// Also stops soldiers on one side from following an enemy on the other, but not those who have been sent onto the trap. Flyers are no exception,
    /// because it hits them too.
    /// </summary>
    public bool Stops(TargetableBehaviour unit, Vector2 place)
    {
        if (float.IsPositiveInfinity(OpenFor) || unit.playerName != Players.PLAYER_0) return false;
        if (unit.Get<SquadMemberBehaviour>() is not { squad: { Exists: true } squad } || Strikes(squad.rallyPoint)) return false;
        var (from, middle) = (unit.GetPosition(), Transform.Position.ToVector2());
        var comesFromOutside = Vector2.Distance(from, middle) > Vector2.Distance(place, middle); // then he stops before his enemy
        if (Strikes(place, comesFromOutside ? 0 : Room)) return true;
        if (from == place || Strikes(from)) return false; // he may leave it
        var along = Math.Clamp(Vector2.Dot(middle - from, place - from) / Vector2.DistanceSquared(from, place), 0, 1);
        return Strikes(Vector2.Lerp(from, place, along));
    }

    /// <summary>Nobody walks into the closed trap. Whoever is in it may leave.</summary>
    public bool HoldsUp(Vector2 from, Vector2 to) => Strikes(to, Edge) && !Strikes(from);

    public bool Endangers(Vector2 place) => !float.IsPositiveInfinity(OpenFor) && Strikes(place, Room);

    /// <summary>Stages can call this before the trap has started. If the trap is closed, it doesn't open any earlier.</summary>
    public void SetIdleTimes(float[] idleTimes)
    {
        if (idleTimes.Length == 0)
        {
            Log.Error("A trap needs an idle time.", this);
            return;
        }
        this.idleTimes = idleTimes;
        cycle %= idleTimes.Length;
        if (CurrentState is TrapState.None or TrapState.IDLE) BeginPeriod(idleTimes[cycle]);
    }

    protected override void OnCreate()
    {
        world = UniqueGameObjects.GetWorld();
        state = SwitchState.TurnedOn;
        if (trapTimer == null) trapTimer = GetInChildren<PeripheralTrapTimerScript>(includeInactive: true);
    }

    protected override void OnEnable()
    {
        if (world != null) world.leapBarriers.Add(this);
    }

    protected override void OnDisable()
    {
        if (world == null) return;
        world.leapBarriers.Remove(this);
        world.closedGates.Remove(this);
    }

    protected override void OnStart() => Idle();

    protected override void OnPhysicsStep()
    {
        if (CurrentState == TrapState.IDLE && !turnedOff)
        {
            cooldown.Increase(Time.Delta);
            if (cooldown.IsFull()) ActivateTrap();
        }
        else if (CurrentState == TrapState.ACTIVE) StayClosed();
        if (trapTimer != null) trapTimer.UpdateTimer(cooldown.current, cooldown.total);
    }

    protected override void OnTurnedOn()
    {
        turnedOff = false;
        if (CurrentState != TrapState.IDLE) return;
        if (trapTimer != null) trapTimer.Loading();
        cooldown.Reset();
    }

    protected override void OnTurnedOff()
    {
        turnedOff = true;
        if (trapTimer != null) trapTimer.SetTurnedOffForever();
        if (CurrentState != TrapState.IDLE) return;
        if (trapTimer != null) trapTimer.TurnOff();
        cooldown.Reset();
    }

    protected virtual void Idle()
    {
        CurrentState = TrapState.IDLE;
        if (trapTimer != null && turnedOff) trapTimer.TurnOff();
        else if (trapTimer != null) trapTimer.Loading();
        BeginPeriod(idleTimes[cycle]);
        cycle = (cycle + 1) % idleTimes.Length;
    }

    /// <summary>Starts closing. Derived classes show this, and call <see cref="OnActivationCompleted"/> at the end.</summary>
    protected virtual void ActivateTrap() => CurrentState = TrapState.ACTIVATING;

    protected virtual void OnActivationCompleted()
    {
        CurrentState = TrapState.ACTIVE;
        if (trapTimer != null) trapTimer.TurnOff();
        BeginPeriod(activatedTime);
        KillEverythigInsideTrap();
        instakillCooldown.Fill();
        if (world != null) world.closedGates.Add(this);
    }

    /// <summary>Starts opening. Derived classes show this, and call <see cref="Idle"/> at the end.</summary>
    protected virtual void DeactivateTrap()
    {
        CurrentState = TrapState.DEACTIVATING;
        if (trapTimer != null) trapTimer.TurnOff();
        if (world != null) world.closedGates.Remove(this);
    }

    protected virtual void KillEverythigInsideTrap() => Kill(everybody);

    /// <summary>Returns the number of kills.</summary>
    protected int Kill(List<string> players) => GenericLogic.InstakillNearbyUnits(players, Transform.Position.ToVector2(), instakillRange, instakillDepth);

    private void StayClosed()
    {
        instakillCooldown.Increase(Time.Delta);
        if (instakillsWithCooldown && instakillCooldown.IsFull())
        {
            KillEverythigInsideTrap();
            instakillCooldown.Reset();
        }
        cooldown.Increase(Time.Delta);
        if (cooldown.IsFull()) DeactivateTrap();
    }

    private void BeginPeriod(float seconds)
    {
        cooldown.total = seconds;
        cooldown.Reset();
    }
}
