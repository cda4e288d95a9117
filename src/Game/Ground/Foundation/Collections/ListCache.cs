namespace Quellmarch.Foundation;

/// <summary>A list of the live objects of one kind. They add themselves when enabled and leave when disabled.</summary>
public abstract class ListCache<T> : Component where T : Component
{
    private readonly List<T> cache = [];

    /// <summary>The list itself, not a copy.</summary>
    public List<T> CachedObjects => cache;

    public void Add(T item) => cache.Add(item);

    public void Remove(T item) => cache.Remove(item);

    /// <summary>The first one whose object has exactly this name.</summary>
    public T? Get(string name)
    {
        foreach (var item in cache)
            if (item.Object.Name == name) return item;
        return null;
    }
}
