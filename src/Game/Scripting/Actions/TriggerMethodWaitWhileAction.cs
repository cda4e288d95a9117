using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Holds its list for as long as a method says yes, or as long as it says no.</summary>
public class TriggerMethodWaitWhileAction : TriggerAction
{
    public MethodReference methodData;
    public bool notCondition;

    public override string ActionName => methodData is { CanCall: true } ? $"WaitWhile({methodData.MethodName}())" : "MethodAction not configured";

    public override bool Perform() => methodData is not { CanCall: true } method || method.Call() == notCondition;

    public override void Validate(TriggerValidationContext context) => context.Validated("Method", methodData is { CanCall: true });
}
