namespace Quellmarch.Windows;

/// <summary>Listens to scene changes.</summary>
public sealed class LoadingSceneHandlerScript : Component
{
    public Event EventSceneLoaded { get; } = new();
    public Event EventSceneUnloaded { get; } = new();

    public void SceneLoaded() => EventSceneLoaded.Raise();

    public void SceneUnloaded() => EventSceneUnloaded.Raise();
}
