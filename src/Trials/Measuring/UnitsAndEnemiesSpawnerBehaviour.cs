using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Brings insects and squads into an arena. Values that aren't given stay the same as the last time.</summary>
internal sealed class UnitsAndEnemiesSpawnerBehaviour : Component
{
    public SquadType squadType = SquadType.NONE;
    public string patrolZoneName = "PatrolZone1";
    public string enemyName = "EnemyFellwrightVilerunner";
    public string spawnerName = "EnemyFellwrightSpawner1";

    private Spawner? spawner;
    private EnemiesPatrolZoneBehaviour? patrolZone;

    public UnitsGroupEvent SpawnEnemy() => SpawnEnemy(null, null, null, 1, null);

    public UnitsGroupEvent SpawnEnemy(string? newEnemyName, Spawner? newSpawner, EnemiesPatrolZoneBehaviour? newPatrolZone, int count,
        UnitsGroupEvent.EventGroupDeathHandler? callback)
    {
        if (!string.IsNullOrEmpty(newEnemyName)) enemyName = newEnemyName;
        if (newSpawner != null) spawner = newSpawner;
        if (newPatrolZone != null) patrolZone = newPatrolZone;
        var units = new List<SceneObject>();
        for (var i = 0; i < count; i++)
        {
            var unit = spawner!.SpawnUnit(new WaveSpawn(enemyName, 0, 0) { pathIndex = Utils.NO_PATH });
            if (unit == null) continue;
            var patrol = unit.Get<PatrolZoneAIActionBehaviour>();
            if (patrol != null)
            {
                patrol.SetPatrolZone(patrolZone);
                patrol.DisableForFollowPath();
            }
            units.Add(unit);
        }
        var group = new UnitsGroupEvent();
        group.AddGroupOnDeathEvent(enemyName, units, callback);
        return group;
    }

    public List<SquadBehaviour> SpawnSquad() => SpawnSquad(SquadType.NONE, null, 1);

    public List<SquadBehaviour> SpawnSquad(SquadType newSquadType, EnemiesPatrolZoneBehaviour? newPatrolZone, int count)
    {
        if (newSquadType != SquadType.NONE) squadType = newSquadType;
        if (newPatrolZone != null) patrolZone = newPatrolZone;
        var squads = new List<SquadBehaviour>();
        for (var i = 0; i < count; i++)
        {
            var place = patrolZone!.Transform.Position.ToVector2();
            var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(squadType, place) { teleportAnimation = true });
            if (squad != null) squads.Add(squad);
        }
        return squads;
    }

    protected override void OnCreate()
    {
        spawner = GameObjectExtensions.Find<Spawner>(spawnerName);
        patrolZone = GameObjectExtensions.Find<EnemiesPatrolZoneBehaviour>(patrolZoneName);
    }
}
