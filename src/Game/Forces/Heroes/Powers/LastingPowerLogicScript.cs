using Quellmarch.Controls;

namespace Quellmarch.Heroes;

/// <summary>
/// Brings something into the battle for a while, and notifies the power that cast it when it is gone. The time of films doesn't count.
/// </summary>
public abstract class LastingPowerLogicScript : Component, PowerLogicScript, Poolable
{
    private readonly Accumulator duration = new();
    private PowerLogicObserver? observer;
    private bool checkDuration;
    private InputBlockerScript? input;

    /// <summary>Never true if there is no duration.</summary>
    protected bool IsTimeOver => checkDuration && duration.IsFull();

    /// <summary>Null if there is no duration.</summary>
    protected Accumulator? Clock => checkDuration ? duration : null;

    public void SetDuration(float duration)
    {
        if (duration <= 0) return;
        this.duration.total = duration;
        this.duration.Deplete();
        checkDuration = true;
    }

    public virtual void Init(Vector2 position, PowerLogicObserver observer)
    {
        Transform.Place(position.ToVector3());
        this.observer = observer;
        input = UniqueGameObjects.GetInputBlocker();
    }

    public virtual void OnPooled()
    {
        Report();
        StopClock();
    }

    protected void StopClock() => checkDuration = false;

    /// <summary>Only reports once.</summary>
    protected void Report()
    {
        observer?.OnInstanceDestroyed(this);
        observer = null;
    }

    protected override void OnPhysicsStep()
    {
        if (checkDuration && (input == null || !input.IsBlocked())) duration.Increase(Time.Delta);
    }
}
