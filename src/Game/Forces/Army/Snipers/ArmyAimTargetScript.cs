using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// Aims for some time before each shot. It searches for the target instead of the unit's attack, marks it with a sight, and passes it
/// on after aiming. After moving or reloading, the unit has to aim again.
/// </summary>
public class ArmyAimTargetScript : ActionBehaviour, IConfigurationReceiver
{
    public readonly Accumulator aimDuration = new() { total = 1 };

    [Carries(typeof(ArmySniperSightScript))] public Template? sightTemplate;

    [Carries(typeof(LaserSightScript))] public Template? laserSightTemplate;

    protected readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    protected RangeAttack? rangeAttack;
    protected SquadBehaviour? squadBehaviour;
    protected LaserSightScript? laserSight;
    protected ArmySniperSightScript? sight;

    private TargetableBehaviour? targetable;
    private RotationTrackingBehaviour? rotationTracking;
    private ReloadAttackBehaviour? reloadAttack;
    private NavMovementBehaviour? movement;
    private PoolableStructReference<TargetableBehaviour> aimingTarget;

    /// <summary>Raised when there is no target left.</summary>
    public Event<ArmyAimTargetScript> EventTargetLost { get; } = new();

    protected TargetableBehaviour? AimingTarget => aimingTarget.Reference;

    protected virtual Template? SightTemplate => sightTemplate;

    protected virtual Template? LaserSightTemplate => laserSightTemplate;

    /// <summary>Whether there is a target for this weapon. Subclasses can leave some targets to a different one.</summary>
    protected virtual bool HasFoundTarget => FoundTarget != null;

    private TargetableBehaviour? FoundTarget => rangeAttack!.GetAttackTarget().GetTarget();

    private bool IsBusy => movement != null && movement.IsMoving() || reloadAttack != null && reloadAttack.IsReloading;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        if (!Exists(rangeAttack)) return;
        var target = AimingTarget;
        if (IsBusy || target == null || target != FoundTarget) aimDuration.Deplete();
        if (IsBusy) return;
        if (target != FoundTarget) aimingTarget.Reference = null;
        else findTargetCooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (!Exists(rangeAttack) || targetable != null && !targetable.IsAlive()) return false;
        return isActive ? Aim() : TakeAim();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        StopTracking();
        DestroySight();
        DestroyLaserSight();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("range", null);
        if (block == null) return;
        var time = block.GetFloat("aimTime", aimDuration.total);
        if (time <= 0) Log.Warning("Aim time configured to <= 0, disabling script", this);
        else aimDuration.total = time;
        SetAble(time > 0);
    }

    /// <summary>Called with whether the settings contain an aiming time.</summary>
    protected virtual void SetAble(bool able) => Enabled = able;

    protected virtual void BecomeActive()
    {
        aimDuration.Deplete();
        var target = FoundTarget;
        aimingTarget.Reference = target;
        if (rotationTracking != null)
        {
            rotationTracking.Targetable = target;
            rotationTracking.Enabled = true;
        }
        DestroySight();
        CreateSight();
        DestroyLaserSight();
        isActive = true;
    }

    protected virtual void OnRunActive() { }

    protected virtual void TargetLostEvent() => EventTargetLost.Raise(this);

    /// <summary>Sets whether the attack searches for targets itself.</summary>
    protected virtual void SetFindTargetFromRangeAttack(bool enabled) => rangeAttack!.SetFindTarget(enabled);

    protected virtual void CreateSight()
    {
        if (SightTemplate == null) return;
        sight = PoolManager.Spawn(SightTemplate)!.Get<ArmySniperSightScript>();
        if (sight != null) sight.Target(AimingTarget!);
    }

    protected virtual void DestroySight()
    {
        if (sight == null) return;
        sight.Untarget();
        PoolManager.ReturnToPoolOrDestroy(sight.Object);
        sight = null;
    }

    protected virtual void CreateLaserSight()
    {
        if (LaserSightTemplate == null) return;
        laserSight = PoolManager.Spawn(LaserSightTemplate)!.Get<LaserSightScript>();
        if (laserSight == null) return;
        laserSight.Configure(Object, rangeAttack!.GetAttackTarget());
        laserSight.TurnOn();
        if (squadBehaviour != null) squadBehaviour.PlayUpgradeTwoSound();
    }

    protected virtual void DestroyLaserSight()
    {
        if (laserSight != null) PoolManager.ReturnToPoolOrDestroy(laserSight.Object);
        laserSight = null;
    }

    protected override void OnCreate()
    {
        rangeAttack = Get<RangeAttack>();
        targetable = Get<TargetableBehaviour>();
        reloadAttack = Get<ReloadAttackBehaviour>();
        movement = Get<NavMovementBehaviour>();
        rotationTracking = Get<RotationTrackingBehaviour>();
        StopTracking();
    }

    /// <summary>From now on, the attack works on its own.</summary>
    protected override void OnDisable()
    {
        if (isActive) StopRunning();
        if (Exists(rangeAttack)) SetFindTargetFromRangeAttack(true);
    }

    private bool TakeAim()
    {
        if (!Exists(actions) || !actions.CanStopRunningAction(this) || aimDuration.IsFull()) return false;
        if (findTargetCooldown.IsFull())
        {
            findTargetCooldown.Reset();
            rangeAttack!.FindClosestTarget();
        }
        var hasTarget = HasFoundTarget;
        SetFindTargetFromRangeAttack(hasTarget);
        if (!hasTarget) return false;
        if (!IsRunning()) actions.StopRunningAction(this);
        BecomeActive();
        return true;
    }

    private bool Aim()
    {
        if (!rangeAttack!.CanAttackTarget(AimingTarget)) return AimAtAnother();
        aimDuration.Increase(Time.Delta);
        if (!aimDuration.IsFull())
        {
            OnRunActive();
            return true;
        }
        rangeAttack.GetAttackTarget().SetTarget(AimingTarget);
        StopRunning();
        return false;
    }

    private bool AimAtAnother()
    {
        aimDuration.Deplete();
        if (!findTargetCooldown.IsFull() && FoundTarget != null) return true; // the target may return
        findTargetCooldown.Reset();
        rangeAttack!.FindClosestTarget();
        if (HasFoundTarget)
        {
            BecomeActive();
            return true;
        }
        StopRunning();
        TargetLostEvent();
        return false;
    }

    /// <summary>The gun and the rest of the unit share one picture.</summary>
    private void StopTracking()
    {
        if (rotationTracking == null) return;
        rotationTracking.Targetable = null;
        rotationTracking.Enabled = false;
    }
}
