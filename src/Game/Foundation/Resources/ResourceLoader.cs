namespace Quellmarch.Foundation;

/// <summary>Knows how to load one resource and to let it go.</summary>
public interface ResourceLoader<T>
{
    T Load(Resource<T> resource);
    void Unload(Resource<T> resource);
}
