using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>What must hold for an event to fire. It is asked, never polled.</summary>
[OffWhenDamaged]
public abstract class TriggerCondition : Component, TriggerValidable
{
    /// <summary>Those on the children.</summary>
    protected readonly List<TriggerCondition> conditions = [];

    /// <summary>What it asks, in a few words for developers.</summary>
    public abstract string ConditionName { get; }

    /// <summary>False when its content is damaged, or that of one below it: its answer would mean nothing.</summary>
    public bool IsReadable => Enabled && conditions.TrueForAll(static condition => condition.IsReadable);

    public abstract bool Evaluate();

    /// <summary>Which part of it doesn't hold, for developers who ask why nothing happens.</summary>
    public virtual string GetFalsePart() => ConditionName;

    public virtual void Validate(TriggerValidationContext context) { }

    protected override void OnCreate()
    {
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var condition = Transform.Child(i).Object.Get<TriggerCondition>();
            if (condition != null) conditions.Add(condition);
        }
    }
}
