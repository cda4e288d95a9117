namespace Quellmarch.Foundation;

/// <summary>Resources by id.</summary>
public interface ResourcesManager
{
    /// <summary>Null when there is none of that id, or one of another type.</summary>
    Resource<T>? GetResource<T>(string id);

    /// <summary>Replaces what was declared under the id before.</summary>
    void AddResource<T>(string id, Resource<T> resource);
}
