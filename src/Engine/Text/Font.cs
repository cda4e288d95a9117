using System.Text;
using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>A font. Characters that it lacks come from the system's fonts.</summary>
public sealed class Font : IAsset
{
    // Widths are measured at this size and divided, so that a text takes the same share of space at every size.
    private const float MeasuredSize = 1000;

    private readonly SKTypeface face;
    private readonly Dictionary<int, Glyph> glyphs = [];

    internal Font(string name, SKTypeface face)
    {
        Name = name;
        this.face = face;
        using var measure = new SKFont(face, MeasuredSize);
        Ascent = -measure.Metrics.Ascent / MeasuredSize;
        Descent = measure.Metrics.Descent / MeasuredSize;
    }

    public string Name { get; }

    /// <summary>How far letters rise above the baseline, for a font size of 1.</summary>
    public float Ascent { get; }

    /// <summary>How far letters descend below the baseline.</summary>
    public float Descent { get; }

    internal Glyph GlyphOf(Rune character)
    {
        if (!glyphs.TryGetValue(character.Value, out var glyph)) glyphs[character.Value] = glyph = Find(character);
        return glyph;
    }

    internal static bool Has(SKTypeface face, Rune character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character.Value);
    }

    public override string ToString() => Name;

    private Glyph Find(Rune character)
    {
        var from = Has(face, character) ? face : SystemFonts.With(character, face.FontStyle) ?? face;
        var thickened = from.FontWeight + 200 <= face.FontWeight;
        using var measure = new SKFont(from, MeasuredSize) { Hinting = SKFontHinting.None, LinearMetrics = true, Embolden = thickened };
        var number = measure.GetGlyph(character.Value);
        return new Glyph(from, number, measure.GetGlyphWidths([number])[0] / MeasuredSize, thickened);
    }
}
