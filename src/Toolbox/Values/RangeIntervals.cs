namespace Quellmarch.Toolbox;

/// <summary>The accuracy for distances below a limit.</summary>
public sealed class RangeAccuracy
{
    public float range;
    public float accuracy;
}

/// <summary>Maps distances to accuracies in steps. The entries are sorted by distance.</summary>
public sealed class RangeIntervals
{
    public List<RangeAccuracy> ranges = [];

    /// <summary>The first entry whose limit is above the distance, otherwise the last one. Null if the table is empty.</summary>
    public RangeAccuracy? GetAccuracy(float distance)
    {
        foreach (var entry in ranges)
            if (entry.range > distance) return entry;
        return ranges.Count > 0 ? ranges[^1] : null;
    }
}
