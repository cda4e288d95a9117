using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Watches for one thing and raises its event when it happens.</summary>
public abstract class Trigger : Component, TriggerValidable
{
    [NotAuthored] public TriggerEvent? triggerEvent;

    /// <summary>What it watches for, in a few words for developers.</summary>
    public virtual string TriggerName => GetType().Name;

    public TriggerEvent? GetTriggerEvent() => triggerEvent;

    public void SetTriggerEvent(TriggerEvent? triggerEvent) => this.triggerEvent = triggerEvent;

    /// <summary>Who caused the latest raise.</summary>
    public virtual SceneObject? GetActivatorObject() => null;

    /// <summary>Asked by the event in each physics step, unless this is switched off.</summary>
    public virtual void TriggerUpdate() { }

    public virtual void Validate(TriggerValidationContext context) { }

    public void RaiseTriggerEvent()
    {
        if (triggerEvent != null) triggerEvent.RaiseTriggerEvent(this);
    }
}
