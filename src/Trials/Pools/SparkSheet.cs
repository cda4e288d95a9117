/*
 * Computes a round glow of 32 by 32 pixels in memory and wraps it as a one-sprite sheet, so the
 * sprite needs no image file.
 */
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A soft white dot.</summary>
internal static class SparkSheet
{
    private const int Size = 32;

    public static SpriteCollection Sheet { get; } = SpriteCollection.FromSheet("Sparks", Draw(), Size, Size, 1,
        [new SheetEntry("spark", new PixelRect(0, 0, Size, Size), new PixelRect(0, 0, Size, Size), new(Size / 2, Size / 2), false)]);

    private static Texture Draw()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var (x, y) = (i % Size + 0.5f - Size / 2, i / Size + 0.5f - Size / 2);
            var nearness = Math.Max(0, 1 - MathF.Sqrt(x * x + y * y) / (Size / 2));
            // All four channels get the same value, so the color fades together with the alpha:
            // full up to about 4 pixels from the center, zero from 16 on.
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * Math.Min(1, 1.8f * nearness * nearness)));
        }
        return Texture.FromPixels("Sparks", Size, Size, pixels);
    }
}
