using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Tutorials;

/// <summary>What explanations show large. The labels on them are texts of the game.</summary>
public sealed class TutorialPictures : IPictureSource
{
    private const int Width = 484, Height = 234;
    private const string Soldier = "army_marine";

    private static readonly (float X, float Y, float Size)[] patches = [(-190, -70, 60), (-20, -86, 80), (170, -60, 70), (30, 108, 90), (-40, 60, 40)];
    private static readonly (float X, float Y, float Size)[] stones = [(-216, -52, 26), (-196, -44, 14), (96, -78, 20), (214, 92, 30)];
    private static readonly (float X, float Y, float Size)[] tufts = [(-30, -52, 14), (-4, -46, 11), (192, -52, 13), (-90, 104, 14), (120, 98, 12)];

    private static readonly SKPoint[] squad = [new(-160, 20), new(-118, 6), new(-124, 44), new(-76, 30)];

    public IEnumerable<string> DrawsWith => ["Figures", "Effects"];

    public IEnumerable<Picture> Pictures() => [new("tutorials", "tutorial_orders", Width, Height, Orders)];

    public IEnumerable<Clip> Clips() => [];

    /// <summary>A selected squad, its way, and the button that sends it.</summary>
    private static void Orders(SKCanvas canvas)
    {
        Ground(canvas);
        var soldier = FigureBook.Sources.SelectMany(static source => source.Figures).First(static figure => figure.Name == Soldier);
        foreach (var place in squad)
        {
            using SKPaint ink = Colour.Line(Colour.Ink, 5, .55f), ring = Colour.Line(Light.Green.Colour, 2.6f);
            canvas.DrawOval(place.X, place.Y, 22, 13, ink);
            canvas.DrawOval(place.X, place.Y, 22, 13, ring);
        }
        foreach (var place in squad) At(canvas, place.X, place.Y, 1.3f, () => soldier.Draw(canvas, soldier.Motions[0].At(0)));
        using (SKPaint ink = Colour.Fill(Colour.Ink), dot = Colour.Fill(Colour.White))
            for (var i = 0; i < 10; i++)
            {
                var (x, y) = (-34 + i * 17, 34 + MathF.Sin(i / 9f * MathF.PI) * 14);
                canvas.DrawOval(x, y, 5.4f, 3.8f, ink);
                canvas.DrawOval(x, y, 3.4f, 2.2f, dot);
            }
        At(canvas, 168, 24, 1.5f, () => GoalMarks.Mouse(canvas, lights: 1));
    }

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
