namespace Quellmarch.Foundation;

/// <summary>Loads its value once and keeps it until it is unloaded.</summary>
public sealed class LoadableResource<T>(ResourceLoader<T> loader) : Resource<T>
{
    private bool isLoaded;
    private T t = default!; // kept when unloading

    public T Get()
    {
        Load();
        return t;
    }

    public void Load()
    {
        if (isLoaded) return;
        t = loader.Load(this);
        isLoaded = true;
    }

    public void Unload()
    {
        if (!isLoaded) return;
        loader.Unload(this);
        isLoaded = false;
    }
}
