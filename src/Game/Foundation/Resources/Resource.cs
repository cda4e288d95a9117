namespace Quellmarch.Foundation;

/// <summary>Something that is loaded at the first request.</summary>
public interface Resource<T>
{
    T Get();
    void Unload();
    void Load();
}
