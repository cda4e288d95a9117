using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Units;

/// <summary>
/// A zone guarded by enemies. If there are too many, it sends some to the nearest zone with room, or to attack the nearest control
/// point of a different player.
/// </summary>
public partial class EnemiesPatrolZoneBehaviour : PatrolZoneBehaviourBase
{
    private const float FarthestDestination = 100000;

    /// <summary>How many members of a group respond to an attack; 0 uses the group's own setting.</summary>
    public int maxChasingUnits;

    /// <summary>The minimum number that stays when others are sent away.</summary>
    [Setting("minEnemiesInPatrolZone?")] public int minEnemiesAllowedInPatrolZone = 5;
    [Setting("maxEnemiesInPatrolZone?")] public int maxEnemiesAllowedInPatrolZone = 10;

    private readonly List<PatrolZoneAIActionBehaviour> bigEnemies = [];
    private readonly List<PatrolZoneAIActionBehaviour> smallEnemies = [];
    private readonly Accumulator checkChangePatrol = new() { total = 1 };
    private PatrolZonesManager patrolZoneManager = null!;
    private CheckpointsCache? checkpoints;
    private int unitsInsidePatrolZone; // at the last count

    /// <summary>Raised when one of its guards attacks a target.</summary>
    public Event EventEnemiesSent { get; } = new();

    public bool CanTakeMoreEnemies => unitsInsidePatrolZone < maxEnemiesAllowedInPatrolZone;

    public void OnEnemiesSent() => EventEnemiesSent.Raise();

    protected override void OnCreate() => patrolZoneManager = PatrolZonesManager.GetInstance();

    protected override void OnEnable()
    {
        var capturable = Get<CapturableScript>();
        if (capturable != null) range = capturable.range;
        var world = UniqueGameObjects.GetWorld();
        if (world != null) checkpoints = world.GetInChildren<CheckpointsCache>();
        patrolZoneManager.RegisterPatrolZone(this);
    }

    protected override void OnDisable() => patrolZoneManager.UnregisterPatrolZone(this);

    protected override void OnPhysicsStep()
    {
        if (!patrolZoneManager.EnableReorder) return;
        if (!checkChangePatrol.IsDue(Time.Delta)) return;
        // Without a destination, the count doesn't change.
        if (!FindDestination(out var destination)) return;
        CountEnemies();
        SendEnemies(destination);
        bigEnemies.Clear();
        smallEnemies.Clear();
    }

    /// <summary>Finds the nearest destination. A control point may have no zone; guards sent there actually stay here.</summary>
    private bool FindDestination(out EnemiesPatrolZoneBehaviour? destination)
    {
        destination = null;
        var (found, nearest, center) = (false, FarthestDestination, GetCenter().ToVector2());
        foreach (var zone in patrolZoneManager.FixedPatrolZones)
        {
            if (zone == null || zone.Object == Object || !zone.CanTakeMoreEnemies) continue;
            var distance = Vector2.Distance(zone.GetCenter().ToVector2(), center);
            if (distance < nearest) (found, nearest, destination) = (true, distance, zone);
        }
        if (checkpoints == null) return found;
        foreach (var checkpoint in checkpoints.CachedObjects)
        {
            if (checkpoint.Object == Object) continue;
            var zone = checkpoint.Get<EnemiesPatrolZoneBehaviour>();
            if (checkpoint.currentPlayer == Players.PLAYER_1 && (zone == null || !zone.CanTakeMoreEnemies)) continue;
            var distance = Vector2.Distance(checkpoint.Transform.Position.ToVector2(), center);
            if (distance < nearest) (found, nearest, destination) = (true, distance, zone);
        }
        return found;
    }

    private void CountEnemies()
    {
        unitsInsidePatrolZone = 0;
        var center = GetCenter().ToVector2();
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))
        {
            if (unit.targetType != TargetType.Unit || !unit.IsAlive() || !Utils.IsInRange(center, unit.GetPosition(), 0, range)) continue;
            var patrol = unit.GetInChildren<PatrolZoneAIActionBehaviour>();
            if (patrol == null || patrol.GetPatrolZone() != this) continue;
            unitsInsidePatrolZone++;
            (unit.unitSize == UnitSize.Huge ? bigEnemies : smallEnemies).Add(patrol);
        }
    }

    private void SendEnemies(EnemiesPatrolZoneBehaviour? destination)
    {
        if (CanKeepAll) return;
        foreach (var enemy in bigEnemies) Send(enemy, destination);
        if (CanKeepAll) return;
        foreach (var enemy in smallEnemies)
        {
            if (unitsInsidePatrolZone <= minEnemiesAllowedInPatrolZone) return;
            Send(enemy, destination);
        }
    }

    private bool CanKeepAll => unitsInsidePatrolZone <= maxEnemiesAllowedInPatrolZone;

    private void Send(PatrolZoneAIActionBehaviour enemy, EnemiesPatrolZoneBehaviour? destination)
    {
        enemy.SetPatrolZone(destination);
        unitsInsidePatrolZone--;
    }
}
