using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Fires a bomb that disables an enemy building for a few seconds.</summary>
[Setting("stunBomb.cooldown", Into = "cooldown")]
public sealed partial class ArmyGunnerCannonActionBehaviour : PhasedAbility, IConfigurationReceiver, TargetSearcherValidator
{
    /// <summary>Flies in an arc; has a damage and a stun.</summary>
    public Template projectileTemplate = null!;
    public bool targetGround = true;

    /// <summary>The gravity, and the duration of the flight in seconds.</summary>
    public float g = -900;
    public float t1 = 0.9f;

    [Setting("stunBomb")] private readonly Damage projectileDamage = new();
    private readonly AttackTarget attackTarget = new();
    private readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    [Setting("stunBomb")] private readonly TargetSearcherParams searcherParams = new();
    private readonly TargetMark mark = new(ModifierIdentifiers.ArmyGunnerBombTarget, 2);
    private readonly TargetMark stunned = new(ModifierIdentifiers.ArmyGunnerBombStun, 0);
    private Sprite? sprite;
    [Setting("stunBomb.stunDuration")] private float stunDuration;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public override bool AbilityCondition() => FindTarget();

    public override void OnStartRunning()
    {
        abilityAnimation.PlayStart(this);
        if (sprite != null) sprite.FlipX = attackTarget.GetTargetPosition().X <= Transform.Position.X;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("stunBomb");
        SetEnabled(block.GetBool("enabled", false));
        (range.minRange, range.maxRange) = (0, block.GetFloat("range"));
    }

    /// <summary>Only accepts buildings that can be stunned.</summary>
    public bool IsValidTarget(TargetableBehaviour target) => target.Get<StunActionScript>() is { StunDurationMultiplier: > 0 };

    protected override void TakeEffect()
    {
        Throw();
        cooldown.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        searcherParams.validator = this;
        searcherParams.sorter = new TargetComparerSequence([stunned.Comparer, mark.Comparer]);
        targetSearcher.Init();
    }

    private bool FindTarget()
    {
        attackTarget.LoseTarget();
        if (!targetable!.CanAttack) return false;
        var found = targetSearcher.FindTarget(searcherParams, range, targetable.GetPosition());
        if (found == null || found.modifiers == null || mark.IsOn(found) || stunned.IsOn(found)) return false;
        attackTarget.SetTarget(found);
        mark.Put(found);
        return true;
    }

    private void Throw()
    {
        attackTarget.Update();
        var bomb = PoolManager.Spawn(projectileTemplate);
        if (bomb == null) return;
        var offset = abilityAnimation.GetAttackOffset();
        var place = Transform.Position.ToVector2() + new Vector2(sprite != null && sprite.FlipX ? -offset.X : offset.X, 0);
        bomb.Transform.Place(place.ToVector3());

        var payload = bomb.Get<ProjectileDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetable!.EnemyPlayers, null);
        if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = true;
        var stun = bomb.Get<ProjectileStunModifierScript>();
        if (stun != null)
            stun.Configure(stunDuration, new TargetsFilter { targetType = TargetType.Structure, movementSpaceType = MovementSpaceType.All });

        var parabola = bomb.Get<ParabolaBehaviour>()!;
        (parabola.g, parabola.t1) = (g, t1);
        parabola.Fire(new Vector3(place, offset.Y), targetGround ? attackTarget.GetGroundTargetPosition() : attackTarget.GetTargetPosition(), attackTarget);
    }
}
