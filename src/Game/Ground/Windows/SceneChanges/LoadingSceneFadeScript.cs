using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Fades the screen to a color and back, twice per scene change: the loading scene is visible in between.</summary>
public sealed class LoadingSceneFadeScript : Component, LoadingSceneTransitionView
{
    /// <summary>Covers the whole screen; its color is that of the fade.</summary>
    public Image cover = null!;

    public float fadeTime = 1.5f;
    public Easing fadeInEase, fadeOutEase;

    public void OnProgress(float progress) { }

    public void OutTransition(Action<LoadingSceneTransitionView> covered) => FadeOut(covered);

    public void ShowLoading(Action<LoadingSceneTransitionView> shown) => FadeIn(shown);

    public void HideLoading(Action<LoadingSceneTransitionView> hidden) => FadeOut(hidden);

    public void InTransition(Action<LoadingSceneTransitionView> uncovered) => FadeIn(uncovered);

    /// <summary>Fades to the color.</summary>
    public void FadeOut(Action<LoadingSceneTransitionView> completed) => Fade(0, 1, fadeOutEase, completed);

    /// <summary>Fades to the scene.</summary>
    public void FadeIn(Action<LoadingSceneTransitionView> completed) => Fade(1, 0, fadeInEase, completed);

    // In real time, because the scene can be paused.
    private void Fade(float from, float to, Easing easing, Action<LoadingSceneTransitionView> completed)
    {
        Work.Cancel(Object);
        Tween.Value(Object, from, to, fadeTime, alpha => cover.Alpha = alpha).Ease(easing).Unscaled().OnComplete(() => completed(this));
    }
}
