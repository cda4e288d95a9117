using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>The door of a Gyrodrome. Vehicles take shape before they come out.</summary>
public sealed class EnemyRaadGyrodromeVehiclesSpawner : SpawnerStructureBarracks
{
    public override void Spawn(SceneObject unit)
    {
        unit.GetInChildren<EnemyRaadVehicleSpawnAbility>()?.StartSpawn();
    }
}
