using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Tutorials;

/// <summary>The large pictures in explanations. Their labels are texts of the game.</summary>
public sealed partial class TutorialPictures : IPictureSource
{
    private const int Width = 484, Height = 234;
    private const string Soldier = "army_marine";

    private static readonly (float X, float Y, float Size)[] patches = [(-190, -70, 60), (-20, -86, 80), (170, -60, 70), (30, 108, 90), (-40, 60, 40)];
    private static readonly (float X, float Y, float Size)[] stones = [(-216, -52, 26), (-196, -44, 14), (96, -78, 20), (214, 92, 30)];
    private static readonly (float X, float Y, float Size)[] tufts = [(-30, -52, 14), (-4, -46, 11), (192, -52, 13), (-90, 104, 14), (120, 98, 12)];

    private static readonly SKPoint[] squad = [new(-154, 18), new(-118, 44), new(-84, 12)];

    public IEnumerable<string> DrawsWith => ["Figures", "Effects", "Structures", "Ground", "Icons", "Menus"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. ThirdStage,
        New("orders", Orders), New("ranger", Rangers), New("pickup", CommandPoint), New("energy", Energy),
        New("swap", Swap), New("dropgun", Dropgun)
    ];

    public IEnumerable<Clip> Clips() => [];

    /// <summary>A selected squad, its path, and the button that sends it.</summary>
    private static void Orders(SKCanvas canvas)
    {
        Ground(canvas);
        var soldier = FigureBook.Sources.SelectMany(static source => source.Figures).First(static figure => figure.Name == Soldier);
        Mark(canvas, squad, 1.3f);
        foreach (var place in squad) At(canvas, place.X, place.Y, 1.3f, () => soldier.Draw(canvas, soldier.Motions[0].At(0)));
        Way(canvas, new SKPoint(-34, 34), new SKPoint(116, 26));
        At(canvas, 132, 22, 1.3f, () => GoalMarks.Click(new Brush(canvas), lights: 1));
    }

