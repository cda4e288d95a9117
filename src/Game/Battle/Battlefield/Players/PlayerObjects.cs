namespace Quellmarch.Battlefield;

[Living]
public static class PlayerObjects
{
    extension(UniqueGameObjects)
    {
        public static PlayerControllerBase? GetMainPlayer() => GameObjectExtensions.Find<PlayerControllerBase>(UniqueGameObjects.PLAYER_MAIN_ID);

        /// <summary>What the main player can do.</summary>
        public static PlayerActionsContainer? GetPlayerActions() => UniqueGameObjects.GetMainPlayer()?.Get<PlayerActionsContainer>();
    }
}
