namespace Quellmarch.Scripting;

[TakesEntries(typeof(TriggerCondition))]
public class TriggerOrCondition : TriggerCondition
{
    public override bool Evaluate() => conditions.Exists(c => c.Evaluate());
}
