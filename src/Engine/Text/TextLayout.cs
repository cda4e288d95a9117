using System.Numerics;
using System.Text;

namespace Quellmarch.Engine.Text;

/// <summary>Lays a text out in a box: lines, positions of the letters, size. It needs no window and reuses its memory.</summary>
public sealed class TextLayout
{
    // Sums of letter widths miss a box's exact width because of rounding.
    private const float Tolerance = 0.01f;

    private readonly List<Line> lines = [];
    private PlacedGlyph[] glyphs = [];
    private Request done;

    /// <summary>The font size; with best fit, the one that was chosen.</summary>
    public float FontSize { get; private set; }

    /// <summary>The width of the longest line and the height of all lines.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount => lines.Count;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    internal ReadOnlySpan<PlacedGlyph> Glyphs => glyphs.AsSpan(0, GlyphCount);

    private int GlyphCount { get; set; }

    /// <summary>The width and height that a text needs when its lines are broken at a given width.</summary>
    public static Vector2 Measure(string text, TextStyle style, float width = float.PositiveInfinity)
    {
        var layout = new TextLayout();
        layout.Arrange(text, style, new Vector2(width, float.PositiveInfinity));
        return layout.Size;
    }

    /// <summary>Does nothing if text, style and box are the same as in the last call.</summary>
    public void Arrange(string text, TextStyle style, Vector2 box)
    {
        var request = new Request(text, style.Font ?? Fonts.ExtraBold, style.Size, style.Align, style.Anchor, style.Wraps, style.EvenLines,
            style.LineSpacing, style.BestFit, style.MinSize, style.MaxSize, box);
        if (request == done) return;
        done = request;
        Version++;

        FontSize = request.BestFit ? LargestFitting(request) : request.FontSize;
        BreakLines(request, FontSize, request.Box.X);
        EvenOutLines(request);
        Size = SizeOf(request, FontSize);
        PlaceGlyphs(request);
    }

    private float LargestFitting(in Request request)
    {
        var low = (int)MathF.Ceiling(request.MinSize);
        var high = Math.Max(low, (int)request.MaxSize);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (Fits(request, middle)) low = middle;
            else high = middle - 1;
        }

        return low;
    }

    private bool Fits(in Request request, float size)
    {
        var cutsWords = BreakLines(request, size, request.Box.X);
        var needed = SizeOf(request, size);
        return !cutsWords && needed.X <= request.Box.X + Tolerance && needed.Y <= request.Box.Y + Tolerance;
    }

    private Vector2 SizeOf(in Request request, float size)
    {
        var width = 0f;
        foreach (var line in lines) width = Math.Max(width, line.Width);
        var height = request.Font.Ascent + request.Font.Descent;
        return new Vector2(width, lines.Count == 0 ? 0 : size * height * (1 + (lines.Count - 1) * request.LineSpacing));
    }

    /// <summary>Looks for the narrowest lines that aren't more than before.</summary>
    private void EvenOutLines(in Request request)
    {
        if (!request.Wraps || !request.EvenLines || lines.Count < 2) return;
        var count = lines.Count;
        float narrow = 0, wide = SizeOf(request, FontSize).X;
        while (wide - narrow > FontSize / 4)
        {
            var middle = (narrow + wide) / 2;
            if (BreakLines(request, FontSize, middle) || lines.Count > count) narrow = middle;
            else wide = middle;
        }

        BreakLines(request, FontSize, wide);
    }

    /// <summary>True if a word was wider than a line and had to be cut.</summary>
    private bool BreakLines(in Request request, float size, float lineWidth)
    {
        lines.Clear();
        var text = request.Text;
        if (string.IsNullOrEmpty(text)) return false;

        var limit = request.Wraps ? lineWidth + Tolerance : float.PositiveInfinity;
        var cutsWords = false;
        int start = 0, breakEnd = -1, breakNext = 0; // the last place where the line could end, and where the next one would begin
        float width = 0, inked = 0, widthAtBreak = 0; // inked: without the spaces at the end
        var before = default(Rune);
        for (var at = 0; at < text.Length;)
        {
            Rune.DecodeFromUtf16(text.AsSpan(at), out var character, out var length);
            if (character.Value == '\n')
            {
                lines.Add(new Line(start, at, inked));
                start = at += length;
                (width, inked, breakEnd) = (0, 0, -1);
                continue;
            }

            if (character.Value == ' ')
            {
                if (before.Value != ' ' || breakEnd < 0) (breakEnd, widthAtBreak) = (at, width);
                breakNext = at + length;
            }
            else if (at > start && LineBreaks.IsAllowed(before, character)) (breakEnd, breakNext, widthAtBreak) = (at, at, width);

            var advance = request.Font.GlyphOf(character).Advance * size;
            if (width + advance > limit && character.Value != ' ' && at > start)
            {
                if (breakEnd < 0)
                {
                    cutsWords = true;
                    (breakEnd, breakNext, widthAtBreak) = (at, at, width);
                }

                lines.Add(new Line(start, breakEnd, widthAtBreak));
                start = at = breakNext;
                (width, inked, breakEnd, before) = (0, 0, -1, default);
                continue;
            }

            width += advance;
            if (character.Value != ' ') inked = width;
            before = character;
            at += length;
        }

        lines.Add(new Line(start, text.Length, inked));
        return cutsWords;
    }

    private void PlaceGlyphs(in Request request)
    {
        GlyphCount = 0;
        if (glyphs.Length < request.Text.Length) glyphs = new PlacedGlyph[Math.Max(request.Text.Length, glyphs.Length * 2)];

        var step = (request.Font.Ascent + request.Font.Descent) * request.LineSpacing * FontSize;
        var free = new Vector2(Free(request.Box.X), Free(request.Box.Y) - Size.Y);
        var y = -request.Font.Ascent * FontSize - free.Y * (request.Anchor switch { TextAnchor.Top => 0, TextAnchor.Middle => 0.5f, _ => 1 });
        foreach (var line in lines)
        {
            var x = (free.X - line.Width) * (request.Align switch { TextAlign.Left => 0, TextAlign.Center => 0.5f, _ => 1 });
            for (var at = line.Start; at < line.End;)
            {
                Rune.DecodeFromUtf16(request.Text.AsSpan(at), out var character, out var length);
                var glyph = request.Font.GlyphOf(character);
                if (!Rune.IsWhiteSpace(character)) glyphs[GlyphCount++] = new PlacedGlyph(glyph, x, y);
                x += glyph.Advance * FontSize;
                at += length;
            }

            y -= step;
        }

        // An infinite box has nothing to align to.
        static float Free(float side) => float.IsFinite(side) ? side : 0;
    }

    private readonly record struct Line(int Start, int End, float Width);

    private readonly record struct Request(string Text, Font Font, float FontSize, TextAlign Align, TextAnchor Anchor, bool Wraps, bool EvenLines,
        float LineSpacing, bool BestFit, float MinSize, float MaxSize, Vector2 Box);
}

/// <summary>A letter and where its baseline begins, counted from the upper left corner of the box, with y up.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, float X, float Y);
