using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Repeatable randomness: the same seed gives the same outlines and amounts on every machine.</summary>
public sealed class Rough(int seed)
{
    // Our own generator, because pictures must not change with the version of .NET.
    private uint state = (uint)seed * 2654435761u + 0x9e3779b9u;

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        if (state == 0)
            state = 0x9e3779b9u;
        return (state >> 8) / (float)(1 << 24);
    }

    public float Between(float from, float to) => from + (to - from) * Next();

    /// <summary>A number from 0 to <paramref name="count"/> - 1.</summary>
    public int Pick(int count) => Math.Min(count - 1, (int)(Next() * count));

    public bool Chance(float part) => Next() < part;

    /// <summary>An uneven round outline around x and y.</summary>
    public SKPath Blob(float x, float y, float radiusX, float radiusY, int corners, float unevenness)
    {
        Span<float> places = stackalloc float[corners * 2];
        for (var i = 0; i < corners; i++)
        {
            var angle = i * MathF.Tau / corners;
            var reach = 1.06f + Between(-unevenness, unevenness);
            places[i * 2] = x + MathF.Cos(angle) * radiusX * reach;
            places[i * 2 + 1] = y + MathF.Sin(angle) * radiusY * reach;
        }
        return Shapes.Soft(places);
    }
}
