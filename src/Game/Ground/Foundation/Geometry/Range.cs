using System.Runtime.CompilerServices;
using Quellmarch.Settings;

namespace Quellmarch.Foundation;

/// <summary>A minimum and a maximum distance, usually the reach of an attack or ability.</summary>
public sealed class Range
{
    // The original ranges before any multiplier, because pooled objects are configured each time they are taken.
    private static readonly ConditionalWeakTable<Range, Range> authored = [];

    public float minRange;
    public float maxRange;

    public Range() { }

    public Range(float min, float max)
    {
        minRange = min;
        maxRange = max;
    }

    /// <summary>Missing keys leave the value unchanged.</summary>
    public void Configure(Configuration block)
    {
        var before = block.HasValue("rangeMultiplier") ? authored.GetValue(this, static range => new Range(range.minRange, range.maxRange)) : this;
        var multiplier = block.GetFloat("rangeMultiplier", 1);
        minRange = block.GetFloat("minRange", before.minRange) * multiplier;
        maxRange = block.GetFloat("maxRange", before.maxRange) * multiplier;
    }

    public void SetRange(Range other) => Copy(other, this);

    public void Copy(Range originalRange, Range copyRange)
    {
        copyRange.maxRange = originalRange.maxRange;
        copyRange.minRange = originalRange.minRange;
    }
}
