using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>A photo of each power at work, and the mouse that shows how to take one along.</summary>
public sealed class PowerPictures : IPictureSource
{
    private const string Sheet = "map";
    private const float Width = 168, Height = 136, Border = 8, Strip = 24; // the size of the paper, and its margins around the photo and below it
    private const float Zoom = .78f;

    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Ground", "Effects"];

    public IEnumerable<Picture> Pictures() =>
    [
        New("vozovadu_surge", Surge), New("orbital_strike", Strike), New("titandoom", Titan), New("mortarbros", Brothers), New("proximity_bollard", Bollard),
        New("accumulator", Accumulator), New("replicant_mines", Mines), New("frostbite_bomb", Frost),
        new(Sheet, "store_empty", 96, 96, EmptyPlace),
        new(Sheet, "map_mouse", 140, 140, static canvas => GoalMarks.Click(new Brush(canvas), lights: -1)),
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string power, Action<SKCanvas> draw) =>
        new(Sheet, $"polaroid_power_{power}", (int)Width + 10, (int)Height + 10, canvas => Photograph(canvas, draw));

    private static void Photograph(SKCanvas canvas, Action<SKCanvas> draw)
    {
        using SKPath paper = Shapes.Box(0, 0, Width, Height, 5), photo = Shapes.Box(0, (Border - Strip) / 2, Width - 2 * Border, Height - Border - Strip, 3);
        using (SKPaint ink = Colour.Line(Colour.Ink, 6), white = Colour.Fill(0xf4f1e6))
        {
            canvas.DrawPath(paper, ink);
            canvas.DrawPath(paper, white);
        }

        canvas.Save();
        canvas.ClipPath(photo, antialias: true);
        canvas.Translate(0, (Border - Strip) / 2);
        canvas.Scale(Zoom);
        BriefingPictures.Ground(canvas);
        draw(canvas);
        canvas.Restore();
        using var edge = Colour.Line(Colour.Ink, 2);
        canvas.DrawPath(photo, edge);
    }

    /// <summary>An empty place for a photo.</summary>
    private static void EmptyPlace(SKCanvas canvas)
    {
        using SKPaint dashes = Colour.Line(0x5b6a99, 4), sign = Colour.Line(0x7d8fc6, 8);
        using var gaps = SKPathEffect.CreateDash([16, 9.7f], 0);
        dashes.PathEffect = gaps;
        canvas.DrawCircle(0, 0, 45, dashes);
        canvas.DrawLine(-13, 0, 13, 0, sign);
        canvas.DrawLine(0, -13, 0, 13, sign);
    }

    private static void Surge(SKCanvas canvas)
    {
        Cast.Figure(canvas, "army_marine", "idle", 0, -66, 42, 1);
        Show(canvas, "surge_burst", .4f, 14, 26, 1);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-14, 18), (16, 34), (46, 14)]) Show(canvas, "surge_ray", .45f, x, y, .9f);
        Show(canvas, "surge_rock_1", .1f, -18, -20, 1);
        Show(canvas, "surge_rock_2", .4f, 26, -38, 1.1f);
        Show(canvas, "surge_rock_3", .7f, 54, -10, 1.1f);
    }

    private static void Strike(SKCanvas canvas)
    {
        Enemy(canvas, 76, 44, 2);
        Enemy(canvas, -20, 56, 5);
        Show(canvas, "strike_blast", .3f, 34, 34, 1);
        Show(canvas, "strike_blast", .45f, -48, 22, .8f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-70, -34), (-6, -44), (66, -36)]) Show(canvas, "strike_missile", .2f, x, y, 1, turn: 74);
    }

    private static void Titan(SKCanvas canvas)
    {
        Enemy(canvas, -66, 48, 1);
        Enemy(canvas, 82, 30, 4);
        Show(canvas, "titan_blast", .32f, 16, 34, .95f);
        Show(canvas, "titan_bomb", .2f, -52, -22, .8f);
    }

    private static void Brothers(SKCanvas canvas)
    {
        Cast.Figure(canvas, "power_mortarbros", "launch", 2, -50, 18, 1.25f);
        Cast.Figure(canvas, "power_mortarbros", "ready", 0, -24, 54, 1.25f);
        Enemy(canvas, 78, 50, 3);
        Show(canvas, "strike_blast", .25f, 66, 22, .7f);
    }

    private static void Bollard(SKCanvas canvas)
    {
        Enemy(canvas, 58, 12, 2);
        Enemy(canvas, -56, 34, 5, looksLeft: false);
        Show(canvas, "power_proximity_bollard_attack", .45f, 2, 36, 1.3f);
        Show(canvas, "electric_body", .3f, 58, 4, 1);
        Show(canvas, "electric_body", .7f, -56, 26, 1);
    }

    private static void Accumulator(SKCanvas canvas)
    {
        Show(canvas, "power_accumulator_idle", .3f, 6, 46, 1.35f);
        Cast.Figure(canvas, "army_marine", "idle", 0, -62, 46, 1);
        Cast.Figure(canvas, "army_marine", "idle", 0, 70, 36, 1, looksLeft: true);
    }

    private static void Mines(SKCanvas canvas)
    {
        Enemy(canvas, 78, 8, 1);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-66, 8), (-30, 40), (8, 2)]) Show(canvas, "replicant_mine_walk", x < 0 ? .2f : .7f, x, y, 1.35f);
        Show(canvas, "replicant_mine_clone", .55f, 40, 48, 1.35f);
    }

    private static void Frost(SKCanvas canvas)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-52, 8), (54, 2), (-14, 46), (60, 54)])
        {
            Enemy(canvas, x, y, (int)x & 3);
            Show(canvas, "ice_block", 0, x, y, .8f);
        }
        Show(canvas, "frost_bomb", .2f, 4, -26, .7f);
    }

    private static void Enemy(SKCanvas canvas, float x, float y, int drawing, bool looksLeft = true) =>
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", drawing, x, y, 1, looksLeft);

    private static void Show(SKCanvas canvas, string effect, float time, float x, float y, float size, float turn = 0)
    {
        var drawn = EffectBook.Sources.SelectMany(static source => source.Effects).First(one => one.Name == effect);
        var brush = new Brush(canvas);
        brush.At(x, y, () => drawn.Draw(brush, time), turn, size);
    }
}
