namespace Quellmarch.Foundation;

/// <summary>Loads and unloads one resource.</summary>
public interface ResourceLoader<T>
{
    T Load(Resource<T> resource);
    void Unload(Resource<T> resource);
}
