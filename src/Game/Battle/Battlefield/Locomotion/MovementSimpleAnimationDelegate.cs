using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Shows the same walking clip for all directions.</summary>
public class MovementSimpleAnimationDelegate : MovementAnimationDelegate
{
    public SpriteAnimator? animator;
    [NameOf("clip")] public string movementClipName = "";

    private Clip? movementClip;

    public virtual void Configure(string movementClipName, SpriteAnimator animator)
    {
        this.movementClipName = movementClipName;
        this.animator = animator;
        movementClip = SpriteCache.Instance.GetAnimation(movementClipName);
    }

    public override void UpdateAnimation(Vector2 direction)
    {
        if (!IsMove(direction) || animator == null) return;
        Face(animator.Sprite, direction);
        if (GetNextAnimationClip(direction) is { } clip) PlayFromAnywhere(animator, clip);
    }

    public override bool IsWalking() => animator != null && movementClip != null && animator.IsPlaying(movementClip);

    public virtual Clip? GetNextAnimationClip(Vector2 direction) => movementClip;

    protected override void OnCreate()
    {
        if (animator == null) animator = Get<SpriteAnimator>();
        if (movementClipName.Length > 0) movementClip = SpriteCache.Instance.GetAnimation(movementClipName);
    }
}
