using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>One character of a font, at any size: which typeface contains it and how far it moves the pen.</summary>
internal sealed class Glyph(SKTypeface face, ushort number, float advance, bool thickened)
{
    public SKTypeface Face { get; } = face;
    public ushort Number { get; } = number;

    /// <summary>For a font size of 1.</summary>
    public float Advance { get; } = advance;

    /// <summary>Whether it comes from a thinner font than the text around it.</summary>
    public bool Thickened { get; } = thickened;
}
