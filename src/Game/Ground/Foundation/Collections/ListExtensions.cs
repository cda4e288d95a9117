namespace Quellmarch.Foundation;

public static class ListExtensions
{
    /// <summary>The value of a level: element <paramref name="index"/>, or the last one for levels past the end.</summary>
    public static T? GetItemOrLast<T>(this List<T> list, int index)
    {
        if (list.Count == 0) return default;
        return index < list.Count ? list[index] : list[^1];
    }

    /// <summary>Removes an item by moving the last one into its place: fast, but the order changes.</summary>
    public static void RemoveAsBag<T>(this List<T> list, T item)
    {
        var index = list.IndexOf(item);
        if (index >= 0) list.RemoveAsBagWithIndex(index);
    }

    public static T RemoveAsBagWithIndex<T>(this List<T> list, int index)
    {
        var item = list[index];
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
        return item;
    }

    /// <summary>Moves every element one place to the front and the first one to the end.</summary>
    public static void Shift<T>(this List<T> list)
    {
        if (list.Count < 2) return;
        var first = list[0];
        list.RemoveAt(0);
        list.Add(first);
    }

    public static void Shuffle<T>(this List<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var k = Rng.Range(0, n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }
}
