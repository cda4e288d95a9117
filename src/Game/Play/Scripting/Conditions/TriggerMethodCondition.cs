using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Calls any public method that returns true or false, or reads such a property.</summary>
public sealed class TriggerMethodCondition : TriggerCondition
{
    public MethodReference methodData;

    public override string ConditionName => methodData is { CanCall: true }
        ? $"{methodData.Target!.Object.Name}/Is{methodData.Target.GetType().Name}.{methodData.MethodName}()" : "MethodCondition not configured";

    public override bool Evaluate() => methodData is { } method && method.Call();

    public override void Validate(TriggerValidationContext context) => context.Validated("Method", methodData is { CanCall: true });
}
