namespace Quellmarch.Battlefield;

[Living]
public static class PlayerObjects
{
    extension(UniqueGameObjects)
    {
        public static PlayerControllerBase? GetMainPlayer() => GameObjectExtensions.Find<PlayerControllerBase>(UniqueGameObjects.PLAYER_MAIN_ID);
    }
}
