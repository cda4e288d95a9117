namespace Quellmarch.Scripting;

/// <summary>Holds while all of several conditions hold.</summary>
[TakesEntries(typeof(TriggerCondition))]
public sealed class TriggerAndCondition : TriggerCondition
{
    public override string ConditionName => "And";

    public override bool Evaluate()
    {
        foreach (var condition in conditions)
            if (!condition.Evaluate()) return false;
        return true;
    }

    public override string GetFalsePart() => conditions.Find(static condition => !condition.Evaluate()) is { Exists: true } missing
        ? missing.GetFalsePart() : ConditionName;
}
