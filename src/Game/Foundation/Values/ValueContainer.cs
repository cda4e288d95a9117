namespace Quellmarch.Foundation;

/// <summary>Stores values by name.</summary>
public interface ValueContainer
{
    List<string> GetKeys();
    Value? Get(string key);
}

/// <summary>A component or data asset with values.</summary>
public interface ValueContainerEngineObject
{
    string Name { get; }
    ValueContainer ValueContainer { get; }
}
