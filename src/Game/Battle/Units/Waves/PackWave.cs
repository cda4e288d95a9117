using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>A wave of a pack that was sent along a path, to a zone that it then guards, or both.</summary>
public sealed class PackWave(float time, List<WaveSpawn> spawns, int pathIndex, string? patrolId, bool onlyPatrol, PatrolChaseBehaviour? patrolChase)
    : Wave(time, spawns)
{
    protected override int GetPathIndex(WaveSpawn spawn) => pathIndex;

    protected override SceneObject? SpawnCreep(WaveSpawn spawn, IWaveSpawner spawner)
    {
        spawn.pathIndex = pathIndex; // all instances of a pack share its spawns
        var unit = base.SpawnCreep(spawn, spawner);
        if (unit == null || string.IsNullOrEmpty(patrolId)) return unit;
        if (patrolChase != null) patrolChase.AddEnemy(unit, addToList: true);
        unit.SendToPatrolZone(patrolId, onlyPatrol);
        return unit;
    }
}

internal static class PatrolSending
{
    /// <summary>Sends the unit there immediately, or when it has reached the end of its path.</summary>
    public static void SendToPatrolZone(this SceneObject unit, string patrolId, bool onlyPatrol)
    {
        var patrol = unit.Get<PatrolZoneAIActionBehaviour>();
        if (patrol == null) return;
        patrol.SetPatrolZoneId(patrolId);
        if (!onlyPatrol)
        {
            patrol.DisableForFollowPath();
            return;
        }
        unit.Get<FollowPathBehaviour>()?.Enabled = false;
        patrol.Enabled = true;
    }
}
