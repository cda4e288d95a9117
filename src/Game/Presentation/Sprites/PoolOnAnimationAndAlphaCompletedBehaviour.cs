using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>Fades its object out after the clip and releases it then.</summary>
public class PoolOnAnimationAndAlphaCompletedBehaviour : AnimationCompletedBehaviour
{
    /// <summary>Seconds.</summary>
    public float alphaTime = 1;

    private int fade;

    // An earlier use faded it out.
    protected override void Prepare(SpriteAnimator animator)
    {
        if (animator.Sprite is { Exists: true } sprite) sprite.Alpha = 1;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Whoever released it meanwhile must not have the fade release its next use.
        Work.Cancel(fade);
    }

    protected override void OnAnimationCompleted()
    {
        if (Work.IsRunning(fade)) return;
        if (alphaTime <= 0) PoolManager.ReturnToPoolOrDestroy(Object);
        else fade = Tween.Alpha(Object, 0, alphaTime).On(animator!.Sprite!).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}
