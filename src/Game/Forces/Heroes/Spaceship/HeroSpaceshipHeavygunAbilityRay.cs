using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A beam of the big gun. The more charge it has, the thicker it is.</summary>
public sealed class HeroSpaceshipHeavygunAbilityRay : Component
{
    [Authored] private RayTrackerBehaviour _rayTracker = null!;
    [Authored] private SpriteAnimator _spriteAnimator = null!;
    [Authored] private SpriteAnimator _rayStartAnimator = null!;
    [Authored] private AttachPoint _attachPoint = null!;
    [Authored] private Curve _chargeFactorCurve = new();
    [Authored, NameOf("clip")] private string _rayClip = "";
    [Authored, NameOf("clip")] private string _instakillRayClip = "";
    [Authored, NameOf("clip")] private string _rayStartClip = "";
    [Authored, NameOf("clip")] private string _instakillRayStartClip = "";
    [Authored] private ParticleConfigurationAsset? _hitParticleAsset;
    [Authored] private ParticleConfigurationAsset? _hitInstakillParticleAsset;

    private readonly AttackTarget _attackTarget = new();
    private bool _instakill;

    /// <summary>A deadly beam hits the ground below its target.</summary>
    private Vector3 Aim => _instakill ? _attackTarget.GetGroundTargetPosition() : _attackTarget.GetTargetPosition();

    public void Fire(float chargeFactor, bool instakill, AttackTarget attackTarget)
    {
        _instakill = instakill;
        _attackTarget.CopyFromAttackTarget(attackTarget);
        SetVisible(true);
        Transform.LocalScale = new Vector3(1, _chargeFactorCurve.Evaluate(chargeFactor), 1);
        Play(_spriteAnimator, instakill ? _instakillRayClip : _rayClip);
        Play(_rayStartAnimator, instakill ? _instakillRayStartClip : _rayStartClip);
        Follow();
        var hit = instakill ? _hitInstakillParticleAsset : _hitParticleAsset;
        if (hit != null) ParticleSystem.Instance.Spawn(Object, Aim, Vector3.UnitX, hit);
    }

    public void SetVisible(bool visible)
    {
        if (!visible)
        {
            _spriteAnimator.Stop();
            _rayStartAnimator.Stop();
        }
        Object.SetActive(visible);
    }

    public void Hide() => SetVisible(false);

    protected override void OnCreate() => _spriteAnimator.Completed.Add(OnCompleted);

    protected override void OnDestroy() => _spriteAnimator.Completed.Remove(OnCompleted);

    protected override void OnFrame() => Follow();

    private void Follow()
    {
        Transform.LocalPosition = _attachPoint.GetPosition();
        _attackTarget.Update();
        _rayTracker.target = Aim;
        _rayTracker.Track();
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip) => Hide();

    private static void Play(SpriteAnimator animator, string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}
