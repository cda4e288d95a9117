using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A view for scene changes that is animated by two timelines. They report when they are done.</summary>
public abstract class LoadingAnimatedTransitionView : Component, LoadingSceneTransitionView
{
    private const float FirstStep = 0.01f;

    public StateAnimator animator = null!;
    [StateOf(nameof(animator), Awaits = nameof(OnTransitionStartCompleted))] public string transitionOutName = "Close";
    [StateOf(nameof(animator), Awaits = nameof(OnTransitionEndCompleted))] public string transitionInName = "Open";

    /// <summary>Fills up as the scene loads.</summary>
    public Image? loadingProgress;

    private Action<LoadingSceneTransitionView>? transitionOutCallback, transitionInCallback;

    public void OnProgress(float progress)
    {
        if (loadingProgress != null) loadingProgress.FillAmount = progress;
    }

    public void OutTransition(Action<LoadingSceneTransitionView> covered)
    {
        OnProgress(0);
        transitionOutCallback = covered;
        Play(transitionOutName);
    }

    public virtual void ShowLoading(Action<LoadingSceneTransitionView> shown) => shown(this);

    public virtual void HideLoading(Action<LoadingSceneTransitionView> hidden)
    {
        OnProgress(1);
        hidden(this);
    }

    public void InTransition(Action<LoadingSceneTransitionView> uncovered)
    {
        transitionInCallback = uncovered;
        Play(transitionInName);
    }

    public void OnTransitionStartCompleted() => Tell(ref transitionOutCallback);

    public void OnTransitionEndCompleted() => Tell(ref transitionInCallback);

    public void FadeOutMusic(float time) => PlaylistHandlerSoundGroup.FadeOutCurrentSong(time);

    public void FadeInMusic(float time) => PlaylistHandlerSoundGroup.FadeInCurrentSong(time);

    public void DestroyView() => Object.Destroy();

    protected void Tell(ref Action<LoadingSceneTransitionView>? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke(this);
    }

    private void Play(string state)
    {
        animator.Play(state);
        animator.Advance(FirstStep);
    }
}
