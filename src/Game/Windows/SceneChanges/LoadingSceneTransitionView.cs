using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>
/// What the player sees while one scene gives way to the next. Each step calls back once, at once or when its movement has
/// ended; until then the change waits.
/// </summary>
public interface LoadingSceneTransitionView : IEngineObject
{
    /// <summary>How much of the next scene is loaded, from 0 to 1.</summary>
    void OnProgress(float progress);

    /// <summary>Covers the old scene.</summary>
    void OutTransition(Action<LoadingSceneTransitionView> covered);

    void ShowLoading(Action<LoadingSceneTransitionView> shown);
    void HideLoading(Action<LoadingSceneTransitionView> hidden);

    /// <summary>Uncovers the new scene.</summary>
    void InTransition(Action<LoadingSceneTransitionView> uncovered);
}
