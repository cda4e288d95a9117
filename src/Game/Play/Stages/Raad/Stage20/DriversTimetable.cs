using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Sends a column of drivers every minute to the Gyrodrome with the most empty vehicles. The player can see both coming: there is a clock,
/// and the Gyrodrome's lamp is lit before they leave. Vehicles with a driver leave for the player's squads at the next departure.
/// </summary>
public sealed class DriversTimetable : Component
{
    // Seconds.
    private const float AnnouncedFor = 5, QuietNeeded = 4;
    private const float LastOnesNeed = 60; // whoever isn't there by then is lost in the dark

    private const float Court = 260; // the radius of the yard around a Gyrodrome
    private const float Threshold = 420; // those who are closer to the portal are in the army's way

    public Spawner portal = null!;
    public List<GyrodromeStop> stops = [];

    /// <summary>The packs of drivers, sent in this order again and again.</summary>
    [NameOf("pack")] public List<string> columns = [];

    /// <summary>Seconds between two columns, and how many seconds before its departure a column is announced.</summary>
    public float interval = 60, notice = 15;

    /// <summary>This many departures have a single column. After that, the number of columns goes up by one with every second departure.</summary>
    public int calmColumns = 8;

    /// <summary>The zone where vehicles go. It follows the player's squads.</summary>
    public EnemiesPatrolZoneBehaviour front = null!;

    /// <summary>The text in front of the clock.</summary>
    [NameOf("text")] public string clockCaption = "STAGE_20_NEXT_DRIVERS";

    /// <summary>The text that says that no more drivers will come.</summary>
    [NameOf("text")] public string lastAnnouncement = "STAGE_20_LAST_DRIVERS";

    /// <summary>The story's name for the goal that counts destroyed Gyrodromes.</summary>
    public string objective = "gyrodromes";

    /// <summary>The story's names for the goals to beat those who are left, one after the other. Flags show where they are.</summary>
    public List<string> lastObjectives = [];

    /// <summary>The story's name for the goal to march on when all of them are beaten. Whoever is in the way then is counted there.</summary>
    public string marchObjective = "";

    private readonly Accumulator clock = new(), pursuit = new() { total = 8 }, lookout = new() { total = 1 };
    private readonly List<TargetableBehaviour> parked = [];
    private GyrodromeStop? next;
    private Objective? goal; // set in the first step
    private ObjectiveIndicatorScript? flag;
    private Notification announced;
    private float quiet, sinceEnd;
    private int sent;

    public bool IsRunning { get; private set; }

    /// <summary>The last ones are coming, on foot.</summary>
    public bool HasEnded { get; private set; }

    public bool AreLeft(int gyrodromes) => stops.Count(static stop => stop.Stands) <= gyrodromes;

    /// <summary>The first column is announced immediately.</summary>
    public void Begin()
    {
        if (IsRunning || HasEnded) return;
        IsRunning = true;
        clock.total = interval;
        clock.current = interval - notice;
        ShowClock();
    }

    /// <summary>No more columns leave, and all enemies that are there attack the player.</summary>
    public void End()
    {
        (IsRunning, HasEnded) = (false, true);
        Light(null);
        UniqueGameObjects.GetTimerView()?.StopTimer();
        BattleNotices.Tell(NotificationType.None, lastAnnouncement, "", AnnouncedFor, ref announced);
    }

    /// <summary>True if no enemy has come into view for some time, and none can still be on his way. Enemies that just stand there don't count.</summary>
    public bool IsYardEmpty() => quiet >= QuietNeeded && (sinceEnd >= LastOnesNeed || FindLeft().Count == 0);

    /// <summary>True while no enemy is in view before the portal, or on its way out of it.</summary>
    public bool IsNobodyThere() => !portal.IsSpawning() && CountInTheWay() == 0;

