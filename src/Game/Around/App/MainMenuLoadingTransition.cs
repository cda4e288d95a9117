using Quellmarch.Engine.Interface;
using Quellmarch.Menus;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The transition from the title to the map: the screen gets dark like at nightfall, and then the map zooms in.</summary>
public sealed class MainMenuLoadingTransition : Component, LoadingSceneTransitionView
{
    public StateAnimator animator = null!;
    [StateOf(nameof(animator), Awaits = nameof(OnStartCompleted))] public string startAnimationName = "Start";
    [StateOf(nameof(animator), Awaits = nameof(OnInTransitionCompleted))] public string animationName = "Reveal";

    private Action<LoadingSceneTransitionView>? outTransitionCallback, hideCallback;

    public void OnProgress(float progress) { }

    public void OutTransition(Action<LoadingSceneTransitionView> covered)
    {
        outTransitionCallback = covered;
        animator.Play(startAnimationName);
    }

    public void ShowLoading(Action<LoadingSceneTransitionView> shown) => shown(this);

    public void HideLoading(Action<LoadingSceneTransitionView> hidden)
    {
        hideCallback = hidden;
        animator.Play(animationName);
        if (LevelSelectionSceneScript.GetInstance() is { } map) map.PrepareForMainMenuTransition();
    }

    public void InTransition(Action<LoadingSceneTransitionView> uncovered) => uncovered(this);

    public void OnStartCompleted() => Tell(ref outTransitionCallback);

    public void OnInTransitionCompleted() => Tell(ref hideCallback);

    public void FadeOutMusic(float time) => PlaylistHandlerSoundGroup.FadeOutCurrentSong(time);

    public void FadeInMusic(float time) => PlaylistHandlerSoundGroup.FadeInCurrentSong(time);

    private void Tell(ref Action<LoadingSceneTransitionView>? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke(this);
    }
}
