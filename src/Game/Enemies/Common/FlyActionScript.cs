using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Takes a unit into the air and down again, whenever its owner sets <see cref="readyToChange"/>. Who shows the way there says when
/// it is over: <see cref="OnFlight"/> or <see cref="OnLanded"/>. Each life begins as the template says.
/// </summary>
public class FlyActionScript : ActionBehaviour, Poolable
{
    public TargetableBehaviour? targetable;

    /// <summary>The next step begins the change.</summary>
    [PerUse, NotAuthored] public bool readyToChange;

    [PerUse] public bool onGround = true;

    protected HealthBehaviour? health;

    private bool actionCompleted;

    public Event EventOnStartedFlight { get; } = new();
    public Event EventOnStartedLanding { get; } = new();

    /// <summary>Whoever listens to this one or the next still reads where the unit was before.</summary>
    public Event EventOnFlight { get; } = new();
    public Event EventOnLanded { get; } = new();

    /// <summary>The change was broken off: the unit is where it was.</summary>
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

    /// <summary>Holds the unit as a change does, without one.</summary>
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

    /// <summary>It is in the air.</summary>
    public virtual void OnFlight() => Complete(EventOnFlight, isOnGround: false);

    /// <summary>It stands.</summary>
    public virtual void OnLanded() => Complete(EventOnLanded, isOnGround: true);

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => isActive = actionCompleted = false;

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
