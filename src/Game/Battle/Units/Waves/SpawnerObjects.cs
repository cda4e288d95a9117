namespace Quellmarch.Units;

[Living]
public static class SpawnerObjects
{
    extension(UniqueGameObjects)
    {
        public static CreepSpawnerBehaviour? GetCreepSpwaner() => GameObjectExtensions.Find<CreepSpawnerBehaviour>(UniqueGameObjects.CREEP_SPAWNER_ID);
    }
}
