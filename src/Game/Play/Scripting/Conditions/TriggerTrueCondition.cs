namespace Quellmarch.Scripting;

public class TriggerTrueCondition : TriggerCondition
{
    public override string ConditionName => "True";

    public override bool Evaluate() => true;
}
