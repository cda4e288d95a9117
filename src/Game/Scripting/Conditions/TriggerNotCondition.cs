namespace Quellmarch.Scripting;

[TakesEntries(typeof(TriggerCondition))]
public class TriggerNotCondition : TriggerCondition
{
    public override bool Evaluate() => conditions.Count > 0 && !conditions[0].Evaluate();
}
