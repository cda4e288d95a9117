using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.InterfaceKit;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>A shield for each difficulty: the harder, the more stars and points.</summary>
internal static class DifficultyBadges
{
    private const float Bold = 1.5f; // the outline's width among widgets

    private static readonly Tone green = new(0x4fa63d, 0x8fdc6c, 0x2d6f2b), ember = new(0xe8552f, 0xffd0a0, 0x8f2418);
    private static readonly Tone shade = new(0x3a4260, 0x4b5577, 0x2b3149);

    public static IEnumerable<Picture> All(Func<string, int, int, Action<SKCanvas>, Picture> make) =>
    [
        make("map_badge_easy", 132, 140, static canvas => Draw(canvas, green, Tones.Steel, 1)),
        make("map_badge_normal", 132, 140, static canvas => Draw(canvas, Tones.Blue, Tones.Steel, 2)),
        make("map_badge_veteran", 132, 140, static canvas => Draw(canvas, Tones.Violet, Tones.Gold, 3)),
        make("map_badge_impossible", 132, 140, Impossible),
        make("map_badge_locked", 132, 140, Locked),
    ];

    private static void Draw(SKCanvas canvas, Tone field, Tone rim, int stars)
    {
        if (stars > 1) Swords(canvas);
        if (stars > 2) Wings(canvas, rim);
        Shield(canvas, field, rim);
        Stars(canvas, stars, Tones.Gold);
    }

    /// <summary>A shield that the swarm would carry.</summary>
    private static void Impossible(SKCanvas canvas)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Part(canvas, () => Shapes.Soft(side * 26, -32, side * 42, -40, side * 50, -64, side * 58, -38, side * 40, -14), Tones.Violet);
            Part(canvas, () => Shapes.Hard(side * 34, -6, side * 63, -10, side * 38, 10), Tones.Violet);
            Part(canvas, () => Shapes.Hard(side * 30, 18, side * 54, 30, side * 22, 34), Tones.Violet);
        }

        Shield(canvas, Tones.Crimson, Tones.Gold);
        Stars(canvas, 3, ember);
    }

    private static void Locked(SKCanvas canvas)
    {
        Shield(canvas, shade, Tones.Steel);
        canvas.Save();
        canvas.Translate(0, -4);
        canvas.Scale(1.25f);
        Glyphs.Draw(canvas, Glyphs.All["lock"], 0xc3cde2);
        canvas.Restore();
    }

    private static void Shield(SKCanvas canvas, Tone field, Tone rim)
    {
        Part(canvas, static () => Outline(1), rim);
        canvas.Save();
        canvas.Translate(0, -1);
        canvas.Scale(.82f);
        using (SKPath inner = Outline(1))
        using (SKPaint body = Colour.Fill(field.Base), light = Colour.Fill(field.Light, .55f), low = Colour.Fill(field.Dark), edge = Colour.Line(field.Dark, 3))
        {
            canvas.DrawPath(inner, body);
            canvas.Save();
            canvas.ClipPath(inner, antialias: true);
            canvas.DrawRect(-60, -60, 120, 36, light);
            canvas.DrawRect(-60, 24, 120, 40, low);
            canvas.Restore();
            canvas.DrawPath(inner, edge);
        }

        canvas.Restore();
    }

    private static SKPath Outline(float size) => SKPath.ParseSvgPathData(FormattableString.Invariant(
        $"M0,{-54 * size} C{14 * size},{-44 * size} {30 * size},{-42 * size} {44 * size},{-44 * size} C{46 * size},{-6 * size} {40 * size},{36 * size} 0,{58 * size} C{-40 * size},{36 * size} {-46 * size},{-6 * size} {-44 * size},{-44 * size} C{-30 * size},{-42 * size} {-14 * size},{-44 * size} 0,{-54 * size}Z"));

    private static void Swords(SKCanvas canvas)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Part(canvas, () => Shapes.Hard(side * 36, -40, side * 54, -62, side * 60, -56, side * 42, -32), Tones.Steel);
            Part(canvas, () => Shapes.Hard(side * 30, 34, side * 46, 52, side * 52, 46, side * 38, 28), Tones.Gold);
        }
    }

    private static void Wings(SKCanvas canvas, Tone tone)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 3; i++)
            {
                var y = -22 + i * 17;
                var reach = 62 - i * 7;
                Part(canvas, () => Shapes.Soft(side * 34, y - 8, side * reach, y - 12, side * (reach - 8), y + 3, side * 34, y + 8), tone);
            }
    }

    private static void Stars(SKCanvas canvas, int count, Tone tone)
    {
        ReadOnlySpan<(float X, float Y, float Radius)> places = count switch
        {
            1 => [(0, -4, 24)],
            2 => [(-16, -6, 17), (16, -6, 17)],
            _ => [(-18, -14, 15), (18, -14, 15), (0, 14, 17)],
        };
        foreach (var (x, y, radius) in places)
            Part(canvas, () => Shapes.Star(x, y, radius, 5, .52f), tone);
    }

    private static void Part(SKCanvas canvas, Func<SKPath> shape, Tone tone)
    {
        canvas.Save();
        canvas.Scale(Bold);
        Pencil.Draw(canvas, pencil => pencil.Part(shape(), tone), 1 / Bold);
        canvas.Restore();
    }
}
