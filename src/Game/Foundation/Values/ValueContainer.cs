namespace Quellmarch.Foundation;

/// <summary>Values by name.</summary>
public interface ValueContainer
{
    List<string> GetKeys();
    Value? Get(string key);
}

/// <summary>A component or a data asset that carries values.</summary>
public interface ValueContainerEngineObject
{
    string Name { get; }
    ValueContainer ValueContainer { get; }
}
