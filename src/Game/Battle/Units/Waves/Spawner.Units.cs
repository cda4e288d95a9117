using Quellmarch.Battlefield;

namespace Quellmarch.Units;

// How a single unit is created.
public partial class Spawner
{
    /// <summary>Creates a unit immediately, independent of the queue. Null if no more units are allowed or there is no such unit.</summary>
    public virtual SceneObject? SpawnUnit(WaveSpawn spawn)
    {
        if (targetable != null) playerName = targetable.playerName;
        else if (playerName.Length == 0) playerName = Players.PLAYER_1;
        if (checkPlayerSpawnControl && !MayComeNow()) return null;
        var unit = Exists(spawner) ? spawner.SpawnUnit(spawn) : null;
        if (unit == null) return null;
        GiveOwner(unit);
        unit.Transform.Place(Transform.Position);
        if (world != null && world.GetPath(spawn.pathIndex) is { } path) PutOnPath(unit, path, spawn);
        LetWalkIn(unit);
        OnEnemySpawned(unit);
        return unit;
    }

    private bool MayComeNow() => world == null || world.GetPlayerController(playerName) is var player
        && (player == null || player.PlayerSpawnControl.CanSpawnUnit());

    private void GiveOwner(SceneObject unit)
    {
        var owned = unit.GetInChildren<TargetableBehaviour>();
        if (owned == null) return;
        owned.ChangePlayer(playerName);
        if (targetable != null && owned.group == 0) owned.group = targetable.group;
    }

    private void PutOnPath(SceneObject unit, Path path, WaveSpawn spawn)
    {
        var lane = spawn.subpath >= 0 && spawn.subpath < path.SubpathCount ? spawn.subpath : Rng.Range(0, path.SubpathCount);
        if (spawnInPathStart) unit.Transform.Place(new Vector3(path.GetNode(lane, 0), 0));
        unit.Get<FollowPathBehaviour>()?.SetNavigator(new SubpathNavigator(path.GetSubpath(lane), spawn.pathIndex));
    }

    /// <summary>A unit that appears outside the walkable ground or in a building first walks out. It can't be damaged until then.</summary>
    private void LetWalkIn(SceneObject unit)
    {
        var movement = unit.Get<NavMovementBehaviour>();
        if (movement == null || movement.GetNavMovement().IsInsideNavMesh()) return;
        var arrival = unit.Get<UnitSpawnScript>();
        if (arrival == null)
        {
            arrival = unit.Add<UnitSpawnScript>();
            unit.Get<ActionsBehaviour>()?.ReloadActions();
        }
        if (spawnPoint != null) arrival.Spawn(spawnPoint.Transform.Position);
        else arrival.Spawn();
    }
}
