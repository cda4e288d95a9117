namespace Quellmarch.Foundation;

/// <summary>Data that declares resources.</summary>
public abstract class DeclarableResourceAsset : DataAsset
{
    public abstract void DeclareResources(ResourcesManager manager);
}
