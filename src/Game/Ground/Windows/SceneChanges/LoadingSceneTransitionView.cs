namespace Quellmarch.Windows;

/// <summary>
/// The visible part of a scene change. Each step calls back once, either immediately or at the end of its animation, and the change
/// waits for that.
/// </summary>
public interface LoadingSceneTransitionView : IEngineObject
{
    /// <summary>The loading progress of the next scene, from 0 to 1.</summary>
    void OnProgress(float progress);

    /// <summary>Covers the old scene.</summary>
    void OutTransition(Action<LoadingSceneTransitionView> covered);

    void ShowLoading(Action<LoadingSceneTransitionView> shown);
    void HideLoading(Action<LoadingSceneTransitionView> hidden);

    /// <summary>Uncovers the new scene.</summary>
    void InTransition(Action<LoadingSceneTransitionView> uncovered);
}
