using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Moves a unit into the air and back down whenever its owner sets <see cref="readyToChange"/>. Derived classes show the movement, and call
/// <see cref="OnFlight"/> or <see cref="OnLanded"/> when it is over. Each life begins as defined in the template.
/// </summary>
public class FlyActionScript : ActionBehaviour, Poolable
{
    public TargetableBehaviour? targetable;

    /// <summary>The change begins in the next step.</summary>
    [PerUse, NotAuthored] public bool readyToChange;

    [PerUse] public bool onGround = true;

    protected HealthBehaviour? health;

    private bool actionCompleted;

    public Event EventOnStartedFlight { get; } = new();
    public Event EventOnStartedLanding { get; } = new();

    /// <summary>Listeners to this event and the next one still see the unit's previous state.</summary>
    public Event EventOnFlight { get; } = new();
    public Event EventOnLanded { get; } = new();

    /// <summary>Raised when the change was interrupted. The unit is where it was before.</summary>
    public Event EventOnActionAborted { get; } = new();

    public bool IsOnGround => onGround;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override bool Run()
    {
        if (health == null || !health.IsAlive()) return false;
        if (isActive) return true;
        if (!readyToChange) return false;
        StartAction();
        OnStartRunning();
        return true;
    }

    /// <summary>Keeps the unit busy like a change, but without changing anything.</summary>
    public void StartAction()
    {
        isActive = true;
        readyToChange = actionCompleted = false;
    }

    public void OnStartRunning()
    {
        if (onGround) OnStartFlying();
        else OnStartLanding();
    }

    public override void OnStopRunning()
    {
        var isBroken = isActive && !actionCompleted;
        base.OnStopRunning();
        actionCompleted = false;
        if (isBroken) EventOnActionAborted.Raise();
    }

    /// <summary>Called when the unit is in the air.</summary>
    public virtual void OnFlight() => Complete(EventOnFlight, isOnGround: false);

    /// <summary>Called when the unit is on the ground.</summary>
    public virtual void OnLanded() => Complete(EventOnLanded, isOnGround: true);

    public void OnPooled() => isActive = actionCompleted = false;

    protected virtual void OnStartFlying() => EventOnStartedFlight.Raise();

    protected virtual void OnStartLanding() => EventOnStartedLanding.Raise();

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    private void Complete(Event completed, bool isOnGround)
    {
        actionCompleted = true;
        StopRunning();
        completed.Raise();
        onGround = isOnGround;
    }
}
