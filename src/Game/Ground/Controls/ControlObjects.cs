namespace Quellmarch.Controls;

[Living]
public static class ControlObjects
{
    extension(UniqueGameObjects)
    {
        public static CameraScrollBehaviour? GetScrollManager() => GameObjectExtensions.Find<CameraScrollBehaviour>(UniqueGameObjects.SCROLL_MANAGER_ID);
        public static InputManagerBehaviour? GetInputManager() => GameObjectExtensions.Find<InputManagerBehaviour>(InputManagerBehaviour.INPUT_MANAGER_ID);
        public static InputBlockerScript? GetInputBlocker() => GameObjectExtensions.Find<InputBlockerScript>(UniqueGameObjects.INPUT_BLOCKER_ID);
    }
}
