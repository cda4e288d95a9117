namespace Quellmarch.Structures;

public enum SwitchState
{
    Disabled = 0,
    TurningOn = 1,
    TurningOff = 2,
    TurnedOn = 3,
    TurnedOff = 4,
}

/// <summary>Anything in a stage that can be switched on and off, such as bridges, doors and traps.</summary>
public abstract class SwitchableScript : Component
{
    [NotAuthored] public SwitchState state;

    /// <summary>The progress of the current change, from 0 to 1.</summary>
    [NotAuthored] public float turningFactor;

    public Event<SwitchableScript> EventOnTurnedOn { get; } = new();
    public Event<SwitchableScript> EventOnTurnedOff { get; } = new();

    public virtual bool CanTurnOff() => true;

    /// <summary>Whether it is completely on, or completely off. While it is still turning, both are false.</summary>
    public bool IsTurned(bool on) => state == (on ? SwitchState.TurnedOn : SwitchState.TurnedOff);

    /// <summary>Shows which team is using it; null if it has no indicator.</summary>
    public SwitchableIndicator? GetIndicator() =>
        GetInChildren<SwitchableIndicatorConfiguration>() is { } configuration ? configuration.Indicator : null;

    public void Turn(bool on)
    {
        if (on) TurnOn();
        else TurnOff();
    }

    public void TurnOn()
    {
        if (state == SwitchState.TurnedOn) return;
        state = SwitchState.TurnedOn;
        OnTurnedOn();
        turningFactor = 0;
        EventOnTurnedOn.Raise(this);
    }

    public void TurnOff()
    {
        if (KeepsState) return;
        state = SwitchState.TurnedOff;
        OnTurnedOff();
        turningFactor = 0;
        EventOnTurnedOff.Raise(this);
    }

    public void TurningOn(float progress)
    {
        if (state == SwitchState.TurnedOn) return;
        if (state != SwitchState.TurningOn)
        {
            OnTurningOnStart();
            state = SwitchState.TurningOn;
        }
        turningFactor = progress;
    }

    public void TurningOff(float progress)
    {
        if (KeepsState) return;
        if (state != SwitchState.TurningOff)
        {
            OnTurningOffStart();
            state = SwitchState.TurningOff;
        }
        turningFactor = progress;
    }

    protected abstract void OnTurnedOn();
    protected abstract void OnTurnedOff();
    protected virtual void OnTurningOnStart() { }
    protected virtual void OnTurningOffStart() { }

    // True if it is off already, or if it is on and can't be switched off.
    private bool KeepsState => state == SwitchState.TurnedOff || state == SwitchState.TurnedOn && !CanTurnOff();
}
