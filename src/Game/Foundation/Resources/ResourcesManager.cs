namespace Quellmarch.Foundation;

/// <summary>Stores resources by their id.</summary>
public interface ResourcesManager
{
    /// <summary>Null if there is no resource with this id, or if it has a different type.</summary>
    Resource<T>? GetResource<T>(string id);

    /// <summary>Replaces an earlier resource with the same id.</summary>
    void AddResource<T>(string id, Resource<T> resource);
}
