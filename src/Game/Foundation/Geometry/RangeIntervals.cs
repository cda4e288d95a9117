namespace Quellmarch.Foundation;

/// <summary>The accuracy that applies below a distance.</summary>
public class RangeAccuracy
{
    public float range;
    public float accuracy;
}

/// <summary>A step table from distance to accuracy; entries stand in ascending order of their bound.</summary>
public class RangeIntervals
{
    public List<RangeAccuracy> ranges = [];

    /// <summary>The first entry whose bound lies above the distance, else the last; null for an empty table.</summary>
    public RangeAccuracy? GetAccuracy(float distance)
    {
        foreach (var entry in ranges)
            if (entry.range > distance)
                return entry;
        return ranges.Count > 0 ? ranges[^1] : null;
    }
}
