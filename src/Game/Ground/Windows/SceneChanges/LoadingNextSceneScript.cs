namespace Quellmarch.Windows;

/// <summary>Tells the loading scene which scene to load.</summary>
public sealed class LoadingNextSceneScript : Component
{
    public const string ObjectName = "NextSceneObject";

    [NotAuthored] public string sceneName = "";
    [NotAuthored] public LoadingSceneTransitionView? loadingTransitionView;
}
