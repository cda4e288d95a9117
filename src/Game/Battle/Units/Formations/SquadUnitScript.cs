using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Keeps an enemy at its place in the squad's formation, at the speed of the leader.</summary>
public class SquadUnitScript : ActionBehaviour, SquadUnit
{
    private const float SlowestFactor = 0.01f;
    private const int StepsToRest = 5;

    /// <summary>At this distance, it ignores the leader's speed.</summary>
    public float minDistanceToSlow = 30;

    private readonly Accumulator updateDestinationCooldown = new() { total = 0.1f };
    private Squad? squad;
    private HealthBehaviour? health;
    private Vector2 formation;
    private Vector2 lastPosition;
    private int stepsAtRest;
    private float lastDirectionAngle;
    private float squadSpeedMultiplier = 1; // its part of the unit's speed multiplier

    public NavMovementBase? NavMovement { get; private set; }
    public Movement? Movement { get; private set; }

    public virtual void Join(Squad newSquad)
    {
        LeaveSquad();
        squad = newSquad;
        squad.Join(this);
    }

    public virtual void LeaveSquad()
    {
        var left = squad;
        squad = null;
        left?.Leave(this);
    }

    public virtual void SetFormation(Vector2 formation) => this.formation = formation;
    public virtual Vector2 GetFormation() => formation;
    public virtual Vector2 GetPosition() => Transform.Position.ToVector2();
    public virtual float GetDirectionAngle() => lastDirectionAngle;
    public virtual float GetSpeed() => Exists(Movement) ? Movement.GetSpeed() : 0;
    public virtual Squad? GetSquad() => squad;
    public virtual SceneObject GetGameObject() => Object;

    public Vector2 GetDesiredPosition() =>
        squad == null ? GetPosition() : squad.GetPosition() + formation.Rotate(squad.GetDirectionAngle());

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override bool ShouldContinueActionsExecution() => true;

    public override void RunPassive()
    {
        base.RunPassive();
        if (Exists(NavMovement) && NavMovement.IsMoving()) lastDirectionAngle = NavMovement.GetCurrentVelocity().CCPToAngle();
        updateDestinationCooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (!CanFollow() || !TakeOver()) return false;
        if (!IsInPlace()) MoveToPlace();
        RestIfStanding();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        SetSquadSpeedMultiplier(1);
    }

    /// <summary>The unit may already have reset all factors for its speed on the way to the pool.</summary>
    public override void Reset()
    {
        base.Reset();
        LeaveSquad();
        squadSpeedMultiplier = 1;
        if (Exists(Movement)) Movement.SpeedMultiplier = 1;
    }

    protected override void OnCreate()
    {
        NavMovement = Get<NavMovementBase>();
        Movement = Get<Movement>();
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
        LeaveSquad();
    }

    protected bool CanFollow() => squad != null && Exists(NavMovement) && Exists(Movement) && !squad.IsLeader(this);

    protected bool IsInPlace() => Utils.IsInRange(GetPosition(), GetDesiredPosition(), GetSpeed());

    protected bool TakeOver() => isActive = isActive || !Exists(actions) || actions.CanStopRunningAction(this);

    protected void MoveToPlace()
    {
        var place = GetDesiredPosition();
        if (!NavMovement!.IsMoving() || updateDestinationCooldown.IsFull())
        {
            NavMovement.SetDestination(place);
            updateDestinationCooldown.Reset();
        }
        SetSquadSpeedMultiplier(1);
        SetSquadSpeedMultiplier(GetFactor(GetSpeed(), squad!.GetSpeed(), Vector2.DistanceSquared(GetPosition(), place)));
        NavMovement.Move();
    }

    /// <summary>
    /// While the leader stands, nobody walks on the spot, neither at their place nor where the ground ends before it.
    /// </summary>
    private void RestIfStanding()
    {
        var position = GetPosition();
        stepsAtRest = position == lastPosition ? stepsAtRest + 1 : 0;
        lastPosition = position;
        if (stepsAtRest == StepsToRest) NavMovement!.Stop();
    }

    /// <summary>Fast units use the leader's speed when they are in their place, slow ones when they are far away from it.</summary>
    private float GetFactor(float own, float leaders, float distanceSquared)
    {
        // A unit that can't move has no speed to adjust, and a factor of 0 could never be undone.
        if (own <= 0) return 1;
        var away = Math.Min(1, distanceSquared / (minDistanceToSlow * minDistanceToSlow));
        return Math.Max(SlowestFactor, float.Lerp(leaders / own, 1, own < leaders ? 1 - away : away));
    }

    private void SetSquadSpeedMultiplier(float factor)
    {
        if (Exists(Movement)) Movement.SpeedMultiplier *= factor / squadSpeedMultiplier;
        squadSpeedMultiplier = factor;
    }

    private void OnDeath(HealthBehaviour dead) => LeaveSquad();
}
