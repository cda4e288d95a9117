using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Pictures write colors as 0xRRGGBB. This converts them to what Skia needs.</summary>
public static class Colour
{
    public const uint Ink = 0x1b1d2b;
    public const uint White = 0xffffff;

    public static SKColor Of(uint rgb, float alpha = 1) =>
        new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)(Math.Clamp(alpha, 0, 1) * 255));

    /// <summary>The color at <paramref name="part"/> (0 to 1) of the way from one to the other.</summary>
    public static uint Mix(uint from, uint to, float part)
    {
        return Channel(16) | Channel(8) | Channel(0);

        uint Channel(int shift) =>
            (uint)(((from >> shift) & 255) * (1 - part) + ((to >> shift) & 255) * part) << shift;
    }

    public static SKPaint Fill(uint rgb, float alpha = 1) => new() { IsAntialias = true, Color = Of(rgb, alpha) };

    public static SKPaint Line(uint rgb, float width, float alpha = 1) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
        Color = Of(rgb, alpha)
    };
}
