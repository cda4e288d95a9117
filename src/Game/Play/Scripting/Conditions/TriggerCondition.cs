using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>A condition for an event to fire. It is only evaluated when someone asks.</summary>
[OffWhenDamaged]
public abstract class TriggerCondition : Component, TriggerValidable
{
    /// <summary>The conditions on the child objects.</summary>
    protected readonly List<TriggerCondition> conditions = [];

    /// <summary>A short description of the condition, for developers.</summary>
    public abstract string ConditionName { get; }

    /// <summary>False if the content of this condition or of one below it is damaged. Its answer would then mean nothing.</summary>
    public bool IsReadable => Enabled && conditions.TrueForAll(static condition => condition.IsReadable);

    public abstract bool Evaluate();

    /// <summary>The part of the condition that doesn't hold, for developers who wonder why nothing happens.</summary>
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
