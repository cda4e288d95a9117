namespace Quellmarch.Foundation;

/// <summary>Values defined in content. If two have the same name, the first one is used.</summary>
public sealed class ValueContainerEngine : ValueContainer
{
    public List<ValueDefinitionEntry> values = [];

    public List<string> GetKeys() => [.. values.Select(entry => entry.name)];

    public Value? Get(string key) => values.Find(entry => entry.name == key)?.value;
}

public sealed class ValueDefinitionEntry
{
    public string name = "";
    public ValueEngine value = new();
}
