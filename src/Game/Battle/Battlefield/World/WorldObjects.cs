namespace Quellmarch.Battlefield;

[Living]
public static class WorldObjects
{
    extension(UniqueGameObjects)
    {
        public static World? GetWorld() => GameObjectExtensions.Find<World>(UniqueGameObjects.WORLD_TAG);
        public static FogOfWarMultipleVisionScript? GetFogOfWar() => GameObjectExtensions.Find<FogOfWarMultipleVisionScript>(UniqueGameObjects.FOG_OF_WAR_ID);
    }
}
