namespace Quellmarch.Toolbox;

/// <summary>Values shared by all scenes.</summary>
public sealed class ValueContainerAsset : DataAsset, ValueContainerEngineObject, ValueContainer
{
    public ValueContainerEngine valueContainer = new();

    /// <summary>If empty, the asset's own name is used.</summary>
    public string optionalName = "";

    string ValueContainerEngineObject.Name => optionalName.Length > 0 ? optionalName : Name;

    public ValueContainer ValueContainer => valueContainer;

    public List<string> GetKeys() => valueContainer.GetKeys();

    public Value? Get(string key) => valueContainer.Get(key);
}
