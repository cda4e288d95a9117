namespace Quellmarch.Battlefield;

[Living]
public static class WorldObjects
{
    extension(UniqueGameObjects)
    {
        public static World? GetWorld() => GameObjectExtensions.Find<World>(UniqueGameObjects.WORLD_TAG);
    }
}