    /// <summary>Updates the goals to beat those who are left. The story also calls it when it has ticked one off.</summary>
    public void UpdateLastGoals()
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return;
        foreach (var name in lastObjectives)
        {
            if (director.FindObjective(MissionType.Primary, name, this) is not { } last) return;
            if (!last.IsDone)
            {
                FlagNext(director, last);
                return;
            }
            last.UpdateProgress(0, 0); // those who are lost in the dark no longer count
        }
        if (marchObjective.Length == 0 || director.FindObjective(MissionType.Primary, marchObjective, this) is not { } march) return;
        var inTheWay = march.IsDone ? 0 : CountInTheWay();
        march.UpdateProgress(inTheWay, inTheWay);
    }

    protected override void OnPhysicsStep()
    {
        CountFallen();
        if (pursuit.IsDue(Time.Delta)) Pursue();
        quiet = IsSomebodyComing() ? 0 : quiet + Time.Delta;
        if (HasEnded) sinceEnd += Time.Delta;
        if (HasEnded && lookout.IsDue(Time.Delta)) UpdateLastGoals();
        if (!IsRunning || !BattleNotices.IsTime) return;
        clock.Increase(Time.Delta);
        if (clock.total - clock.current <= notice && next is not { Stands: true }) Announce();
        if (clock.IsFull()) Depart();
    }

    /// <summary>Updates the goal's progress in the list of goals.</summary>
    private void CountFallen()
    {
        if (goal == null && TriggerLogic.Current is TriggerLogicCampaign director) goal = director.FindObjective(MissionType.Primary, objective, this);
        goal?.UpdateProgress(stops.Count(static stop => !stop.Stands), stops.Count);
    }

    /// <summary>Moves the zone to where the player's squads are now. If there are none, it moves to the player's base.</summary>
    private void Pursue()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var squads = world.GetSquads().Where(static squad => squad.HasLivingUnits()).ToList();
        if (squads.Count > 0) front.Transform.Place(squads[Rng.Range(0, squads.Count)].Transform.Position);
        else if (world.GetPlayerUnits(Players.PLAYER_0).Find(static building => building.IsTargetable()) is { Exists: true } building)
            front.Transform.Place(building.Transform.Position);
        if (!HasEnded) return;
        SendToFront(static _ => true); // includes units that came through an elite's portal
    }

    /// <summary>Counts those who are left, and marks one at a time: the one that is closest to the player's squads.</summary>
    private void FlagNext(TriggerLogicCampaign director, Objective last)
    {
        var world = UniqueGameObjects.GetWorld()!;
        var left = FindLeft();
        last.UpdateProgress(left.Count, left.Count);
        var isShown = flag != null && flag.IsFor(last);
        if (left.Count == 0 || isShown && left.Exists(flag!.Marks)) return;
        if (isShown) flag!.Hide(); // he has climbed into a vehicle
        var own = world.GetSquads().Where(static squad => squad.HasLivingUnits()).Select(static squad => squad.Transform.Position.ToVector2()).ToList();
        var next = left.MinBy(enemy => own.Select(place => Vector2.Distance(place, enemy.GetPosition())).DefaultIfEmpty().Min())!;
        flag = director.MissionsManager.ShowObjectiveIndicator(next.Object, last);
    }

    private static List<TargetableBehaviour> FindLeft() => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)
        .FindAll(static enemy => enemy.IsAlive() && enemy.NavMovementBehaviour != null);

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
        next = null; // the lamp stays lit until that of a different Gyrodrome is
    }

    private void Light(GyrodromeStop? stop)
    {
        next = stop;
        foreach (var other in stops) other.lamp.SetActive(other == stop);
    }

    private void ShowClock() => UniqueGameObjects.GetTimerView()?.StartTimer(clock, clockCaption);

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

    /// <summary>Units that are still following a path aren't interrupted.</summary>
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

    private bool IsSomebodyComing() =>
        IsRunning || portal.IsSpawning() || UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Exists(IsInTheWay);

    private int CountInTheWay()
    {
        var threshold = portal.Transform.Position.ToVector2();
        return UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)
            .Count(enemy => IsInTheWay(enemy) && Vector2.Distance(enemy.GetPosition(), threshold) < Threshold);
    }

    private static bool IsInTheWay(TargetableBehaviour enemy) =>
        enemy.IsAlive() && (enemy.NavMovementBehaviour != null || IsOpenRift(enemy)) && VisiblityLayers.IsVisible(enemy.Object);

    private static bool IsOpenRift(TargetableBehaviour enemy) =>
        enemy.Get<EnemyRaadSpawnerStructure>() is { } rift && rift.IsSpawning();
}
