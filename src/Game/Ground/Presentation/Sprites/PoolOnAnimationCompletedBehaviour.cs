using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Releases its object after the clip. Each use plays the clip from its first frame.</summary>
public sealed class PoolOnAnimationCompletedBehaviour : AnimationCompletedBehaviour
{
    protected override void Prepare(SpriteAnimator animator)
    {
        if (playAnimationOnEnable) animator.StopAndRewind();
    }

    protected override void OnAnimationCompleted() => PoolManager.ReturnToPoolOrDestroy(Object);
}
