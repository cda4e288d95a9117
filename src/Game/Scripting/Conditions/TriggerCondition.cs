using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>What must hold for an event to fire. It is asked, never polled.</summary>
public abstract class TriggerCondition : Component, TriggerValidable
{
    /// <summary>Those on the children.</summary>
    protected readonly List<TriggerCondition> conditions = [];

    public abstract bool Evaluate();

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
