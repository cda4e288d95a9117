namespace Quellmarch.Scripting;

/// <summary>Holds while at least one of several conditions holds.</summary>
[TakesEntries(typeof(TriggerCondition))]
public sealed class TriggerOrCondition : TriggerCondition
{
    public override string ConditionName => "Or";

    public override bool Evaluate()
    {
        foreach (var condition in conditions)
            if (condition.Evaluate()) return true;
        return false;
    }

    public override string GetFalsePart() => string.Join(" or ", conditions.ConvertAll(static condition => condition.GetFalsePart()));
}
