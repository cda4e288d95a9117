using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Doesn't fly: a clip plays on the target, and at its end the blow falls.</summary>
public class ProjectileAnimated : ProjectileBaseScript
{
    [Authored] private SpriteAnimator? _animator;
    [Authored] private Sprite2dCachedAnimationClip _clip = new();

    /// <summary>Stays on a target that walks.</summary>
    [Authored] private bool _followTarget;

    private Vector3 _origin;

    public override Vector3 GetOrigin() => _origin;

    public virtual void Fire(AttackTarget attackTarget)
    {
        _origin = attackTarget.GetTargetPosition();
        AttackTarget.CopyFromAttackTarget(attackTarget);
        Transform.Place(attackTarget.GetGroundTargetPosition());
        Record();
        _animator!.PlayFromFrame(_clip.AnimationClip, 0);
        OnFired();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_animator != null) _animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy()
    {
        if (_animator != null) _animator.Completed.Remove(OnClipCompleted);
    }

    protected override void OnPhysicsStep()
    {
        if (_followTarget)
        {
            AttackTarget.Update();
            Transform.Position = AttackTarget.GetGroundTargetPosition();
        }
        Record();
    }

    private void Record()
    {
        projectileBehaviour!.CurrentPosition = new Vector2(Transform.Position.X, Transform.Position.Y);
        projectileBehaviour.CurrentHeight = _origin.Z;
        projectileBehaviour.CurrentDirection = Vector2.UnitX;
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (animator == _animator && ReferenceEquals(clip, _clip.AnimationClip)) OnDestinationReached(AttackTarget.GetTarget());
    }
}
