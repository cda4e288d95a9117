namespace Quellmarch.Scripting;

/// <summary>Holds while a different condition doesn't.</summary>
[TakesEntries(typeof(TriggerCondition), One = true)]
public sealed class TriggerNotCondition : TriggerCondition
{
    public override string ConditionName => "Not";

    public override bool Evaluate() => conditions.Count > 0 && !conditions[0].Evaluate();

    public override string GetFalsePart() => conditions.Count > 0 ? $"Not {conditions[0].ConditionName}" : ConditionName;
}
