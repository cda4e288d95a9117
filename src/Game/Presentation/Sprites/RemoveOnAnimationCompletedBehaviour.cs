using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Destroys its object with the end of any clip. What comes from a pool needs <see cref="PoolOnAnimationCompletedBehaviour"/>.</summary>
public class RemoveOnAnimationCompletedBehaviour : Component
{
    public SpriteAnimator animator = null!;

    protected override void OnStart() => animator.Completed.Add((_, _) => Object.Destroy());
}
