using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>A laser's beam. It gives a warning for as long as necessary, and then burns once.</summary>
public sealed class RaadBossLaserRayScript : Component
{
    public SpriteAnimator animator = null!;
    [EndAwaited] public Sprite2dCachedAnimationClip telegraphStartAnimation = new(), telegraphEndAnimation = new(), shootAnimation = new();
    public Sprite2dCachedAnimationClip telegraphLoopAnimation = new();

    public Event EventShootCompleted { get; } = new();

    public void ShowWarning() => Play(telegraphStartAnimation);

    public void Shoot() => Play(telegraphEndAnimation);

    public void OnShootCompleted() => EventShootCompleted.Raise();

    protected override void OnCreate() => animator.Completed.Add(HandleAnimationCompleted);

    private void Play(Sprite2dCachedAnimationClip clip) => animator.PlayFromFrame(clip.AnimationClip, 0);

    private void HandleAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (ReferenceEquals(clip, telegraphStartAnimation.AnimationClip)) Play(telegraphLoopAnimation);
        else if (ReferenceEquals(clip, telegraphEndAnimation.AnimationClip)) Play(shootAnimation);
        else if (ReferenceEquals(clip, shootAnimation.AnimationClip)) OnShootCompleted();
    }
}
