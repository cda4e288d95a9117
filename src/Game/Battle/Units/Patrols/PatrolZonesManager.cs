namespace Quellmarch.Units;

/// <summary>All guarded zones of a scene, and those to which other zones can send guards.</summary>
public sealed class PatrolZonesManager : Component
{
    private const string ObjectName = "~PatrolZonesManager";

    private readonly List<EnemiesPatrolZoneBehaviour?> fixedPatrolZones = [];
    private readonly List<EnemiesPatrolZoneBehaviour> patrolZones = [];

    /// <summary>If false, all guards stay in their zones.</summary>
    public bool EnableReorder { get; set; } = true;

    /// <summary>Empty until a script sets some zones. Null for a name without a zone.</summary>
    public List<EnemiesPatrolZoneBehaviour?> FixedPatrolZones => fixedPatrolZones;

    /// <summary>The enabled zones.</summary>
    public List<EnemiesPatrolZoneBehaviour> PatrolZones => patrolZones;

    public static PatrolZonesManager GetInstance() => GameObjectExtensions.GetSceneSingleton<PatrolZonesManager>(ObjectName);

    public void SetPatrolZones(List<string> names)
    {
        fixedPatrolZones.Clear();
        foreach (var name in names)
        {
            var zone = GameObjectExtensions.Find<EnemiesPatrolZoneBehaviour>(name);
            if (zone == null) Log.Error("Unknown patrol zone: " + name, this);
            fixedPatrolZones.Add(zone);
        }
    }

    public void RegisterPatrolZone(EnemiesPatrolZoneBehaviour zone) => patrolZones.Add(zone);

    public void UnregisterPatrolZone(EnemiesPatrolZoneBehaviour zone) => patrolZones.Remove(zone);
}
