using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Strikes everyone around the unit as soon as an enemy comes near, whatever the unit is doing.</summary>
public partial class PeripheralLightningAttackActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver
{
    public readonly Accumulator findTargetCooldown = new() { total = 2 };
    [Setting("lightning_attack?.reload?")] public readonly Accumulator reloadCooldown = new() { total = 1 };
    [Setting("lightning_attack?.range?")] public readonly Range attackRange = new(0, 300);
    [Setting("lightning_attack?.damage?")] public readonly Damage attackDamage = new();

    /// <summary>Has a <see cref="PeripheralLightningAttack"/>.</summary>
    public SceneObject attackControllerObject = null!;

    /// <summary>Turned off while something else chooses the targets.</summary>
    [NotAuthored] public bool findTargetEnabled = true;

    protected readonly AttackTarget attackTarget = new();
    protected readonly ClosestTargetSearcher targetSearcher = new();
    [Setting("lightning_attack?.damage?")] protected readonly TargetSearcherParams searcherParams = new() { ignoreBarriers = true };
    protected TargetableBehaviour? targetable;
    protected PeripheralLightningAttack attackController = null!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public void LoseTarget() => attackTarget.LoseTarget();

    public override void RunPassive()
    {
        if (attackRange.maxRange <= 0 || targetable == null || !targetable.IsAlive() || !targetable.CanAttack) return;
        reloadCooldown.Increase(Time.Delta);
        findTargetCooldown.Increase(Time.Delta);
        if (!reloadCooldown.IsFull()) return;
        if (findTargetCooldown.IsFull() && findTargetEnabled)
        {
            attackTarget.SetTarget(targetSearcher.FindTarget(searcherParams, attackRange, GetRangeCenter()));
            findTargetCooldown.Reset();
        }
        CheckLoseTarget();
        if (attackTarget.HasTarget() && !isActive && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (attackController.IsAttacking()) return true;
        if (targetable == null || !targetable.IsAlive() || !isActive || !attackTarget.HasTarget()) return false;
        Attack();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        LoseTarget();
        findTargetCooldown.Fill();
        attackController.Reset();
    }

    public void OnPooled()
    {
        isActive = false;
        LoseTarget();
        attackController.Reset();
        reloadCooldown.Fill();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("lightning_attack")) reloadCooldown.Fill();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        attackController = attackControllerObject.Get<PeripheralLightningAttack>()!;
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        (attackRange.minRange, attackRange.maxRange) = (0, attackDamage.areaDamageRange);
        attackController.SubscribeAttackEnd(StopRunning);
    }

    protected virtual Vector2 GetRangeCenter() => Transform.Position.ToVector2();

    /// <summary>For derived classes that can't strike at any time.</summary>
    protected virtual void CheckLoseTarget() { }

    /// <summary>The enemies are determined for each strike, because the unit may have changed sides.</summary>
    protected virtual void Attack()
    {
        attackController.Configure(Object, targetable!.EnemyPlayers, attackDamage);
        attackController.Attack();
        reloadCooldown.Reset();
    }
}
