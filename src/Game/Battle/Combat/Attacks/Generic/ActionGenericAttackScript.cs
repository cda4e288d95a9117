using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Finds a target and keeps it as long as possible; subclasses define the effect. Optionally, it switches to a target marked by the
/// player.
/// </summary>
public abstract class ActionGenericAttackScript : ActionBehaviour, CanAttackValidator
{
    public TargetableBehaviour? targetable;

    protected readonly Range range = new();
    protected readonly Damage damage = new();
    protected readonly AttackTarget attackTarget = new();
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    protected readonly TargetSearcherParams searcherParams = new();
    protected readonly Accumulator cooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    protected readonly Accumulator retargetingCooldown = new() { total = 0.5f };
    protected PlayerControllerBase? player;

    public MovementSpaceType TargetSpace => searcherParams.movementTargetType;
    public TargetType TargetKind => searcherParams.targetType;

    protected abstract AttackWeapon AttackWeapon { get; }

    protected HealthBehaviour? health => targetable == null ? null : targetable.health;

    private Vector2 Position => Transform.Position.ToVector2();
    private bool CanAttack => targetable == null || targetable.CanAttack;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public virtual bool CanAttackTarget(TargetableBehaviour? target) => targetSearcher.ValidateTarget(searcherParams, range, Position, target);

    /// <summary>Whether it could attack this target from a closer position.</summary>
    public bool IsTooFarFrom(TargetableBehaviour target) =>
        !CanAttackTarget(target) && targetSearcher.ValidateTarget(searcherParams, null, Position, target);

    /// <summary>Keeps the current target if there is no better one.</summary>
    public virtual void FindTarget()
    {
        var found = FindBestTarget();
        if (found != null) attackTarget.SetTarget(found);
    }

    public override void RunPassive()
    {
        cooldown.Increase(Time.Delta);
        if (ShouldRetargetPriorityTargets()) retargetingCooldown.Increase(Time.Delta);
        if (!AttackWeapon.IsLoaded()) AttackWeapon.Reload(Time.Delta);
    }

    public override bool Run()
    {
        if (health is { Exists: true } own && !own.IsAlive()) return false;
        return isActive ? HoldTarget() : StartAttack();
    }

    /// <summary>Subclasses call this with the name of their block.</summary>
    public virtual void OnConfiguration(Configuration configuration, string configurationKey)
    {
        var block = configuration.GetConfiguration(configurationKey);
        ConfigurationUtils.ConfigureDamage(block, damage, searcherParams);
        ConfigurationUtils.ConfigureRange(block, range);
    }

    /// <summary>Whether it gives up its target for one marked by the player.</summary>
    protected virtual bool ShouldRetargetPriorityTargets() => false;

    protected virtual void OnStartRunning() { }

    protected override void OnCreate()
    {
        if (targetable == null) targetable = Get<TargetableBehaviour>();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        targetSearcher.Init();
    }

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world != null && targetable != null) player = world.GetPlayerController(targetable.playerName);
    }

    private TargetableBehaviour? FindBestTarget() => targetSearcher.FindTarget(searcherParams, range, Position);

    private bool HoldTarget()
    {
        attackTarget.Update();
        if (!CanAttack)
        {
            attackTarget.LoseTarget();
            return false;
        }
        var target = attackTarget.GetTarget();
        if (target == null || !CanAttackTarget(target)) return false;
        if (targetable != null && targetable.ManualTargetMove is { Exists: true } ordered && ordered != target && CanAttackTarget(ordered)) return false;
        if (!ShouldRetargetPriorityTargets() || !retargetingCooldown.IsFull()) return true;
        retargetingCooldown.Reset();
        var best = FindBestTarget();
        return best == null || best == target || player == null || !player.IsManualTarget(best);
    }

    private bool StartAttack()
    {
        if (!CanAttack || !cooldown.IsFull()) return false;
        cooldown.Reset();
        attackTarget.LoseTarget();
        FindTarget();
        if (!attackTarget.HasTarget()) return false;
        retargetingCooldown.Reset();
        isActive = true;
        OnStartRunning();
        return true;
    }
}
