using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Lets content name a resource by reference instead of by id.</summary>
public abstract class DelegateResourceAssetBase : DataAsset
{
    /// <summary>Null when there is no such resource.</summary>
    public abstract Resource<T>? Get<T>();
}

public sealed class DelegateResourceAsset : DelegateResourceAssetBase
{
    public string resourceId = "";

    public override Resource<T>? Get<T>() => ResourcesManagerProvider.GetResourcesManager().GetResource<T>(resourceId);
}
