using System.Text;
using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>Finds characters that our own fonts lack among those of the system.</summary>
internal static class SystemFonts
{
    private static readonly Dictionary<string, SKTypeface?> Faces = [];
    private static readonly string[] Families = OrderedFamilies();

    /// <summary>The most fitting typeface that has the character, or null.</summary>
    public static SKTypeface? With(Rune character, SKFontStyle style)
    {
        // Windows and macOS know the answer. On Linux our drawing library comes without that service, so we look ourselves.
        var match = SKFontManager.Default.MatchCharacter(null, style, null, character.Value);
        if (match != null) return match;
        foreach (var family in Families)
            if (Face(family, style) is { } face && Font.Has(face, character))
                return face;
        return null;
    }

    private static SKTypeface? Face(string family, SKFontStyle style)
    {
        if (!Faces.TryGetValue(family, out var face)) Faces[family] = face = SKFontManager.Default.MatchFamily(family, style);
        return face;
    }

    // Plain letters suit the game better than those with serifs or of equal width.
    private static string[] OrderedFamilies() =>
        [.. SKFontManager.Default.FontFamilies.OrderBy(f => f.Contains("Mono") || f.Contains("Serif") ? 2 : f.Contains("Sans") ? 0 : 1)];
}
