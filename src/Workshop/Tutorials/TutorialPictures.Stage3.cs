using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Tutorials;

// Towers, several squads together, and the first mecha.
public sealed partial class TutorialPictures
{
    private const string Tower = "army_tower_minigun", Runner = "fellwright_vilerunner";

    private static Picture[] ThirdStage =>
        [New("tower", BuiltTower), New("tower_special", TowerSpecials), New("squads", Squads), New("flamewalker", Flamewalker)];

    /// <summary>A site becomes a tower.</summary>
    private static void BuiltTower(SKCanvas canvas)
    {
        Ground(canvas);
        Cast.Structure(canvas, "army_tower_holder", new Moment(), -150, 30, 1.5f);
        Way(canvas, new SKPoint(-92, 22), new SKPoint(-58, 20));
        Minigun(canvas, 12, 46, 1.5f);
        Runners(canvas, (168, 16), (212, 48), (206, -14));
        var brush = new Brush(canvas);
        brush.At(-150, 30, () => GoalMarks.Click(brush, lights: -1));
    }

    /// <summary>The upgrades of a tower.</summary>
    private static void TowerSpecials(SKCanvas canvas)
    {
        Ground(canvas);
        Minigun(canvas, -20, 56, 1.7f);
        Badge(canvas, "repair", -132, -20, 1);
        Badge(canvas, "inferno", 92, -20, 1);
        var brush = new Brush(canvas);
        brush.At(-12, 50, () => GoalMarks.Click(brush, lights: -1));
    }

    /// <summary>A frame around them all, and one click for them all.</summary>
    private static void Squads(SKCanvas canvas)
    {
        Ground(canvas);
        SKPoint[] others = [.. squad.Select(static place => new SKPoint(place.X + 88, place.Y + 10))];
        SKPoint[] all = [.. squad.Select(static place => new SKPoint(place.X - 30, place.Y - 20)), .. others];
        Mark(canvas, all, 1.1f);
        foreach (var place in all.OrderBy(static place => place.Y))
            Cast.Figure(canvas, place.X > -80 && place.Y > 14 ? "army_sniper" : Soldier, "idle", 0, place.X, place.Y, 1.1f);
        var frame = new SKRect(-216, -74, 42, 70);
        using (SKPaint light = Colour.Fill(Light.Cyan.Colour, .16f), ink = Colour.Line(Colour.Ink, 6, .6f), line = Colour.Line(Light.Cyan.Colour, 2.6f))
            foreach (var paint in (ReadOnlySpan<SKPaint>)[light, ink, line]) canvas.DrawRect(frame, paint);
        Way(canvas, new SKPoint(62, 24), new SKPoint(140, 20));
        var brush = new Brush(canvas);
        brush.At(frame.Right, frame.Bottom - 20, () => GoalMarks.Click(brush, lights: -1));
        brush.At(160, 14, () => GoalMarks.Click(brush, lights: 1));
    }

    /// <summary>He has to get close.</summary>
    private static void Flamewalker(SKCanvas canvas)
    {
        Ground(canvas);
        Runners(canvas, (128, 2), (170, 44), (196, -2));
        Cast.Figure(canvas, "mecha_flamewalker", "idle", 0, -70, 50, 1.6f);
        var brush = new Brush(canvas);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(124, -4, .9f), (168, 36, 1.1f), (196, -10, .8f)])
            brush.At(x, y, () => Elements.Fire(brush, size, 26 * size, Light.Fire));
    }

    private static void Minigun(SKCanvas canvas, float x, float y, float size)
    {
        Cast.Structure(canvas, Tower, new Moment(), x, y, size);
        Cast.Structure(canvas, $"{Tower}_gun", new Moment { Time = .5f }, x, y - 39 * size, size);
    }

    private static void Runners(SKCanvas canvas, params ReadOnlySpan<(float X, float Y)> places)
    {
        for (var i = 0; i < places.Length; i++) Cast.Figure(canvas, Runner, "walk", i * 3, places[i].X, places[i].Y, 1.3f, looksLeft: true);
    }
}
