using System.Text;
using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>Finds characters that our own fonts lack in the system's fonts.</summary>
internal static class SystemFonts
{
    private static readonly Dictionary<string, SKTypeface?> faces = [];
    private static readonly string[] families = OrderedFamilies();

    /// <summary>The best matching typeface that has the character, or null.</summary>
    public static SKTypeface? With(Rune character, SKFontStyle style)
    {
        // Windows and macOS can answer this. On Linux, our drawing library comes without that service, so we search ourselves.
        var match = SKFontManager.Default.MatchCharacter(null, style, null, character.Value);
        if (match != null) return match;
        foreach (var family in families)
            if (Face(family, style) is { } face && Font.Has(face, character)) return face;
        return null;
    }

    private static SKTypeface? Face(string family, SKFontStyle style)
    {
        if (!faces.TryGetValue(family, out var face)) faces[family] = face = SKFontManager.Default.MatchFamily(family, style);
        return face;
    }

    // Sans-serif letters suit the game better than serif or monospaced ones.
    private static string[] OrderedFamilies() =>
        [.. SKFontManager.Default.FontFamilies.OrderBy(f => f.Contains("Mono") || f.Contains("Serif") ? 2 : f.Contains("Sans") ? 0 : 1)];
}
