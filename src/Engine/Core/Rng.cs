using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>The game's only random generator. The same seed gives the same game.</summary>
public static class Rng
{
    private static ulong state;

    static Rng() => Seed(1);

    public static void Seed(ulong seed)
    {
        state = seed + 0x9E3779B97F4A7C15;
        Next();
    }

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => Next() / (float)uint.MaxValue;

    /// <summary>A number between the two, both included. They may be in either order.</summary>
    public static float Range(float a, float b) => a + (b - a) * Value;

    /// <summary>A number from a up to, but not including, b. Equal bounds give that number; reversed ones are accepted.</summary>
    public static int Range(int a, int b)
    {
        if (a == b) return a;
        var span = (ulong)Math.Abs((long)b - a);
        var drawn = (long)(Next() * span >> 32);
        return (int)(b > a ? a + drawn : a - drawn);
    }

    public static Vector2 InUnitCircle()
    {
        Vector2 p;
        do p = new Vector2(Range(-1f, 1f), Range(-1f, 1f));
        while (p.LengthSquared() > 1);
        return p;
    }

    public static Vector3 InUnitSphere()
    {
        Vector3 p;
        do p = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
        while (p.LengthSquared() > 1);
        return p;
    }

    // A 64-bit counter whose mixed bits are the random numbers (splitmix).
    private static uint Next()
    {
        var z = state += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return (uint)((z ^ z >> 31) >> 32);
    }
}
