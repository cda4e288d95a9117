namespace Quellmarch.Foundation;

/// <summary>A value defined in content. Its number and its object are independent.</summary>
public sealed class ValueEngine : Value
{
    public ValueType valueType;
    public float number;
    public EngineObject? reference;

    public ValueType ValueType => valueType;

    public float GetFloat() => number;

    public void SetFloat(float value) => (valueType, number) = (ValueType.Number, value);

    public T? Get<T>() where T : class => reference as T;

    public void Set<T>(T? value) where T : class => (valueType, reference) = (ValueType.Object, value as EngineObject);

    /// <summary>Copies this value to the other one.</summary>
    public void Override(Value other)
    {
        if (valueType == ValueType.Object) other.Set(reference);
        else other.SetFloat(number);
    }
}
