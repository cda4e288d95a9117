using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>One thing that an event does.</summary>
public abstract class TriggerAction : Component, TriggerValidable
{
    /// <summary>False to be called again in the next frame; the actions after it wait.</summary>
    public virtual bool Perform() => true;

    /// <summary>What it adds to the list when that starts: itself, or what it holds.</summary>
    public virtual void Collect(List<TriggerAction> into) => into.Add(this);

    public virtual void Validate(TriggerValidationContext context) { }
}
