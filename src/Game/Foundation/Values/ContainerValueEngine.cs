namespace Quellmarch.Foundation;

/// <summary>How content refers to a value: by its key and its container, which is a component or a data asset.</summary>
public sealed class ContainerValueEngine : ContainerValue
{
    /// <summary>Where the container was selected; the game doesn't use it.</summary>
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
