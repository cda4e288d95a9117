namespace Quellmarch.Toolbox;

public sealed class DelegateResourceAsset : DelegateResourceAssetBase
{
    public string resourceId = "";

    public override Resource<T>? Get<T>() => ResourcesManagerProvider.GetResourcesManager().GetResource<T>(resourceId);
}
