namespace Quellmarch.Scripting;

/// <summary>Adds one value to another, or replaces it.</summary>
public sealed class TriggerModifyVariableAction : TriggerAction
{
    /// <summary>The value that changes.</summary>
    public ContainerValueEngine a = new();

    public ContainerValueEngine b = new();
    public OperationType operationType;

    public override string ActionName => $"{operationType}({a.key}, {(b.container == null ? "not set" : b.key)})";

    public override bool Perform()
    {
        var value = b.GetFloat();
        a.SetFloat(operationType == OperationType.Add ? a.GetFloat() + value : value);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("a", a.ContainsValue);
        context.Validated("b", b.ContainsValue);
    }

    public enum OperationType
    {
        Add,
        Set,
    }
}
