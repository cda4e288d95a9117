namespace Quellmarch.Toolbox;

/// <summary>A value that is always available.</summary>
public sealed class MemoryResource<T>(T t) : Resource<T>
{
    public T Get() => t;

    public void Load() { }

    public void Unload() { }
}
