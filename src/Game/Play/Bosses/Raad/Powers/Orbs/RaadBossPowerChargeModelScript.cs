using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The body of a thrown charge. An event in its clip says when it shoots.</summary>
[ClipEvents(nameof(shootAnimation))]
public sealed class RaadBossPowerChargeModelScript : Component
{
    public SpriteAnimator animator = null!;
    [EndAwaited] public Sprite2dCachedAnimationClip spawnAnimation = new(), disableAnimation = new();
    public Sprite2dCachedAnimationClip idleChargeAnimation = new(), shootAnimation = new();

    private Action? eventShootCallback, disableCompletedCallback;

    public void Spawn()
    {
        Object.SetActive(true);
        Play(spawnAnimation);
    }

    public void Shoot(Action callback)
    {
        eventShootCallback = callback;
        Play(shootAnimation);
    }

    /// <summary>The body disappears, and is switched off at the end.</summary>
    public void Disable(Action callback)
    {
        eventShootCallback = null;
        if (!Object.ActiveSelf)
        {
            callback(); // it never appeared
            return;
        }
        disableCompletedCallback = callback;
        Play(disableAnimation);
    }

    public void SetHidden(bool hidden) => Object.SetActive(!hidden);

    /// <summary>It has shot, as with the event in its clip.</summary>
    public void OnShootEvent() => Answer(ref eventShootCallback);

    /// <summary>It has disappeared, as at the end of its clip.</summary>
    public void OnDisableCompleted() => Answer(ref disableCompletedCallback);

    protected override void OnCreate()
    {
        animator.Completed.Add(HandleAnimationCompleted);
        animator.FrameEvent.Add(HandleAnimationEvent);
    }

    /// <summary>Calls back once.</summary>
    private static void Answer(ref Action? stored)
    {
        var callback = stored;
        stored = null;
        callback?.Invoke();
    }

    private void Play(Sprite2dCachedAnimationClip clip) => animator.PlayFromFrame(clip.AnimationClip, 0);

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (ReferenceEquals(clip, shootAnimation.AnimationClip)) OnShootEvent();
    }

    private void HandleAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (ReferenceEquals(clip, spawnAnimation.AnimationClip)) Play(idleChargeAnimation);
        if (!ReferenceEquals(clip, disableAnimation.AnimationClip)) return;
        Object.SetActive(false);
        OnDisableCompleted();
    }
}
