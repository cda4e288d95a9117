using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>The game's letters: thick, with an ink outline.</summary>
public static class Lettering
{
    private static readonly Lazy<SKTypeface> face = new(static () =>
    {
        const string font = "Roboto-ExtraBold.ttf";
        using var stream = typeof(Lettering).Assembly.GetManifestResourceStream(font)
            ?? throw new InvalidOperationException($"The workshop was built without its font {font}.");
        return SKTypeface.FromStream(stream);
    });

    /// <summary>Writes a line of text that starts at x, with its baseline at y.</summary>
    public static void Write(SKCanvas canvas, string text, float x, float y, float size, uint colour = Colour.White)
    {
        using var font = new SKFont(face.Value, size);
        using SKPaint ink = Colour.Line(Colour.Ink, size * .24f), fill = Colour.Fill(colour);
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, ink);
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, fill);
    }

    /// <summary>A line of text as a shape, with its baseline at y 0.</summary>
    public static SKPath Outline(string text, float size)
    {
        using var font = new SKFont(face.Value, size);
        return font.GetTextPath(text);
    }

    public static float Width(string text, float size)
    {
        using var font = new SKFont(face.Value, size);
        return font.MeasureText(text);
    }
}
