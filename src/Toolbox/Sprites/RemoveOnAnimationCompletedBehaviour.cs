using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Destroys its object when any clip ends. Pooled objects need <see cref="PoolOnAnimationCompletedBehaviour"/> instead.</summary>
public sealed class RemoveOnAnimationCompletedBehaviour : Component
{
    public SpriteAnimator animator = null!;

    protected override void OnStart() => animator.Completed.Add((_, _) => Object.Destroy());
}
