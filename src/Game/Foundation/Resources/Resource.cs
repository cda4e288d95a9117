namespace Quellmarch.Foundation;

/// <summary>Something that is loaded when it is first asked for.</summary>
public interface Resource<T>
{
    T Get();
    void Unload();
    void Load();
}
