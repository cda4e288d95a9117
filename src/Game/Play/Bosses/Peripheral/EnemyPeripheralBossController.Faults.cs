using Quellmarch.Battlefield;

namespace Quellmarch.Bosses;

// Checks that everything he needs is there before he can appear.
public sealed partial class EnemyPeripheralBossController
{
    private const int FirstCrawlers = 2;

    /// <summary>Each message names something that is missing.</summary>
    public IEnumerable<string> FindFaults(EnemyPeripheralBossConfiguration configuration)
    {
        if (GetInChildren<HealthBehaviour>(includeInactive: true) == null) yield return $"{Object.Name} has no health";
        if (GetInChildren<TargetableBehaviour>(includeInactive: true) == null) yield return $"{Object.Name} has nothing that can be hit";
        foreach (var health in new[] { configuration.state1.health, configuration.state2.health, configuration.state3.health })
            if (health <= 0) yield return $"{Object.Name} has an act without \"health\"";
        var beams = configuration.state3.beams.DefaultIfEmpty().Max();
        var places = new (string Name, SceneObject? Parent, int Count)[]
        {
            ("for his minions", formationPositionsReference, 1), ("for crawlers", crawlerSpawnPositionsObjectReference, FirstCrawlers),
            ("to land", chargePositionsReference, 1), ("for blasts", blastAttackPositionsReference, 1), ("for beams", beamPositionsReference, beams),
        };
        foreach (var (name, parent, count) in places)
        {
            var found = parent == null ? 0 : parent.Transform.ChildCount;
            if (found < count) yield return $"{Object.Name} needs {count} places {name} and has {found}";
        }
        if (mainPositionReference == null) yield return $"{Object.Name} has no place to fly to";
        if (crawlerSpawnPositionsObjectReference == null) yield break;
        var crawlers = crawlerSpawnPositionsObjectReference.Transform;
        for (var i = 0; i < crawlers.ChildCount; i++)
            if (crawlers.Child(i).ChildCount == 0) yield return $"{crawlers.Child(i).Object.Name} has no child that says where the crawler goes";
    }
}
