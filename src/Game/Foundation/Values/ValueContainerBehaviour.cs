using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Values of one scene or object.</summary>
public class ValueContainerBehaviour : Component, ValueContainerEngineObject, ValueContainer
{
    /// <summary>Empty for the name of the object.</summary>
    public string optionalName = "";

    public ValueContainerEngine valueContainer = new();

    public string Name => optionalName.Length > 0 ? optionalName : Object.Name;

    public ValueContainer ValueContainer => valueContainer;

    public List<string> GetKeys() => valueContainer.GetKeys();

    public Value? Get(string key) => valueContainer.Get(key);
}

/// <summary>Marks the values that a whole stage shares.</summary>
public sealed class GlobalValueContainerBehaviour : ValueContainerBehaviour;
