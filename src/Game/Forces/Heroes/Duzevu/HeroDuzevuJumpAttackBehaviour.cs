using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Leaps at an enemy some distance away, and hits everyone around the place where he lands.</summary>
[Setting("jumpAttack.minRange", Into = "range.minRange")]
[Setting("jumpAttack.maxRange", Into = "range.maxRange")]
[Setting("jumpAttack.cooldown", Into = "cooldown")]
public partial class HeroDuzevuJumpAttackBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    /// <summary>How far in front of the target he lands.</summary>
    public readonly Range rangeOffset = new(30, 40);
    public float jumpHeight = 40;
    public float jumpTime = 0.2f;
    public Easing jumpEaseType = Easing.QuadOut;
    public Easing fallEaseType = Easing.QuadIn;

    // Shown where he takes off. The smoke is also shown where he lands.
    public ParticleConfigurationAsset? decalParticle;
    public Vector3 decalParticleOffset;
    public ParticleConfigurationAsset? smokeParticle;
    public Vector3 smokeParticleOffset;

    [Setting("jumpAttack.damage?")] private readonly Damage damage = new();
    [Setting("jumpAttack.damage?", Into = "Search")] private readonly AbilityAim aim = new();
    private readonly Action fall, endAttack;
    private RangeAttackBehaviour rangeAttackBehaviour = null!;
    private Vector3 defaultModelLocalPosition;
    private int moveTweenId, moveYTweenId; // 0 if there is none

    public HeroDuzevuJumpAttackBehaviour()
    {
        fall = Fall;
        endAttack = EndAttack;
    }

    private Sprite Body => animator!.Sprite!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_SPECIAL_ATTACKS;

    /// <summary>Only true if no enemy is in reach of his fists.</summary>
    public override bool AbilityCondition() => !(rangeAttackBehaviour.IsRunning() && rangeAttackBehaviour.HasTarget()) && aim.Find(range);

    public override void PlayAbilityAnimation()
    {
        targetable!.NavMovementBehaviour!.StandStill();
        FaceTarget();
        base.PlayAbilityAnimation();
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        DoAttack();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
        aim.Target.LoseTarget();
        EndLeap();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        cooldown.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        rangeAttackBehaviour = Get<RangeAttackBehaviour>()!;
        defaultModelLocalPosition = animator!.Transform.LocalPosition;
        aim.Init(targetable!);
        aim.Search.checkStraightNavPath = true;
    }

    protected override void OnDisable() => EndLeap();

    private void DoAttack()
    {
        aim.Target.Update(); // he may have walked on since he was chosen
        FaceTarget();
        var from = targetable!.GetPosition();
        var way = aim.Target.GetTargetPosition().ToVector2() - from;
        var distance = way.Length() - rangeOffset.Random();
        var destination = distance > 0 ? from + Vector2.Normalize(way) * distance : from; // never backward, if he has come near
        if (!targetable.CanLeapTo(destination) || !targetable.NavMovementBehaviour!.CheckStraightNavPath(from.ToVector3(), destination.ToVector3()))
            destination = from;
        EndLeap();
        moveTweenId = Tween.Move(Object, new Vector3(destination, Transform.Position.Z), jumpTime).OnComplete(endAttack);
        moveYTweenId = Tween.MoveLocalY(animator!.Object, defaultModelLocalPosition.Y + jumpHeight, jumpTime / 2).Ease(jumpEaseType).OnComplete(fall);
        Spawn(decalParticle, decalParticleOffset);
        Spawn(smokeParticle, smokeParticleOffset);
    }

    private void Fall() => moveYTweenId = Tween.MoveLocalY(animator!.Object, defaultModelLocalPosition.Y, jumpTime / 2).Ease(fallEaseType);

    private void EndAttack()
    {
        EndLeap();
        Spawn(smokeParticle, smokeParticleOffset);
        Utils.DoDamage(Object, targetable!.GetPosition().ToVector3(),
            new DamageParameter { targetPlayers = targetable.EnemyPlayers, target = aim.Target.GetTarget(), damage = damage, bleed = true });
    }

    private void EndLeap()
    {
        Work.Cancel(moveTweenId);
        Work.Cancel(moveYTweenId);
        (moveTweenId, moveYTweenId) = (0, 0);
        if (animator != null) animator.Transform.LocalPosition = defaultModelLocalPosition;
    }

    private void FaceTarget() => Body.FlipX = aim.Target.GetTargetPosition().X < targetable!.GetPosition().X;

    private void Spawn(ParticleConfigurationAsset? particle, Vector3 offset)
    {
        if (particle != null) ParticleSystem.Instance.Spawn(Object, targetable!.GetPosition().ToVector3() + offset, Vector3.Zero, particle);
    }
}
