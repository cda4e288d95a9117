namespace Quellmarch.Foundation;

/// <summary>How content refers to a value: by its container, a component or a data asset, and its key.</summary>
public sealed class ContainerValueEngine : ContainerValue
{
    /// <summary>Where the container was picked from. The game doesn't ask.</summary>
    public SourceType sourceType;

    public ValueContainer? container;

    public override ValueContainer? Container => container;

    public bool ContainsValue => container != null && container.GetKeys().Contains(key);

    public enum SourceType
    {
        Global,
        Local,
        Specific,
    }
}
