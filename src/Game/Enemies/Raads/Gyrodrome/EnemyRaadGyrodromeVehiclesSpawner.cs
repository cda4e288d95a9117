using Quellmarch.Engine;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>The door of a Gyrodrome: what comes out of it takes shape first.</summary>
public sealed class EnemyRaadGyrodromeVehiclesSpawner : SpawnerStructureBarracks
{
    public override void Spawn(SceneObject unit)
    {
        unit.GetInChildren<EnemyRaadVehicleSpawnAbility>()?.StartSpawn();
    }
}
