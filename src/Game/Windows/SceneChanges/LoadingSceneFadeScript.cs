using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>A color that covers the screen and goes again, twice in a change: the loading scene shows between.</summary>
public sealed class LoadingSceneFadeScript : Component, LoadingSceneTransitionView
{
    /// <summary>Over the whole screen; its color is the fade's.</summary>
    public Image cover = null!;

    public float fadeTime = 1.5f;
    public Easing fadeInEase, fadeOutEase;

    public void OnProgress(float progress) { }

    public void OutTransition(Action<LoadingSceneTransitionView> covered) => FadeOut(covered);

    public void ShowLoading(Action<LoadingSceneTransitionView> shown) => FadeIn(shown);

    public void HideLoading(Action<LoadingSceneTransitionView> hidden) => FadeOut(hidden);

    public void InTransition(Action<LoadingSceneTransitionView> uncovered) => FadeIn(uncovered);

    /// <summary>To the color.</summary>
    public void FadeOut(Action<LoadingSceneTransitionView> completed) => Fade(0, 1, fadeOutEase, completed);

    /// <summary>To the scene.</summary>
    public void FadeIn(Action<LoadingSceneTransitionView> completed) => Fade(1, 0, fadeInEase, completed);

    // In real time: the scene may be paused.
    private void Fade(float from, float to, Easing easing, Action<LoadingSceneTransitionView> completed)
    {
        Work.Cancel(Object);
        Tween.Value(Object, from, to, fadeTime, alpha => cover.Alpha = alpha).Ease(easing).Unscaled().OnComplete(() => completed(this));
    }
}
