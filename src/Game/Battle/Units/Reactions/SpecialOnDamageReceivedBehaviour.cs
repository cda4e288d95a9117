using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Units;

/// <summary>A reaction of a unit that has received enough damage and was hit recently.</summary>
public abstract class SpecialOnDamageReceivedBehaviour : ActionBehaviour, Poolable
{
    /// <summary>After the reaction, the unit guards its zone instead of following its lane.</summary>
    public bool disableFollowPath;

    protected readonly Accumulator cooldown = new() { total = 1.5f };
    protected float lastDamageTime = 1; // the maximum time since the last hit, in seconds
    protected float damageToActivate;
    protected TargetableBehaviour? targetable;

    private PoolableGameObjectStructReference damageSource;
    private double lastDamageReceivedTime = double.NegativeInfinity;
    private float damageCounter; // since the last reaction
    private bool specialEnabled = true;
    private FollowPathBehaviour? followPathBehaviour;
    private PatrolZoneAIActionBehaviour? patrolZoneAIActionBehaviour;

    /// <summary>The last attacker.</summary>
    protected SceneObject? DamageSource => damageSource.Reference;

    protected bool WasHurtLately => Time.Now - lastDamageReceivedTime <= lastDamageTime;

    protected NavMovementBehaviour? NavMovement => targetable == null ? null : targetable.NavMovementBehaviour;

    public void SetSpecialEnabled(bool enabled) => specialEnabled = enabled;

    public virtual void OnPooled()
    {
        cooldown.Reset();
        damageCounter = damageToActivate = 0;
        lastDamageReceivedTime = double.NegativeInfinity;
        specialEnabled = true;
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        if (!specialEnabled || isActive || targetable == null || !targetable.IsAlive()) return;
        cooldown.Increase(Time.Delta);
        if (NavMovement == null || !NavMovement.CanMove || !IsProvoked()) return;
        if (Exists(actions) && !actions.StopRunningAction(this)) return;
        OnStartRunning();
        damageCounter = 0;
        damageSource.Reference = null;
        cooldown.Reset();
        if (disableFollowPath) GuardFromNowOn();
        isActive = true;
    }

    public override bool Run()
    {
        if (isActive) RunLogic();
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (NavMovement != null) NavMovement.StandStill();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        if (disableFollowPath)
        {
            followPathBehaviour = Get<FollowPathBehaviour>();
            patrolZoneAIActionBehaviour = Get<PatrolZoneAIActionBehaviour>();
        }
        var health = targetable != null && targetable.health != null ? targetable.health : Get<HealthBehaviour>();
        if (health != null) health.EventDamageReceived.Add(OnDamageReceived);
    }

    /// <summary>Whether a hit counts.</summary>
    protected virtual bool CheckDamage(DamageData damage) => true;

    protected abstract void OnStartRunning();

    /// <summary>Called in every step of the reaction, which has to end itself.</summary>
    protected abstract void RunLogic();

    /// <summary>Whether the reaction has to start.</summary>
    protected virtual bool IsProvoked() => WasHurtLately && cooldown.IsFull() && damageCounter >= damageToActivate;

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (!CheckDamage(damage)) return;
        lastDamageReceivedTime = Time.Now;
        damageSource.Reference = damage.Source;
        damageCounter += damage.damage;
    }

    private void GuardFromNowOn()
    {
        if (followPathBehaviour != null) followPathBehaviour.Reset();
        if (patrolZoneAIActionBehaviour != null) patrolZoneAIActionBehaviour.Enabled = true;
    }
}
