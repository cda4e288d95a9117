using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>All guarded zones of a scene, and those to which the others may send guards.</summary>
public class PatrolZonesManager : Component
{
    private const string ObjectName = "~PatrolZonesManager";

    private readonly List<EnemiesPatrolZoneBehaviour?> fixedPatrolZones = [];
    private readonly List<EnemiesPatrolZoneBehaviour> patrolZones = [];

    /// <summary>Off, everybody stays in his zone.</summary>
    public bool EnableReorder { get; set; } = true;

    /// <summary>Empty until a script names some; a name without a zone leaves a gap.</summary>
    public List<EnemiesPatrolZoneBehaviour?> FixedPatrolZones => fixedPatrolZones;

    /// <summary>The enabled ones.</summary>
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
