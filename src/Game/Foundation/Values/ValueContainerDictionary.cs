namespace Quellmarch.Foundation;

/// <summary>Values that the running game makes. Asking for one that isn't there is an error.</summary>
public sealed class ValueContainerDictionary : ValueContainer
{
    private readonly Dictionary<string, Value> _values = [];

    public void Add(string key, Value value) => _values[key] = value;

    public List<string> GetKeys() => [.. _values.Keys];

    public Value Get(string key) => _values[key];
}
