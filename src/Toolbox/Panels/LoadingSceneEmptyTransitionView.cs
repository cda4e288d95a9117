using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>A transition without any effect or delay.</summary>
public sealed class LoadingSceneEmptyTransitionView : Component, LoadingSceneTransitionView
{
    public void OnProgress(float progress) { }

    public void OutTransition(Action<LoadingSceneTransitionView> covered) => covered(this);

    public void ShowLoading(Action<LoadingSceneTransitionView> shown) => shown(this);

    public void HideLoading(Action<LoadingSceneTransitionView> hidden) => hidden(this);

    public void InTransition(Action<LoadingSceneTransitionView> uncovered) => uncovered(this);

    public void DestroyView() => Object.Destroy();
}
