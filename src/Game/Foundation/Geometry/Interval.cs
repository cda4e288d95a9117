namespace Quellmarch.Foundation;

/// <summary>A pair of bounds for random delays, speed bands and interpolation; <c>a</c> may lie above <c>b</c>.</summary>
public class Interval
{
    public float a;
    public float b;

    public Interval() { }

    public Interval(float a, float b)
    {
        this.a = a;
        this.b = b;
    }

    /// <summary>The value at <paramref name="t"/>, held at the bounds outside 0 to 1.</summary>
    public float Lerp(float t)
    {
        if (t < 0) return a;
        if (t > 1) return b;
        return a + (b - a) * t;
    }

    /// <summary>Where a value lies between the bounds; not clamped, and not a finite number when they are equal.</summary>
    public float GetFactor(float value) => (value - a) / (b - a);

    public bool NonZero() => a != 0 || b != 0;

    public override string ToString() => $"({a}, {b})";
}
