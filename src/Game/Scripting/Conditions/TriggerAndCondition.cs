namespace Quellmarch.Scripting;

[TakesEntries(typeof(TriggerCondition))]
public class TriggerAndCondition : TriggerCondition
{
    public override bool Evaluate() => conditions.TrueForAll(c => c.Evaluate());
}
