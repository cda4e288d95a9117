namespace Quellmarch.Foundation;

public static class RangeExtensions
{
    public static float Random(this Range range) => Rng.Range(range.minRange, range.maxRange);
}

public static class IntervalExtensions
{
    /// <summary>A random number between the bounds, including both. Equal bounds don't use up a random number.</summary>
    public static float Random(this Interval interval) =>
        interval.a == interval.b ? interval.a : Rng.Range(interval.a, interval.b);
}

public static class CollectionsExtensions
{
    public static T? DFRandomItem<T>(this List<T> list) => list.Count == 0 ? default : list[Rng.Range(0, list.Count)];
}
