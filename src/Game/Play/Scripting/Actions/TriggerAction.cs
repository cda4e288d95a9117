namespace Quellmarch.Scripting;

/// <summary>One thing that an event does.</summary>
public abstract class TriggerAction : Component, TriggerValidable
{
    /// <summary>A short description of the action, for developers.</summary>
    public virtual string ActionName => GetType().Name;

    /// <summary>False if it has to be called again in the next frame. The actions after it wait until then.</summary>
    public virtual bool Perform() => true;

    /// <summary>Adds the actions to run when the list starts: this one, or those that it contains.</summary>
    public virtual void Collect(List<TriggerAction> into) => into.Add(this);

    public virtual void Validate(TriggerValidationContext context) { }

    /// <summary>Reports why the action can't do its work, and lets the list go on.</summary>
    protected bool GiveUp(string missing)
    {
        Log.Error($"{missing} not configured.", this);
        return true;
    }
}
