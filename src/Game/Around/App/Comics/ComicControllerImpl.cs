using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.App;

/// <summary>
/// A comic on its own canvas, which is empty until it plays. Its start state shows the pages and calls <see cref="OnComicFinished"/>
/// at the end; its hide state calls <see cref="OnHideCompleted"/>.
/// </summary>
public sealed class ComicControllerImpl : Component, ComicController, IPointerPress
{
    private const float SkipTo = 0.95f, SecondsToFinish = 1;

    public StateAnimator animator = null!;
    [StateOf(nameof(animator), Awaits = nameof(OnComicFinished))] public string startAnimationName = "Start";
    [StateOf(nameof(animator), Awaits = nameof(OnHideCompleted))] public string hideAnimationName = "Hide";
    public float maxSpeed = 10;

    /// <summary>The sounds to load and the playlist to start with the comic. Either can be empty.</summary>
    public string soundsGroup = "", playlist = "";
    public float fadeInCurrentSong = 1, fadeOutCurrentSong = 0.4f;

    private bool playing, skipping, isFinished, isCompleted, hideOnCompleted;
    private Action<ComicController>? finishedCallback, completedCallback;
    private EscapeTaker escape = null!;

    public void Play(Action<ComicController>? finished, Action<ComicController>? completed, bool hideOnCompleted)
    {
        (finishedCallback, completedCallback, this.hideOnCompleted) = (finished, completed, hideOnCompleted);
        isFinished = isCompleted = skipping = false;
        Show(true);
        animator.Play(startAnimationName, 0);
        PlayComicMusic();
        PlaylistHandlerSoundGroup.FadeInCurrentSong(fadeInCurrentSong);
    }

    public bool IsFinished() => isFinished;

    public bool IsCompleted() => isCompleted;

    public void ChangeSpeed(float speed) => animator.Speed = speed;

    public void IncreaseSpeed() => ChangeSpeed(maxSpeed);

    public void ResetSpeed() => ChangeSpeed(1);

    public void Skip()
    {
        if (isFinished || skipping) return;
        skipping = true;
        animator.Play(startAnimationName, SkipTo);
        Work.Call(this, SecondsToFinish, OnComicFinished, unscaled: true);
    }

    public void OnComicFinished()
    {
        if (isFinished) return;
        isFinished = true;
        ResetSpeed();
        finishedCallback?.Invoke(this);
    }

    public void OnHideCompleted()
    {
        if (isCompleted) return;
        isCompleted = true;
        if (hideOnCompleted) Show(false);
        else escape.Enabled = playing = false;
        completedCallback?.Invoke(this);
    }

    public void OnPointerDown(PointerEvent pointer) => OnTouchDown();

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!isFinished) ResetSpeed();
    }

    protected override void OnCreate()
    {
        escape = Object.Add<EscapeTaker>();
        escape.Taken.Add(OnTouchDown);
        Show(false);
    }

    private void Show(bool shown)
    {
        playing = shown;
        escape.Enabled = Get<Canvas>()!.Enabled = shown;
    }

    private void OnTouchDown()
    {
        if (!playing) return;
        if (!isFinished) Skip();
        else if (hideOnCompleted) PlayHideAnimation();
        else OnHideCompleted();
    }

    private void PlayHideAnimation()
    {
        if (animator.IsPlaying(hideAnimationName)) return;
        PlaylistHandlerSoundGroup.FadeOutCurrentSong(fadeOutCurrentSong);
        animator.Play(hideAnimationName);
    }

    private void PlayComicMusic()
    {
        AudioSystem.Instance.Init();
        if (soundsGroup != "") AudioLoader.LoadSoundsGroup(soundsGroup);
        if (playlist != "") AudioSystem.Instance.StartPlaylist(playlist);
    }
}
