using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>Carries into the loading scene where the way leads.</summary>
public sealed class LoadingNextSceneScript : Component
{
    public const string ObjectName = "NextSceneObject";

    [NotAuthored] public string sceneName = "";
    [NotAuthored] public LoadingSceneTransitionView? loadingTransitionView;
}
