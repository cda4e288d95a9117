namespace Quellmarch.Foundation;

/// <summary>The values of one scene or object.</summary>
public class ValueContainerBehaviour : Component, ValueContainerEngineObject, ValueContainer
{
    /// <summary>If empty, the object's name is used.</summary>
    public string optionalName = "";

    public ValueContainerEngine valueContainer = new();

    public string Name => optionalName.Length > 0 ? optionalName : Object.Name;

    public ValueContainer ValueContainer => valueContainer;

    public List<string> GetKeys() => valueContainer.GetKeys();

    public Value? Get(string key) => valueContainer.Get(key);
}
