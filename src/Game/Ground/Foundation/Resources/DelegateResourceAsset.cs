namespace Quellmarch.Foundation;

/// <summary>Lets content refer to a resource directly instead of by its id.</summary>
public abstract class DelegateResourceAssetBase : DataAsset
{
    /// <summary>Null if there is no such resource.</summary>
    public abstract Resource<T>? Get<T>();
}
