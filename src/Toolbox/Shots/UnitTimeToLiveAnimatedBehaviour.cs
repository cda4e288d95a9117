using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>
/// Removes the unit with a clip, and keeps control of it until the clip ends. <see cref="AnimatedUnitTimeToLiveBehaviour"/> doesn't wait
/// for the clip's end.
/// </summary>
public sealed class UnitTimeToLiveAnimatedBehaviour : UnitTimeToLiveBehaviour
{
    [NameOf("clip"), EndAwaited] public string animationName = "";
    public SpriteAnimator? animator;

    private Clip? animationClip;

    /// <summary>Starts immediately, regardless of the remaining time.</summary>
    public void SelfDestructForce()
    {
        CompleteTimeToLive();
        SelfDestruct();
    }

    public override void RunPassive() => idleTimeToDestroy.Increase(Time.Delta);

    public override bool Run()
    {
        if (!idleTimeToDestroy.IsFull()) return false;
        isActive = true;
        SelfDestruct();
        return true;
    }

    public override void SelfDestruct()
    {
        if (!BeginToLeave()) return;
        animator!.PlayFromFrame(animationClip!, 0);
        EventDestroyed.Raise(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animationClip = SpriteCache.Instance.GetAnimation(animationName);
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
        if (animator != null) animator.Completed.Add(OnAnimationCompleted);
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnAnimationCompleted);
    }

    private void OnAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!ReferenceEquals(clip, animationClip)) return;
        StopRunning();
        idleTimeToDestroy.Reset();
        Leave();
    }
}
