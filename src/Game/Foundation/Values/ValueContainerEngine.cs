namespace Quellmarch.Foundation;

/// <summary>Values as content writes them. Of two with one name the first counts.</summary>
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
