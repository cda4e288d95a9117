using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>
/// Makes a unit walk along its lane. Almost every other action has priority. One second after such an interruption, the unit returns
/// to the nearest node. At the end of the lane this component is disabled until it gets a new navigator.
/// </summary>
public sealed class FollowPathBehaviour : ActionBehaviour
{
    public NavMovementBehaviour? movement;

    /// <summary>At this distance, the unit already turns to the next node, so it never stops at one.</summary>
    public float distanceToNode = 5;

    private readonly Accumulator returnToPathCooldown = new() { total = 1 };
    private Navigator navigator = null!; // leads nowhere until SetNavigator is called
    private NavigatorNullImpl? nowhere;
    private HealthBehaviour? health;
    private Vector2? destination;

    public Event<SceneObject> EventEndOfPathReached { get; } = new();

    private NavigatorNullImpl Nowhere => nowhere ??= new NavigatorNullImpl(Transform);

    public Navigator GetNavigator() => navigator;

    public bool HasPath() => !navigator.IsOnLastStep();

    public Vector2 GetCurrentNodePosition() => navigator.GetNextStepPosition();

    /// <summary>The unit joins the lane in the next step.</summary>
    public void SetNavigator(Navigator navigator)
    {
        this.navigator = navigator;
        returnToPathCooldown.Fill();
        Enabled = true;
    }

    /// <summary>
    /// Goes to the nearest node, or to the one after it if the unit has already passed that. Otherwise, frequent interruptions would
    /// make it walk back and forth.
    /// </summary>
    public void ReturnToPath()
    {
        navigator.RecalculateNextStep(Transform.Position);
        if (HasPath())
        {
            var (place, nearest) = (Transform.Position.ToVector2(), navigator.GetNextStepPosition());
            navigator.NextStep();
            var next = navigator.GetNextStepPosition();
            if (Vector2.Distance(place, next) >= Vector2.Distance(nearest, next)) navigator.RecalculateNextStep(Transform.Position);
        }
        isActive = true;
        GoTo(navigator.GetNextStepPosition());
    }

    public void HandleRaiseDestinationReached()
    {
        if (isActive && Enabled) ConfigureNextDestinationNode();
    }

    /// <summary>Lets the unit attack when it gets close to a target.</summary>
    public override bool ShouldContinueActionsExecution() => true;

    public override bool Run()
    {
        if (movement == null || !movement.Enabled || health != null && !health.IsAlive() || !movement.CanMove) return false;
        returnToPathCooldown.Increase(Time.Delta);
        if (navigator.IsOnLastStep())
        {
            EventEndOfPathReached.Raise(Object);
            // A handler may have given it a different lane.
            if (navigator.IsOnLastStep()) Enabled = false;
            return false;
        }
        if (isActive) return FollowLane();
        if (!returnToPathCooldown.IsFull() || Exists(actions) && !actions.StopRunningAction(this)) return false;
        ReturnToPath();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null) movement.StandStill();
        returnToPathCooldown.Reset();
    }

    public override void Reset()
    {
        base.Reset();
        navigator = Nowhere;
        destination = null;
        Enabled = true;
    }

    protected override void OnCreate()
    {
        navigator ??= Nowhere;
        returnToPathCooldown.Fill();
    }

    protected override void OnEnable() => FindMovement();

    protected override void OnStart()
    {
        FindMovement();
        health = Get<HealthBehaviour>();
    }

    private void FindMovement()
    {
        if (movement == null) movement = Get<NavMovementBehaviour>();
    }

    private bool FollowLane()
    {
        if (movement!.IsDestinationReached())
        {
            if (ConfigureNextDestinationNode()) return true;
            StopRunning();
            return false;
        }
        movement.Move();
        if (destination == null || Utils.IsInRange(destination.Value, Transform.LocalPosition.ToVector2(), distanceToNode))
            isActive = ConfigureNextDestinationNode();
        return isActive;
    }

    private bool ConfigureNextDestinationNode()
    {
        if (!HasPath()) return false;
        navigator.NextStep();
        GoTo(navigator.GetNextStepPosition());
        return true;
    }

    private void GoTo(Vector2 node)
    {
        destination = node;
        movement!.SetDestination(node);
    }
}
