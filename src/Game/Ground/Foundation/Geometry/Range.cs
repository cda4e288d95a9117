namespace Quellmarch.Foundation;

/// <summary>A minimum and a maximum distance, usually the reach of an attack or ability.</summary>
public sealed class Range
{
    public float minRange;
    public float maxRange;

    public Range() { }

    public Range(float min, float max)
    {
        minRange = min;
        maxRange = max;
    }

    public void SetRange(Range other) => Copy(other, this);

    public void Copy(Range originalRange, Range copyRange)
    {
        copyRange.maxRange = originalRange.maxRange;
        copyRange.minRange = originalRange.minRange;
    }
}
