using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Data from which resources are declared.</summary>
public abstract class DeclarableResourceAsset : DataAsset
{
    public abstract void DeclareResources(ResourcesManager manager);
}
