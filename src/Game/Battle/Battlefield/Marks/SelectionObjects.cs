namespace Quellmarch.Battlefield;

[Living]
public static class SelectionObjects
{
    extension(UniqueGameObjects)
    {
        /// <summary>The component that stores the current selection.</summary>
        public static GameBackgroundTouchBehaviour? GetGameBackgroundTouch() =>
            GameObjectExtensions.Find<GameBackgroundTouchBehaviour>(UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG);
    }
}
