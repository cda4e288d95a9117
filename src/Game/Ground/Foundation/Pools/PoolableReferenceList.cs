namespace Quellmarch.Foundation;

/// <summary>
/// A list of pooled references. When an object returns to its pool, its slot stays in the list, empty, until
/// <see cref="RemoveUnreferenced"/>. Holders are reused, so steady use allocates nothing.
/// </summary>
public abstract class PoolableReferenceList<THolder, T> where THolder : class, PoolableHolder<T>, new() where T : EngineObject
{
    private readonly List<THolder> pool = [];
    private readonly List<THolder> list = [];

    public int PoolCount => pool.Count;

    /// <summary>The number of slots, including empty ones.</summary>
    public int Count => list.Count;

    public THolder GetOrCreate()
    {
        if (pool.Count == 0) return new THolder();
        var holder = pool[^1];
        pool.RemoveAt(pool.Count - 1);
        return holder;
    }

    /// <summary>Null if the slot is empty.</summary>
    public T? Get(int index) => list[index].Reference;

    /// <summary>Adds all live objects to a different list.</summary>
    public void Get(List<T> into)
    {
        foreach (var holder in list)
            if (holder.Reference is { } live) into.Add(live);
    }

    public void Add(T item)
    {
        // Only the last slot is reused, because the others keep the order of arrival.
        if (list.Count == 0 || list[^1].Reference != null) list.Add(GetOrCreate());
        list[^1].Reference = item;
    }

    public void Add(List<T> items)
    {
        foreach (var item in items) Add(item);
    }

    public void Remove(T item)
    {
        foreach (var holder in list)
            if (holder.Reference == item) holder.Reference = null;
    }

    public void Clear()
    {
        foreach (var holder in list)
        {
            holder.Reference = null;
            pool.Add(holder);
        }
        list.Clear();
    }

    /// <summary>Removes empty slots. Live objects keep their order.</summary>
    public void RemoveUnreferenced()
    {
        var live = 0;
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].Reference == null) continue;
            (list[live], list[i]) = (list[i], list[live]);
            live++;
        }
        for (var i = list.Count - 1; i >= live; i--) pool.Add(list[i]);
        list.RemoveRange(live, list.Count - live);
    }
}

public sealed class PoolableGameObjectReferenceList : PoolableReferenceList<PoolableGameObjectReference, SceneObject>;

public sealed class PoolableReferenceList<T> : PoolableReferenceList<PoolableReference<T>, T> where T : Component;
