using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Sends a column of drivers each minute, to the Gyrodrome with most empty vehicles. One can read both: a clock runs, and the lamp of their
/// Gyrodrome burns before they leave. Whoever flies by the next departure goes to the player.
/// </summary>
public sealed class DriversTimetable : Component
{
    // Seconds.
    private const float AnnouncedFor = 5, QuietNeeded = 10;

    private const float Court = 260; // around a Gyrodrome

    public Spawner portal = null!;
    public List<GyrodromeStop> stops = [];

    /// <summary>Who comes, in this order, over and over.</summary>
    [NameOf("pack")] public List<string> columns = [];

    /// <summary>Seconds between two columns, and how long before its departure one is announced.</summary>
    public float interval = 60, notice = 15;

    /// <summary>So many come alone. After them, each second one brings one column more with it.</summary>
    public int calmColumns = 8;

    /// <summary>Where vehicles go: it follows the player's squads.</summary>
    public EnemiesPatrolZoneBehaviour front = null!;

    /// <summary>Says that nobody drives any more.</summary>
    [NameOf("text")] public string lastAnnouncement = "STAGE_20_LAST_DRIVERS";

    /// <summary>The story's name for the goal that counts fallen Gyrodromes.</summary>
    public string objective = "gyrodromes";

    private readonly Accumulator clock = new(), pursuit = new() { total = 8 };
    private readonly List<TargetableBehaviour> parked = [];
    private GyrodromeStop? next;
    private Objective? goal; // from the first step on
    private Notification announced;
    private float quiet;
    private int sent;

    public bool IsRunning { get; private set; }

    /// <summary>The last ones come, on foot.</summary>
    public bool HasEnded { get; private set; }

    public bool AreLeft(int gyrodromes) => stops.Count(static stop => stop.Stands) <= gyrodromes;

    /// <summary>The first one is announced at once.</summary>
    public void Begin()
    {
        if (IsRunning) return;
        IsRunning = true;
        clock.total = interval;
        clock.current = interval - notice;
        ShowClock();
    }

    /// <summary>Nobody leaves any more, and whoever is there comes to the player.</summary>
    public void End()
    {
        (IsRunning, HasEnded) = (false, true);
        Light(null);
        if (UniqueGameObjects.GetTimerView() is var view && view != null) view.StopTimer();
        BattleNotices.Tell(NotificationType.None, lastAnnouncement, "", AnnouncedFor, ref announced);
    }

    /// <summary>Nobody has come in sight for some time. What only stands there doesn't count.</summary>
    public bool IsYardEmpty() => quiet >= QuietNeeded;

    protected override void OnPhysicsStep()
    {
        CountFallen();
        pursuit.CallOnFull(Time.Delta, Pursue);
        quiet = IsSomebodyComing() ? 0 : quiet + Time.Delta;
        if (!IsRunning) return;
        clock.Increase(Time.Delta);
        if (clock.total - clock.current <= notice && next is not { Stands: true }) Announce();
        if (clock.IsFull()) Depart();
    }

    /// <summary>The list of goals shows it.</summary>
    private void CountFallen()
    {
        if (goal == null && TriggerLogic.Current is TriggerLogicCampaign director) goal = director.FindObjective(MissionType.Primary, objective, this);
        goal?.UpdateProgress(stops.Count(static stop => !stop.Stands), stops.Count);
    }

    /// <summary>Vehicles go where the player is, not where he was. Without squads he is at his base.</summary>
    private void Pursue()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var squads = world.GetSquads().Where(static squad => squad.HasUnits()).ToList(); // a fallen hero's stays
        if (squads.Count > 0) front.Transform.Place(squads[Rng.Range(0, squads.Count)].Transform.Position);
        else if (world.GetPlayerUnits(Players.PLAYER_0).Find(static building => building.IsTargetable()) is var building && building != null)
            front.Transform.Place(building.Transform.Position);
        if (!HasEnded) return;
        SendToFront(static _ => true); // those too who came by an elite's portal
    }

    private void Announce()
    {
        var stop = stops.Where(static stop => stop.Stands).MaxBy(CountParked);
        if (stop == null) return;
        Light(stop);
        BattleNotices.Tell(NotificationType.None, stop.announcement, stop.place, AnnouncedFor, ref announced);
    }

    private void Depart()
    {
        clock.Reset();
        ShowClock();
        SendToFront(static unit => unit.Get<EnemyRaadVehicleActiveBehaviour>() != null);
        if (next == null) return;
        var columnsAtOnce = 1 + Math.Max(0, sent - calmColumns + 1) / 2;
        var director = (TriggerLogicCampaign)TriggerLogic.Current!;
        for (var i = 0; i < columnsAtOnce; i++)
        {
            var column = new SendPackParameter { pack = columns[(sent + i) % columns.Count], pathId = next.path, patrolId = next.zone.Object.Name };
            director.SendPatrol(portal.Object.Name, column);
        }
        sent++;
        next = null; // its lamp burns on until that of another one does
    }

    private void Light(GyrodromeStop? stop)
    {
        next = stop;
        foreach (var other in stops) other.lamp.SetActive(other == stop);
    }

    private void ShowClock()
    {
        if (UniqueGameObjects.GetTimerView() is var view && view != null) view.StartTimer(clock);
    }

    private int CountParked(GyrodromeStop stop)
    {
        parked.Clear();
        Utils.CollectTargetsInArea(Players.PLAYER_1, new TargetsFilter
        {
            areaCenter = stop.gyrodrome.Transform.Position.ToVector2(), range = Court, targets = parked,
            movementSpaceType = MovementSpaceType.All, targetType = TargetType.All
        });
        return parked.Count(static vehicle => vehicle.Get<EnemyRaadVehicleInactiveBehaviour>() != null);
    }

    /// <summary>Whoever is still on his way goes on.</summary>
    private void SendToFront(Func<TargetableBehaviour, bool> isMeant)
    {
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))
        {
            if (!isMeant(unit) || unit.Get<PatrolZoneAIActionBehaviour>() is var patrol && (patrol == null || patrol.IsDisabledForFollowPath)) continue;
            if (patrol.GetPatrolZone() != front) patrol.SetPatrolZone(front);
            patrol.DisableHoldPosition();
            patrol.Enabled = true;
        }
    }

    private bool IsSomebodyComing()
    {
        if (IsRunning || portal.IsSpawning()) return true;
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))
            if (enemy.IsAlive() && (enemy.NavMovementBehaviour != null || IsOpenRift(enemy)) && VisiblityLayers.IsVisible(enemy.Object)) return true;
        return false;
    }

    private static bool IsOpenRift(TargetableBehaviour enemy) =>
        enemy.Get<EnemyRaadSpawnerStructure>() is var rift && rift != null && rift.IsSpawning();
}
