using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Asks any public method that answers yes or no.</summary>
public class TriggerMethodCondition : TriggerCondition
{
    public MethodReference methodData;

    public override bool Evaluate() => methodData is { } method && method.Call();
}