    /// <summary>They go where they are sent, and shoot by themselves.</summary>
    private static void Rangers(SKCanvas canvas)
    {
        Ground(canvas);
        Mark(canvas, squad, 1.3f);
        foreach (var place in squad) Cast.Figure(canvas, Soldier, "idle", 0, place.X, place.Y, 1.3f);
        Way(canvas, new SKPoint(-40, 30), new SKPoint(24, 24));
        SKPoint[] there = [new(84, 2), new(106, 40), new(136, 18)];
        foreach (var place in there) Cast.Figure(canvas, Soldier, "shoot", place.Y > 40 ? 1 : 0, place.X, place.Y, 1.3f);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 2, 208, 0, 1.3f, looksLeft: true);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 5, 214, 50, 1.3f, looksLeft: true);
        var brush = new Brush(canvas);
        brush.At(-112, 14, () => GoalMarks.Click(brush, lights: -1));
        brush.At(34, 26, () => GoalMarks.Click(brush, lights: 1));
    }

    /// <summary>Each squad needs one.</summary>
    private static void CommandPoint(SKCanvas canvas)
    {
        Ground(canvas);
        Cast.Structure(canvas, "pickup_light", new Moment(), 0, 44, 1.5f);
        Cast.Structure(canvas, "pickup_command_point", new Moment(), 0, 44, 1.5f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            SKPoint[] places = [.. squad.Select(place => new SKPoint((place.X + 118) * 1.05f + side * 142, place.Y + 26))];
            foreach (var place in places.OrderBy(static place => place.Y)) Cast.Figure(canvas, Soldier, "idle", 0, place.X, place.Y, 1.25f, looksLeft: side > 0);
            Badge(canvas, "command_point", side * 142, -62, .8f);
        }
    }

    /// <summary>Crystals become energy, and energy brings squads.</summary>
    private static void Energy(SKCanvas canvas)
    {
        Ground(canvas);
        Cast.Structure(canvas, "army_refinery_normal", new Moment(), -146, 40, 1.5f);
        Way(canvas, new SKPoint(-76, 6), new SKPoint(-34, 0));
        Badge(canvas, "energy", 8, -6, 1);
        Way(canvas, new SKPoint(50, 0), new SKPoint(92, 8));
        var brush = new Brush(canvas);
        brush.At(158, 50, () => brush.Column(0, 120, 190, Light.Cyan, .6f));
        foreach (var place in squad.OrderBy(static place => place.Y)) Cast.Figure(canvas, Soldier, "idle", 0, place.X + 276, place.Y + 18, 1.25f, looksLeft: true);
    }

    /// <summary>The same soldiers in different armor.</summary>
    private static void Swap(SKCanvas canvas)
    {
        Ground(canvas);
        Mark(canvas, squad, 1.3f);
        foreach (var place in squad.OrderBy(static place => place.Y)) Cast.Figure(canvas, Soldier, "idle", 0, place.X, place.Y, 1.3f);
        Way(canvas, new SKPoint(-48, 8), new SKPoint(-30, 6));
        Badge(canvas, "swap", 10, -8, 1);
        Way(canvas, new SKPoint(50, 4), new SKPoint(68, 6));
        foreach (var place in squad.OrderBy(static place => place.Y)) Cast.Figure(canvas, "army_sniper", "idle", 0, place.X + 270, place.Y, 1.3f);
    }

    /// <summary>It has just landed, and someone is surprised.</summary>
    private static void Dropgun(SKCanvas canvas)
    {
        Ground(canvas);
        var brush = new Brush(canvas);
        brush.At(-70, 34, () => GoalMarks.Click(brush, lights: -1));
        foreach (var part in (ReadOnlySpan<string>)["reinforcement_tower_base", "reinforcement_tower"])
            Cast.Structure(canvas, part, new Moment(), -70, 34, 1.9f);
        Cast.Structure(canvas, "reinforcement_tower_gun", new Moment(), -70, -14, 1.9f);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 2, 104, 8, 1.4f, looksLeft: true);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 5, 160, 40, 1.4f, looksLeft: true);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 1, 200, -4, 1.4f, looksLeft: true);
    }

    /// <summary>Marks them as selected.</summary>
    private static void Mark(SKCanvas canvas, SKPoint[] soldiers, float size)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 5, .55f), ring = Colour.Line(Light.Green.Colour, 2.6f);
        foreach (var place in soldiers)
        {
            canvas.DrawOval(place.X, place.Y, 17 * size, 10 * size, ink);
            canvas.DrawOval(place.X, place.Y, 17 * size, 10 * size, ring);
        }
    }

    private static void Way(SKCanvas canvas, SKPoint from, SKPoint to)
    {
        using SKPaint ink = Colour.Fill(Colour.Ink), dot = Colour.Fill(Colour.White);
        var count = (int)((to.X - from.X) / 17) + 1;
        for (var i = 0; i < count; i++)
        {
            var part = i / (count - 1f);
            var (x, y) = (from.X + (to.X - from.X) * part, from.Y + (to.Y - from.Y) * part + MathF.Sin(part * MathF.PI) * (to.X - from.X) * .08f);
            canvas.DrawOval(x, y, 5.4f, 3.8f, ink);
            canvas.DrawOval(x, y, 3.4f, 2.2f, dot);
        }
    }

    private static Picture New(string name, Action<SKCanvas> draw) => new("tutorials", $"tutorial_{name}", Width, Height, draw);

    private static void Badge(SKCanvas canvas, string icon, float x, float y, float size) => At(canvas, x, y, size, () =>
    {
        var drawn = IconBook.All.First(one => one.Name == icon);
        IconFrame.Round.Draw(canvas, drawn.Ground, IconState.Ready, inner => IconArt.Draw(inner, drawn.Art));
    });

    private static void Ground(SKCanvas canvas)
    {
        using SKPaint earth = Colour.Fill(0x8a6a4a), road = Colour.Line(0xa8855c, 84), edge = Colour.Line(0x6f5338, 92);
        canvas.DrawRect(new SKRect(-Width / 2f, -Height / 2f, Width / 2f, Height / 2f), earth);
        canvas.DrawLine(-Width, 70, Width, 10, edge);
        canvas.DrawLine(-Width, 70, Width, 10, road);
        using (var patch = Colour.Fill(0x7a5c3e, .55f))
            foreach (var (x, y, size) in patches) canvas.DrawOval(x, y, size, size * .4f, patch);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y, size) in stones) pencil.Stone(x, y, size, size * .7f, Tones.Basalt);
        });
        using var grass = Colour.Line(0x6f9440, 2.4f);
        foreach (var (x, y, size) in tufts)
            for (var blade = -2; blade <= 2; blade++) canvas.DrawLine(x + blade * 4, y, x + blade * 6, y - size + Math.Abs(blade) * 3, grass);
    }

    private static void At(SKCanvas canvas, float x, float y, float scale, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }
}
