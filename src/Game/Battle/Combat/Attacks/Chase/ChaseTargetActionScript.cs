using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Follows an enemy while the attack has no target, and passes it on when it is close enough. If two units chase each other, the
/// first one to notice waits for the other.
/// </summary>
public partial class ChaseTargetActionScript : ActionBehaviour
{
    public HealthBehaviour? health;
    public TargetableBehaviour? myTargetable;

    /// <summary>The distance that is close enough, and the maximum distance for targets. Members of a squad use the squad's values instead.</summary>
    [Setting("chase?.minimum", Into = "minRange"), Setting("chase?.maximum", Into = "maxRange")] public readonly Range range = new();

    /// <summary>Gives up after <see cref="currentChaseDuration"/>.</summary>
    [Setting("chase?.maxDurationPerChase", false)] public bool maxDurationPerChase;
    [Setting("chase?.totalChaseDuration", 0)] public readonly Accumulator currentChaseDuration = new() { total = 5 };

    /// <summary>Waits if the target is already coming closer.</summary>
    [Setting("chase?.chaseTargetOfMyTargetActivated", true)] public bool chaseTargetOfMyTargetActivated = true;

    protected RangeAttack? rangeAttack;
    protected NavMovementBase? movement;
    protected SquadMember? squadMember;
    protected readonly AttackTarget attackTarget = new();
    protected readonly Accumulator updateMovementDestinationCooldown = new() { total = 0.5f };

    private readonly Accumulator findChaseTargetCooldown = new() { total = Utils.RATE_CHASE_TARGETS_TIME };
    private Vector2 destinationOffset; // from the target to the destination

    public Event<ChaseTargetActionScript> EventStopChasing { get; } = new();

    public AttackTarget AttackTarget => attackTarget;
    public Accumulator FindChaseTargetCooldown => findChaseTargetCooldown;
    public RangeAttack? RangeAttack { set => rangeAttack = value; }

    protected SquadBehaviour? Squad => Exists(squadMember) ? squadMember.Squad : null;

    public void SetMovement(NavMovementBase? movement) => this.movement = movement;

    public void SetSquadMember(SquadMember? squadMember) => this.squadMember = squadMember;

    /// <summary>At attack distance to the left or right of the target, so that chasing units don't stand on top of it.</summary>
    public static Vector2 GetDestinationOffset(TargetableBehaviour? newTarget, RangeAttack chaserRangeAttack, Vector2? destOffset = null)
    {
        if (destOffset is { } given) return given;
        var distance = chaserRangeAttack.Range.Random();
        var angle = Rng.Range(0, 100) < 50 ? Rng.Range(45, -45) : Rng.Range(135, 225);
        return new Vector2(distance, 0).Rotate(float.DegreesToRadians(angle));
    }

    public Range GetRange()
    {
        var squad = Squad;
        return squad != null ? squad.attackRange : range;
    }

    public virtual Vector2 GetRangeCenter()
    {
        var squad = Squad;
        if (squad != null) return squad.Transform.Position.ToVector2();
        return Exists(rangeAttack) ? rangeAttack.GetRangeCenter() : Vector2.Zero;
    }

    public float GetApproachRange() => GetRange().minRange;

    public override void RunPassive()
    {
        if (GetRange().maxRange <= 0 || !Exists(rangeAttack) || !Exists(movement) || health == null || !health.IsAlive()) return;
        if (!Exists(actions) || !actions.CanStopRunningAction(this)) return;
        if (findChaseTargetCooldown.IsDue(Time.Delta) && !FindTarget()) return;
        if (isActive || !attackTarget.HasTarget() || !IsRunning() && !actions.StopRunningAction(this)) return;
        isActive = true;
        updateMovementDestinationCooldown.Fill();
        currentChaseDuration.Reset();
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (ContinueChase()) return true;
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        var wasActive = isActive;
        base.OnStopRunning();
        if (Exists(movement)) movement.StandStill();
        attackTarget.LoseTarget();
        if (Exists(rangeAttack)) rangeAttack.SetFindTarget(true);
        if (wasActive) EventStopChasing.Raise(this);
    }

    protected virtual TargetableBehaviour? SearchTarget() => rangeAttack!.FindBestTarget(GetRange(), GetRangeCenter());

    protected override void OnCreate()
    {
        if (health == null) health = Get<HealthBehaviour>();
        if (myTargetable == null) myTargetable = Get<TargetableBehaviour>();
        if (!Exists(rangeAttack)) rangeAttack = Get<RangeAttack>();
        if (!Exists(movement)) movement = Get<NavMovementBase>();
        if (!Exists(squadMember)) squadMember = Get<SquadMember>();
        if (myTargetable != null) myTargetable.ChaseTargetAction = this;
    }

    /// <summary>Returns false if the chase ends because the target is coming here.</summary>
    private bool FindTarget()
    {
        var previous = attackTarget.GetTarget();
        var target = SearchTarget();
        attackTarget.SetTarget(target);
        if (target != previous) destinationOffset = GetDestinationOffset(target, rangeAttack!);
        if (!chaseTargetOfMyTargetActivated || target == null || !IsChasingMe(target)) return true;
        StopRunning();
        return false;
    }

    private bool IsChasingMe(TargetableBehaviour target)
    {
        var chase = target.ChaseTargetAction;
        return chase != null && myTargetable != null && chase.attackTarget.GetTarget() == myTargetable;
    }

    private bool ContinueChase()
    {
        var target = attackTarget.GetTarget();
        if (target == null || GetRange().maxRange <= 0 || !Exists(rangeAttack) || health == null || !Exists(movement) || !movement.CanMove) return false;
        if (rangeAttack.GetAttackTarget().HasTarget()) return false;
        if (maxDurationPerChase)
        {
            currentChaseDuration.Increase(Time.Delta);
            if (currentChaseDuration.IsFull()) return false;
        }
        updateMovementDestinationCooldown.Increase(Time.Delta);
        if (updateMovementDestinationCooldown.IsFull())
        {
            rangeAttack.SetFindTarget(false);
            movement.SetDestination(target.GetPosition() + destinationOffset);
            updateMovementDestinationCooldown.Reset();
        }
        if (!target.CollidesRange(Transform.Position.ToVector2(), GetApproachRange()) && movement.Move()) return true;
        rangeAttack.GetAttackTarget().CopyFromAttackTarget(attackTarget);
        return false;
    }
}
