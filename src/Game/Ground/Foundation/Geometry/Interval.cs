namespace Quellmarch.Foundation;

/// <summary>Two bounds for random delays, speed ranges and interpolation; <c>a</c> can be larger than <c>b</c>.</summary>
public sealed class Interval
{
    public float a;
    public float b;

    public Interval() { }

    public Interval(float a, float b)
    {
        this.a = a;
        this.b = b;
    }

    /// <summary>The value at <paramref name="t"/>. Outside 0 to 1 it stays at the bounds.</summary>
    public float Lerp(float t)
    {
        if (t < 0) return a;
        if (t > 1) return b;
        return a + (b - a) * t;
    }

    /// <summary>The position of a value between the bounds. It isn't clamped, and isn't a finite number if the bounds are equal.</summary>
    public float GetFactor(float value) => (value - a) / (b - a);

    public bool NonZero() => a != 0 || b != 0;

    public override string ToString() => $"({a}, {b})";
}
