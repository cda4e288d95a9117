using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Shows a unit shooting at its target. Clips are drawn facing right; the sprite is flipped for the left side.</summary>
public abstract class RangeAttackAnimationDelegate : Component
{
    public SpriteAnimator? animator;

    protected Vector2 Position => Transform.Position.ToVector2();

    /// <summary>For attacks that wait for the end of their shooting clip.</summary>
    public virtual bool IsAttackAnimation(Clip clip) => false;

    /// <summary>Called in every step of a shot.</summary>
    public abstract void UpdateAnimation(TargetableBehaviour target);

    /// <summary>Mirrors the picture if the target is on the left.</summary>
    public virtual void FaceTarget(TargetableBehaviour target) => FlipTowards(target);

    /// <summary>The position of the muzzle on the current clip; null if it is unknown.</summary>
    public AnimationMetadata? GetCurrentAnimationMetadata()
    {
        var clip = animator == null ? null : animator.CurrentClip;
        return clip == null ? null : GetAnimationMetadata(clip.Name);
    }

    public AnimationMetadata? GetAnimationMetadata(string clipName) => AnimationsMetadataProvider.Instance.GetMetadata(clipName);

    public void FlipX(bool flip)
    {
        var sprite = animator == null ? null : animator.Sprite;
        if (sprite != null) sprite.FlipX = flip;
    }

    protected override void OnCreate()
    {
        if (animator == null) animator = Get<SpriteAnimator>();
    }

    protected void FlipTowards(TargetableBehaviour target) => FlipX(target.GetPosition().X < Position.X);

    /// <summary>Null if the clip isn't loaded. The clip for a different direction is used instead.</summary>
    protected static Clip? FindClip(string name) => name.Length > 0 && SpriteCache.Instance.TryGetAnimation(name, out var clip) ? clip : null;

    /// <summary>The angle to a target in degrees from 0 to 360, as if the target were on the right.</summary>
    protected static float GetMirroredAngle(Vector2 way) => new Vector2(MathF.Abs(way.X), way.Y).Angle();
}
