using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Throws a grenade that stuns all units around its point of impact.</summary>
[Setting("flashbang?.enabled", false, Into = "abilityEnabled")]
[Setting("flashbang?.range", Into = "range.maxRange")]
[Setting("flashbang?.cooldown", Into = "cooldown")]
public partial class MechaFlamewalkerFlashbangBehaviour : GenericAnimatedAbilityBehaviour, TargetSearcherValidator
{
    private static readonly AttackTarget noTarget = new();

    /// <summary>Flies in an arc; has a damage and a stun.</summary>
    public Template flashbangTemplate = null!;
    public Sprite? sprite;

    /// <summary>The hatch from which it is thrown.</summary>
    public SceneObject? door;

    /// <summary>Relative to a mecha that faces right: sideways and up.</summary>
    public Vector3 offset;

    private readonly AbilityAim aim = new();
    [Setting("flashbang?.damage?")] private readonly Damage damage = new();
    [Setting("flashbang?.stunDuration")] private float stunDuration;
    [Setting("flashbang?.stunRange")] private float stunRange;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => aim.Find(range);

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        if (sprite == null) return;
        sprite.FlipX = aim.Target.GetTargetPosition().X <= targetable!.GetPosition().X;
        MechaParts.Show(door, sprite);
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        Throw();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
        MechaParts.Hide(door);
    }

    /// <summary>Only accepts units that can be stunned.</summary>
    public virtual bool IsValidTarget(TargetableBehaviour target)
    {
        var stun = target.Get<StunActionScript>();
        return stun != null && stun.StunDurationMultiplier > 0;
    }

    public virtual Vector2 SetFlip(Vector2 projectileOffset) =>
        sprite != null && sprite.FlipX ? projectileOffset with { X = -projectileOffset.X } : projectileOffset;

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
        aim.Search.targetType = TargetType.Unit;
        aim.Search.validator = this;
        aim.Search.sorter = new TargetComparerSequence(
            [new TargetComparerByModifier(ModifierIdentifiers.MechaFlamewalkerFireDamage), new TargetComparerByDistanceTransform(Transform)]);
    }

    private void Throw()
    {
        var grenade = PoolManager.Spawn(flashbangTemplate);
        if (grenade == null) return;
        var side = SetFlip(offset.ToVector2());
        var start = new Vector3(targetable!.GetPosition() + side with { Y = 0 }, side.Y);
        grenade.Transform.Place(start with { Z = 0 });
        var payload = grenade.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, damage, targetable.EnemyPlayers, null);
        payload.targetGround = true;
        grenade.Get<ProjectileStunModifierScript>()!.Configure(
            stunDuration, new TargetsFilter { range = stunRange, movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.Unit });
        grenade.Get<ParabolaBehaviour>()!.Fire(start, aim.Target.GetGroundTargetPosition(), noTarget);
    }
}
