namespace Quellmarch.Toolbox;

/// <summary>Values created while the game runs. Requesting a missing one is an error.</summary>
public sealed class ValueContainerDictionary : ValueContainer
{
    private readonly Dictionary<string, Value> values = [];

    public void Add(string key, Value value) => values[key] = value;

    public List<string> GetKeys() => [.. values.Keys];

    public Value Get(string key) => values[key];
}
