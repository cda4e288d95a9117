namespace Quellmarch.Scripting;

/// <summary>Watches for one thing, and raises its event when that happens.</summary>
public abstract class Trigger : Component, TriggerValidable
{
    [NotAuthored] public TriggerEvent? triggerEvent;

    /// <summary>A short description of what it watches for, for developers.</summary>
    public virtual string TriggerName => GetType().Name;

    public TriggerEvent? GetTriggerEvent() => triggerEvent;

    public void SetTriggerEvent(TriggerEvent? triggerEvent) => this.triggerEvent = triggerEvent;

    /// <summary>The object that made it raise its event the last time.</summary>
    public virtual SceneObject? GetActivatorObject() => null;

    /// <summary>The event calls this in each physics step, unless this trigger is switched off.</summary>
    public virtual void TriggerUpdate() { }

    public virtual void Validate(TriggerValidationContext context) { }

    public void RaiseTriggerEvent()
    {
        if (triggerEvent != null) triggerEvent.RaiseTriggerEvent(this);
    }
}
