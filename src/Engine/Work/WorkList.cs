namespace Quellmarch.Engine;

/// <summary>Work of one kind, sorted by number. Ended items stay until the next sweep and are then reused.</summary>
internal sealed class WorkList<T> where T : WorkItem, new()
{
    private readonly List<T> items = [];
    private readonly Stack<T> idle = [];

    public int Count => items.Count;

    public T this[int i] => items[i];

    public T Add(int id, SceneObject? o, Component? component)
    {
        var item = idle.TryPop(out var used) ? used : new T();
        item.Begin(id, o, component);
        items.Add(item);
        return item;
    }

    public T? Find(int id)
    {
        var (low, high) = (0, items.Count - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            if (items[middle].Id == id) return items[middle].Ended ? null : items[middle];
            if (items[middle].Id < id) low = middle + 1;
            else high = middle - 1;
        }
        return null;
    }

    /// <summary>Must not be called while the list is being walked.</summary>
    public void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.Ended)
            {
                item.Clear();
                idle.Push(item);
            }
            else items[kept++] = item;
        }
        items.RemoveRange(kept, items.Count - kept);
    }
}
