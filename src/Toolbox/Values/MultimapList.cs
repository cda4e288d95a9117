namespace Quellmarch.Toolbox;

/// <summary>Several values under one key. Asking for a key creates its list.</summary>
public sealed class MultimapList<K, V> where K : notnull
{
    public readonly Dictionary<K, List<V>> dict = [];

    public List<V> getList(K key)
    {
        if (!dict.TryGetValue(key, out var list))
            dict.Add(key, list = []);
        return list;
    }

    public V Add(K key, V value)
    {
        getList(key).Add(value);
        return value;
    }

    public bool Remove(K key, V value) => getList(key).Remove(value);

    public int Count(K key) => getList(key).Count;

    public int CountAll()
    {
        var count = 0;
        foreach (var list in dict.Values) count += list.Count;
        return count;
    }
}
