namespace Quellmarch.Foundation;

/// <summary>One named value of a container. The container has to have it.</summary>
public abstract class ContainerValue : Value
{
    public string key = "";

    public abstract ValueContainer? Container { get; }

    public Value Value => Container?.Get(key)
        ?? throw new KeyNotFoundException($"There is no value \"{key}\" {(Container == null ? "because there is no container" : "in its container")}.");

    public ValueType ValueType => Value.ValueType;

    public float GetFloat() => Value.GetFloat();

    public T? Get<T>() where T : class => Value.Get<T>();

    public void SetFloat(float value) => Value.SetFloat(value);

    public void Set<T>(T? value) where T : class => Value.Set(value);
}
