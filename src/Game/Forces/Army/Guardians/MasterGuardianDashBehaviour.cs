using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Dashes to a distant enemy and hits it hard.</summary>
[Setting("dash?.enabled", false, Into = "abilityEnabled")]
[Setting("dash?.minRange", Into = "range.minRange")]
[Setting("dash?.maxRange", Into = "range.maxRange")]
[Setting("dash?.cooldown", Into = "cooldown")]
public sealed partial class MasterGuardianDashBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    /// <summary>World units per second.</summary>
    private const float Speed = 400;
    private const int NoTween = -1;

    public Sprite sprite = null!;

    /// <summary>The distance to the target at the end of the dash.</summary>
    public readonly Range dashOffsetRange = new(15, 30);

    /// <summary>Left behind along the way.</summary>
    public ParticleConfigurationAsset? particleAsset;
    public readonly Accumulator dashParticleCooldown = new() { total = 0.1f };
    public MasterGuardianAfterDashHitScript afterDashHit = null!;

    private readonly AbilityAim aim = new();
    private readonly Action endDash;
    private readonly Action<GenericAnimatedAbilityUtil> onStruck;
    private NavMovementBehaviour movement = null!;
    private bool leavingParticles, isDashing;
    private int moveTweenId = NoTween;

    public MasterGuardianDashBehaviour()
    {
        endDash = EndDash;
        onStruck = _ =>
        {
            if (isActive && IsActiveAndEnabled) StopRunning();
        };
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => aim.Find(range);

    public override void RunPassive()
    {
        if (!isDashing) base.RunPassive();
    }

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        movement.StandStill();
        FaceTarget();
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        var target = aim.Target.GetTarget();
        if (target == null || !target.IsAlive() || !targetable!.IsAlive()) EndDash();
        else Dash(target);
    }

    /// <summary>The dash doesn't end with the clip, which only shows its beginning.</summary>
    public override void OnAnimationAbilityEnd(SpriteAnimator? animator, Clip? clip) { }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        leavingParticles = isDashing = false;
        cooldown.Reset();
        aim.Target.LoseTarget();
        if (moveTweenId != NoTween) Work.Cancel(moveTweenId);
        moveTweenId = NoTween;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("dash")) cooldown.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        movement = Get<NavMovementBehaviour>()!;
        aim.Init(targetable!);
        aim.Search.targetType = TargetType.Unit;
        aim.Search.checkStraightNavPath = true;
        afterDashHit.OnAbilityEnd.Add(onStruck);
    }

    protected override void OnDestroy()
    {
        afterDashHit.OnAbilityEnd.Remove(onStruck);
        base.OnDestroy();
    }

    protected override void OnLateFrame()
    {
        if (!leavingParticles) return;
        if (!dashParticleCooldown.IsDue(Time.Delta)) return;
        if (particleAsset == null) return;
        var trace = ParticleSystem.Instance.Spawn(Object, targetable!.GetPosition().ToVector3(), Vector3.UnitX, particleAsset);
        if (trace != null) trace.Get<Sprite>()!.FlipX = sprite.FlipX;
    }

    private void Dash(TargetableBehaviour target)
    {
        FaceTarget();
        leavingParticles = isDashing = true;
        cooldown.Reset();
        var from = targetable!.GetPosition();
        var destination = GuardianSteps.StopBefore(target.GetPosition(), targetable, dashOffsetRange.Random());
        var seconds = Vector2.Distance(from, destination) / Speed;
        moveTweenId = Tween.Move(Object, new Vector3(destination, Transform.Position.Z), seconds).OnComplete(endDash);
    }

    private void EndDash()
    {
        leavingParticles = false;
        moveTweenId = NoTween;
        afterDashHit.DoAfterDashHit(aim.Target);
    }

    private void FaceTarget() => sprite.FlipX = aim.Target.GetTargetPosition().X < targetable!.GetPosition().X;
}
