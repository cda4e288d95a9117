using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A curtain that closes, shows how far the next scene is, and opens. Its timelines call when they are done.</summary>
public sealed class LoadingBasicTransitionScript : Component, LoadingSceneTransitionView
{
    private const float FirstStep = 0.01f;

    public StateAnimator animator = null!;
    public string transitionOutName = "Close", transitionInName = "Open";

    /// <summary>Fills up.</summary>
    public Image? loadingProgress;

    [NameOf("sound")] public string doorOpen = "", doorClosed = "", screw = "";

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

    public void ShowLoading(Action<LoadingSceneTransitionView> shown) => shown(this);

    public void HideLoading(Action<LoadingSceneTransitionView> hidden)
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

    public void PlayDoorOpen() => PlaySound(doorOpen);

    public void PlayDoorClosed() => PlaySound(doorClosed);

    public void PlayScrew() => PlaySound(screw);

    public void DestroyView() => Object.Destroy();

    // A scene brings its own sounds, and may lack these.
    private static void PlaySound(string sound)
    {
        if (SoundMixer.Knows(sound)) SoundMixer.Play(sound);
    }

    private void Play(string state)
    {
        animator.Play(state);
        animator.Advance(FirstStep);
    }

    private void Tell(ref Action<LoadingSceneTransitionView>? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke(this);
    }
}
