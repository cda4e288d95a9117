using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Makes its list wait as long as a method returns true, or as long as it returns false.</summary>
public sealed class TriggerMethodWaitWhileAction : TriggerAction
{
    public MethodReference methodData;
    public bool notCondition;

    public override string ActionName => methodData is { CanCall: true } ? $"WaitWhile({methodData.MethodName}())" : "MethodAction not configured";

    public override bool Perform() => methodData is not { CanCall: true } method || method.Call() == notCondition;

    public override void Validate(TriggerValidationContext context) => context.Validated("Method", methodData is { CanCall: true });
}
