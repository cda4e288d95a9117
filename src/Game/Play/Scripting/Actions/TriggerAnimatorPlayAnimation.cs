using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>Lets a sprite play a clip.</summary>
public sealed class TriggerAnimatorPlayAnimation : TriggerAction
{
    public SpriteAnimator? animator;
    public Sprite2dCachedAnimationClip animation = new();

    public override string ActionName => animator == null || animation.animationName.Length == 0
        ? "Animator or animation clip not configured" : $"Animate {animator.Object.Name}";

    public override bool Perform()
    {
        if (animator == null) return GiveUp("Animator");
        animator.Play(animation.AnimationClip);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Animator", animator != null);
        context.Validated("clip", animation.animationName.Length > 0);
    }
}
