using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Counts: adds a value to another one, or takes it over.</summary>
public class TriggerModifyVariableAction : TriggerAction
{
    /// <summary>What changes.</summary>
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
