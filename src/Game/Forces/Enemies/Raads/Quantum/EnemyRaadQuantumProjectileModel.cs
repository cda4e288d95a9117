using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The look of an orb in each phase of its life. Callbacks are called at the event of the explosion and when an animation ends.</summary>
[ClipEvents(nameof(explosionClip))]
public sealed class EnemyRaadQuantumProjectileModel : Component
{
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string spawnClip = "", disableClip = "", chargeEndClip = "", explosionClip = "";
    [NameOf("clip")] public string travelClip = "", chargeClip = "";
    [NameOf("frame event")] public string explosionEventName = "action";

    private Action? explosionCallback, animationCompleteCallback;

    public void Travel() => Play(spawnClip);

    public void Charge() => Play(chargeClip);

    public void Explode(Action onExplosion, Action onComplete)
    {
        (explosionCallback, animationCompleteCallback) = (onExplosion, onComplete);
        Play(chargeEndClip);
    }

    public void Disable(Action onComplete)
    {
        animationCompleteCallback = onComplete;
        Play(disableClip);
    }

    protected override void OnCreate()
    {
        animator.Completed.Add(OnCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(OnCompleted);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    /// <summary>The callbacks were only for this life.</summary>
    protected override void OnDisable() => explosionCallback = animationCompleteCallback = null;

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == spawnClip) Play(travelClip);
        else if (clip.Name == chargeEndClip) Play(explosionClip);
        else if (clip.Name == explosionClip || clip.Name == disableClip) animationCompleteCallback?.Invoke();
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip.Name == explosionClip && clip.Frames[frame].EventInfo == explosionEventName) explosionCallback?.Invoke();
    }
}
