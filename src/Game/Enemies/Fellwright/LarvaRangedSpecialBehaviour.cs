using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Throws up a lump of slime at somebody who stands too far away to be bitten.</summary>
public class LarvaRangedSpecialBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    public Template projectileTemplate = null!;
    public int gravity = -900;

    /// <summary>How long the lump flies.</summary>
    public float t1 = 1.2f;

    /// <summary>The mouth: to the side where the larva looks, and up.</summary>
    public Vector3 offset;

    private readonly Damage damage = new();
    private readonly AttackTarget target = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new();
    private Vector2 targetPosition;
    private Sprite sprite = null!; // from its creation on
    private DamageModifierBehaviour? damageModifier;

    private Vector2 Place => Transform.Position.ToVector2();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition()
    {
        target.SetTarget(targetable!.CanAttack ? targetSearcher.FindTarget(searcherParams, range, Place) : null);
        if (!target.HasTarget()) return false;
        targetPosition = target.GetTargetPosition().ToVector2();
        return true;
    }

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        sprite.FlipX = targetPosition.X <= Place.X;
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
    }

    public void OnConfiguration(Configuration configuration)
    {
        abilityEnabled = false;
        if (configuration.GetConfiguration("rangeAttack", null) is not { } block) return;
        range.minRange = block.GetFloat("minRange");
        range.maxRange = block.GetFloat("maxRange");
        cooldown.total = block.GetFloat("cooldown");
        ConfigurationUtils.ConfigureDamage(block, damage, searcherParams);
        abilityEnabled = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        sprite = GetInChildren<Sprite>()!;
        damageModifier = Get<DamageModifierBehaviour>();
    }

    private void Throw()
    {
        var lump = PoolManager.Spawn(projectileTemplate);
        if (lump == null) return;
        var mouth = Place + new Vector2(sprite.FlipX ? -offset.X : offset.X, 0);
        lump.Transform.Place(mouth.ToVector3());
        if (lump.Get<ProjectileDamageScript>() is var payload && payload != null)
        {
            payload.Configure(Object, damage, searcherParams.GetTargetPlayers(), damageModifier);
            if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = true;
        }
        var arc = lump.Get<ParabolaBehaviour>()!;
        (arc.g, arc.t1) = (gravity, t1);
        arc.Fire(new Vector3(mouth, offset.Y), new Vector3(targetPosition, 0), target);
    }
}
