using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Throws her glaive, preferably at flying enemies. It jumps from target to target, and can heal her with each hit.</summary>
[Setting("special_glaive?.minRange", Into = "range.minRange")]
[Setting("special_glaive?.maxRange", Into = "range.maxRange")]
[Setting("special_glaive?.cooldown", Into = "cooldown")]
public sealed partial class HeroShatraGlaiveAttackBehaviour : GenericAnimatedAbilityBehaviour, SpaceReacher, IConfigurationReceiver
{
    /// <summary>A missile with <see cref="HeroShatraGlaiveDamageScript"/> and <see cref="HeroShatraProjectileWithRicochetScript"/>.</summary>
    public Template projectileTemplate = null!;

    public Sprite sprite = null!;

    /// <summary>Where it leaves her hand when she looks to the right. The z value is a height.</summary>
    public Vector3 offset;

    /// <summary>How many seconds of the flight are skipped when the glaive appears.</summary>
    public float startDt;

    private readonly Damage damage = new();
    private readonly AttackTarget attackTarget = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private Configuration? ricochetConfiguration;
    private DamageModifierBehaviour? damageModifier;
    private Vector2 targetPosition;
    [Setting("specialStats2Healing.enabled", false)] private bool healingSpecialEnabled;
    [Setting("specialStats2Healing.damagePercentageHealed")] private float damagePercentHealed;

    public MovementSpaceType TargetSpace => searcherParams.movementTargetType;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        findTargetsCooldown.Increase(Time.Delta);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        isActive = false;
        cooldown.Reset();
    }

    public override bool AbilityCondition() => FindTarget();

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        sprite.FlipX = targetPosition.X <= Transform.Position.X;
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        ThrowProjectile();
    }

    /// <summary>If the glaive's settings are missing, nothing changes.</summary>
    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("special_glaive", null);
        if (block == null) return;
        ConfigurationUtils.ConfigureDamage(block, damage, searcherParams);
        ricochetConfiguration = block.GetConfiguration("ricochetConfiguration");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.source = targetable;
        damageModifier = Get<DamageModifierBehaviour>();
        targetSearcher.Init();
    }

    private bool FindTarget()
    {
        if (!findTargetsCooldown.IsFull()) return false;
        findTargetsCooldown.Reset();
        if (!targetable!.CanAttack) return false;
        var target = targetSearcher.FindTarget(searcherParams, range, targetable.GetPosition());
        if (target == null) return false;
        targetPosition = target.GetPosition();
        attackTarget.SetTarget(target);
        return true;
    }

    private void ThrowProjectile()
    {
        attackTarget.Update();
        var glaive = PoolManager.Spawn(projectileTemplate);
        if (glaive == null) return;
        var payload = glaive.Get<HeroShatraGlaiveDamageScript>()!;
        payload.Configure(Object, damage, targetable!.EnemyPlayers, damageModifier);
        payload.ConfigureForSpecialHealing(healingSpecialEnabled ? damagePercentHealed : 0, health);

        var missile = glaive.Get<MissileBehaviour>()!;
        missile.Fire(Transform.Position.ToVector2().ToVector3() + SetFlip(offset), attackTarget);
        var ricochet = glaive.Get<HeroShatraProjectileWithRicochetScript>()!;
        ricochet.Init(ricochetConfiguration, targetable, attackTarget, searcherParams);
        ricochet.SetSpecialHealing(healingSpecialEnabled ? damagePercentHealed : 0);
        if (startDt > 0) missile.StartUpdate(startDt); // targets right beside her are already hit here
    }

    private Vector3 SetFlip(Vector3 offset) => sprite.FlipX ? offset with { X = -offset.X } : offset;
}
