using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>One thing that an event does.</summary>
public abstract class TriggerAction : Component, TriggerValidable
{
    /// <summary>What it does, in a few words for developers.</summary>
    public virtual string ActionName => GetType().Name;

    /// <summary>False to be called again in the next frame; the actions after it wait.</summary>
    public virtual bool Perform() => true;

    /// <summary>What it adds to the list when that starts: itself, or what it holds.</summary>
    public virtual void Collect(List<TriggerAction> into) => into.Add(this);

    public virtual void Validate(TriggerValidationContext context) { }

    /// <summary>For one that can't do its work: it says why, and the list goes on.</summary>
    protected bool GiveUp(string missing)
    {
        Log.Error($"{missing} not configured.", this);
        return true;
    }
}
