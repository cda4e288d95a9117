namespace Quellmarch.Foundation;

public sealed class ResourcesManagerImpl : ResourcesManager
{
    private readonly Dictionary<string, object> resources = [];

    public Resource<T>? GetResource<T>(string id) => resources.GetValueOrDefault(id) as Resource<T>;

    public void AddResource<T>(string id, Resource<T> resource) => resources[id] = resource;
}
