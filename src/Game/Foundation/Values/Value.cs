namespace Quellmarch.Foundation;

/// <summary>A number or an object with a name, such as a counter of a stage.</summary>
public interface Value
{
    float GetFloat();

    /// <summary>Null if the value isn't a T.</summary>
    T? Get<T>() where T : class;

    void SetFloat(float value);
    void Set<T>(T? value) where T : class;
    ValueType ValueType { get; }
}

public enum ValueType
{
    Number,
    Object,
}
