namespace Quellmarch.Foundation;

/// <summary>A value that the running game makes.</summary>
public sealed class VariableValue(float number, object? value) : Value
{
    private float _number = number;
    private object? _object = value;

    public ValueType ValueType { get; private set; } = value == null ? ValueType.Number : ValueType.Object;

    public float GetFloat() => _number;

    public void SetFloat(float value) => (_number, _object, ValueType) = (value, null, ValueType.Number);

    public T? Get<T>() where T : class => _object as T;

    public void Set<T>(T? value) where T : class => (_object, ValueType) = (value, ValueType.Object);
}
