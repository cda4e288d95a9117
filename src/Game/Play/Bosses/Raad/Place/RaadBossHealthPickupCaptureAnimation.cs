using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

/// <summary>The clips of a pickup: landing, waiting and being used up.</summary>
public class RaadBossHealthPickupCaptureAnimation : Component, AnimatedPickup, Poolable
{
    public Sprite2dCachedAnimationClip spawnAnimation = new();
    public Sprite2dCachedAnimationClip idleAnimation = new();
    public Sprite2dCachedAnimationClip pickupAnimation = new();

    private SpriteAnimator? animator; // set with the first clip

    public virtual void StartPickAnimation() => Play(pickupAnimation);

    public virtual void StartIdleAnimation() => Play(spawnAnimation);

    public void OnPooled()
    {
        if (animator != null) animator.Stop();
    }

    private void Play(Sprite2dCachedAnimationClip clip)
    {
        if (animator == null)
        {
            animator = GetInChildren<SpriteAnimator>(includeInactive: true)!;
            animator.Completed.Add(OnCompleted);
        }
        animator.PlayFromFrame(clip.AnimationClip, 0);
    }

    private void OnCompleted(SpriteAnimator from, Clip clip)
    {
        if (ReferenceEquals(clip, spawnAnimation.AnimationClip)) Play(idleAnimation);
        else if (ReferenceEquals(clip, pickupAnimation.AnimationClip)) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
