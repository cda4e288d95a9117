using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>Marks the target that the big gun would hit. The mark disappears when it is no longer updated.</summary>
public sealed class HeroSpaceshipTargeting : Component, Poolable
{
    [Authored] private SpriteAnimator _animator = null!;
    [Authored, NameOf("clip")] private string _targetAnimationClip = "";
    [Authored, NameOf("clip")] private string _loopAnimationClip = "";
    [Authored, NameOf("clip")] private string _endAnimationClip = "";
    [Authored] private float _totalTimeToLive = 0.5f;
    [NameOf("sound")] public string targetingSoundName = "";

    private readonly AttackTarget _attackTarget = new();
    private IAudiable targetingSound = null!;
    private float _timeToLive;
    private bool _isDestroying;

    public void Target(TargetableBehaviour target)
    {
        _isDestroying = false;
        _timeToLive = _totalTimeToLive;
        if (_attackTarget.GetTarget() == target) return;
        _attackTarget.SetTarget(target);
        Follow();
        Play(_targetAnimationClip);
    }

    public void LoseTarget()
    {
        Play(_endAnimationClip);
        _isDestroying = true;
    }

    public void OnSpawned() => targetingSound.Play(Transform);

    public void OnPooled()
    {
        _isDestroying = false;
        _attackTarget.LoseTarget();
    }

    protected override void OnCreate()
    {
        targetingSound = new AudioHandlerSoundGroup(targetingSoundName);
        _animator.Completed.Add(OnCompleted);
    }

    protected override void OnDestroy() => _animator.Completed.Remove(OnCompleted);

    protected override void OnFrame()
    {
        if (_isDestroying) return;
        Follow();
        _timeToLive -= Time.Delta;
        if (_timeToLive <= 0) LoseTarget();
    }

    private void Follow()
    {
        _attackTarget.Update();
        if (!_attackTarget.HasTarget()) return;
        var place = _attackTarget.GetTargetPosition();
        Transform.Place(place with { Z = Transform.Position.Z });
        _animator.Transform.LocalPosition = new Vector3(0, place.Z, _animator.Transform.LocalPosition.Z);
    }

    private void Play(string clip) => _animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == _targetAnimationClip) Play(_loopAnimationClip);
        else if (clip.Name == _endAnimationClip) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
