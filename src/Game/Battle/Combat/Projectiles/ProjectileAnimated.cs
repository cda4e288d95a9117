using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Doesn't fly: it plays a clip on the target, and hits at the end of the clip.</summary>
public class ProjectileAnimated : ProjectileBaseScript
{
    [Authored] private SpriteAnimator? animator;
    [Authored] private Sprite2dCachedAnimationClip clip = new();

    /// <summary>Follows a moving target.</summary>
    [Authored] private bool followTarget;

    private Vector3 origin;

    public override Vector3 GetOrigin() => origin;

    public virtual void Fire(AttackTarget attackTarget)
    {
        origin = attackTarget.GetTargetPosition();
        AttackTarget.CopyFromAttackTarget(attackTarget);
        Transform.Place(attackTarget.GetGroundTargetPosition());
        Record();
        animator!.PlayFromFrame(clip.AnimationClip, 0);
        OnFired();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (animator != null) animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnClipCompleted);
    }

    protected override void OnPhysicsStep()
    {
        if (followTarget)
        {
            AttackTarget.Update();
            Transform.Position = AttackTarget.GetGroundTargetPosition();
        }
        Record();
    }

    private void Record()
    {
        projectileBehaviour!.CurrentPosition = new Vector2(Transform.Position.X, Transform.Position.Y);
        projectileBehaviour.CurrentHeight = origin.Z;
        projectileBehaviour.CurrentDirection = Vector2.UnitX;
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (animator == this.animator && ReferenceEquals(clip, this.clip.AnimationClip)) OnDestinationReached(AttackTarget.GetTarget());
    }
}
