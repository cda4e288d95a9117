using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Watches for one thing and raises its event when it happens.</summary>
public abstract class Trigger : Component, TriggerValidable
{
    [NotAuthored] public TriggerEvent? triggerEvent;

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
