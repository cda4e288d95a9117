using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Makes a unit that shoots from the edge of its range occasionally move closer. It does this after some magazines, unless it was hit
/// in the meantime.
/// </summary>
public partial class ApproachAttackTargetActionScript : ActionBehaviour, IConfigurationReceiver
{
    public HealthBehaviour? health;
    public NavMovementBehaviour? movement;

    /// <summary>The attack whose magazines count. The default is the unit's first one.</summary>
    public ReloadAttackBehaviour? reloadAttack;

    /// <summary>The object with the attack whose target is approached. The default is the unit itself.</summary>
    public SceneObject? rangeAttackProvider;

    [Setting("approachTarget?.fireCountBeforeApproach?")] public int fireCountBeforeMoving = 2;

    /// <summary>The preferred distance inside its range.</summary>
    [Setting("approachTarget?.maxApproachDistance")] public float maxApproachDistance = 50;
    public readonly Interval approachMoveDistanceInterval = new(15, 30);
    public bool approachFlyingTargets = true;

    [NotAuthored] public int currentFireCount;

    private RangeAttack? rangeAttack;
    private Vector2 startMovementPosition;
    private float approachMoveDistance;

    private Vector2 Position => Transform.Position.ToVector2();

    private bool IsReady => MathF.Abs(maxApproachDistance) >= Utils.EPSILON_DISTANCE
        && Exists(rangeAttack) && reloadAttack != null && health != null && health.IsAlive() && movement != null && movement.CanMove;

    public override void RunPassive()
    {
        if (isActive || !IsReady) return;
        var target = rangeAttack!.GetAttackTarget().GetTarget();
        if (target == null || !approachFlyingTargets && target.movementSpaceType == MovementSpaceType.Air) return;
        if (currentFireCount < fireCountBeforeMoving) return;
        var place = target.NearestPositionInBounds(Position);
        if (Utils.IsInRange(Position, place, GetMinApproachRange())) return;
        if (!Exists(actions) || !actions.StopRunningAction(this)) return;
        isActive = true;
        startMovementPosition = Position;
        movement!.SetDestination(place);
        approachMoveDistance = approachMoveDistanceInterval.Random();
    }

    public override bool Run()
    {
        if (!isActive || !IsReady) return false;
        if (!rangeAttack!.GetAttackTarget().HasTarget())
        {
            StopRunning();
            return false;
        }
        if (movement!.Move() && Vector2.Distance(Position, startMovementPosition) <= approachMoveDistance) return true;
        StopRunning();
        currentFireCount = 0;
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null) movement.StandStill();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("approachTarget", null);
        if (block == null) return;
        if (block.HasValue("approachMoveDistanceInterval"))
        {
            var interval = block.GetInterval("approachMoveDistanceInterval");
            (approachMoveDistanceInterval.a, approachMoveDistanceInterval.b) = (interval.a, interval.b);
        }
        // Random, so that units that arrive together don't move forward at the same time.
        currentFireCount = Rng.Range(0, fireCountBeforeMoving);
    }

    protected override void OnCreate()
    {
        if (health == null) health = Get<HealthBehaviour>();
        if (movement == null) movement = Get<NavMovementBehaviour>();
        if (reloadAttack == null) reloadAttack = Get<ReloadAttackBehaviour>();
        rangeAttack = (rangeAttackProvider == null ? Object : rangeAttackProvider).Get<RangeAttack>();
        if (reloadAttack != null) reloadAttack.EventAttackReloaded.Add(OnAttackReloaded);
        if (health != null) health.EventDamageReceived.Add(OnDamageReceived);
    }

    protected override void OnDestroy()
    {
        if (reloadAttack != null) reloadAttack.EventAttackReloaded.Remove(OnAttackReloaded);
        if (health != null) health.EventDamageReceived.Remove(OnDamageReceived);
    }

    private float GetMinApproachRange()
    {
        var range = rangeAttack!.Range;
        return Math.Max(range.minRange, range.maxRange - maxApproachDistance);
    }

    private void OnAttackReloaded(ReloadAttackBehaviour reload)
    {
        if (Enabled) currentFireCount++;
    }

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (Enabled) currentFireCount = 0;
    }
}
