using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plays a clip when it is enabled. Subclasses say what happens when the animator completes a clip, whichever it is.</summary>
public abstract class AnimationCompletedBehaviour : Component
{
    // If content sets none, the animator on the same object is used.
    public SpriteAnimator? animator;
    public PoolableBehaviour? poolable;

    public bool playAnimationOnEnable = true;
    [NameOf("clip")] public string clipName = "";

    private readonly Action<SpriteAnimator, Engine.Sprites.Clip> completed;

    protected AnimationCompletedBehaviour() => completed = (_, _) =>
    {
        if (Enabled) OnAnimationCompleted();
    };

    protected override void OnEnable()
    {
        if (poolable == null) poolable = Get<PoolableBehaviour>();
        if (animator == null) animator = Get<SpriteAnimator>();
        if (animator != null)
        {
            animator.Completed.Add(completed);
            Prepare(animator);
        }
        if (!playAnimationOnEnable) return;
        var clip = SpriteCache.Instance.GetAnimation(clipName);
        if (animator == null) throw new InvalidOperationException($"There is no animator to play {clipName}");
        animator.Play(clip);
    }

    protected override void OnDisable()
    {
        if (animator != null) animator.Completed.Remove(completed);
    }

    protected virtual void Prepare(SpriteAnimator animator) { }

    protected abstract void OnAnimationCompleted();
}
