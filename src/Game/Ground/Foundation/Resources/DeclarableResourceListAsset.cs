namespace Quellmarch.Foundation;

public sealed class DeclarableResourceListAsset : DeclarableResourceAsset
{
    public List<DeclarableResourceAsset> declarableResources = [];

    public override void DeclareResources(ResourcesManager manager)
    {
        foreach (var asset in declarableResources) asset.DeclareResources(manager);
    }
}
