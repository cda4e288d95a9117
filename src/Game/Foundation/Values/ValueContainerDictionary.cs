namespace Quellmarch.Foundation;

/// <summary>Values that the running game makes. Asking for one that isn't there is an error.</summary>
public sealed class ValueContainerDictionary : ValueContainer
{
    private readonly Dictionary<string, Value> values = [];

    public void Add(string key, Value value) => values[key] = value;

    public List<string> GetKeys() => [.. values.Keys];

    public Value Get(string key) => values[key];
}
