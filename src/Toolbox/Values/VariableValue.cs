namespace Quellmarch.Toolbox;

/// <summary>A value created while the game runs.</summary>
public sealed class VariableValue(float number, object? value) : Value
{
    private object? content = value;

    public ValueType ValueType { get; private set; } = value == null ? ValueType.Number : ValueType.Object;

    public float GetFloat() => number;

    public void SetFloat(float value) => (number, content, ValueType) = (value, null, ValueType.Number);

    public T? Get<T>() where T : class => content as T;

    public void Set<T>(T? value) where T : class => (content, ValueType) = (value, ValueType.Object);
}
