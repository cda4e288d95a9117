using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Fades its object out after the clip, and then releases it.</summary>
public sealed class PoolOnAnimationAndAlphaCompletedBehaviour : AnimationCompletedBehaviour
{
    /// <summary>In seconds.</summary>
    public float alphaTime = 1;

    private int fade;

    // The previous use ended faded out.
    protected override void Prepare(SpriteAnimator animator)
    {
        if (animator.Sprite is { Exists: true } sprite) sprite.Alpha = 1;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // If the object was released early, the fade must not release its next use.
        Work.Cancel(fade);
    }

    protected override void OnAnimationCompleted()
    {
        if (Work.IsRunning(fade)) return;
        if (alphaTime <= 0) PoolManager.ReturnToPoolOrDestroy(Object);
        else fade = Tween.Alpha(Object, 0, alphaTime).On(animator!.Sprite!).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}
