namespace Quellmarch.Scripting;

/// <summary>Always holds.</summary>
public sealed class TriggerTrueCondition : TriggerCondition
{
    public override string ConditionName => "True";

    public override bool Evaluate() => true;
}
