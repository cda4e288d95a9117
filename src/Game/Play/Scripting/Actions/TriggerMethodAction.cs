using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Calls any public method of a component, or sets one of its properties.</summary>
public sealed class TriggerMethodAction : TriggerAction
{
    public MethodReference methodData;

    public override string ActionName => methodData is { CanCall: true }
        ? $"{methodData.Target!.Object.Name}/{methodData.Target.GetType().Name}.{methodData.MethodName}()" : "MethodAction not configured";

    public override bool Perform()
    {
        methodData?.Call();
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Method", methodData is { CanCall: true });
}
