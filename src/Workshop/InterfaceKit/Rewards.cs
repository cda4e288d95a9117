using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>Things that the player wins, and the ribbon that announces them.</summary>
internal static class Rewards
{
    private const float Bold = 1.5f; // the outline's width among widgets

    private static readonly Tone gold = new(0xd8a13a, 0xffe08a, 0x8c5f1c);
    private static readonly Tone grey = new(0x666f8a, 0x9aa3bd, 0x444b63);

    /// <summary>A plate with a forked ribbon behind it. Its center stretches, but not the 70 units on each side.</summary>
    public static void Ribbon(SKCanvas canvas, SKRect area, Tone tone)
    {
        var plate = new SKRect(area.Left + 46, area.Top + 4, area.Right - 46, area.Bottom - 22);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var edge = side < 0 ? plate.Left : plate.Right;
            float top = plate.Top + 12, bottom = area.Bottom - 4;
            canvas.Sign(Shapes.Hard(edge - side * 24, top, edge + side * 42, top, edge + side * 25,
                (top + bottom) / 2, edge + side * 42, bottom, edge - side * 24, bottom), tone.Dark);
            using var fold = Shapes.Hard(edge - side * 24, plate.Bottom, edge, plate.Bottom, edge - side * 24, bottom);
            using var ink = Colour.Fill(Colour.Ink);
            canvas.DrawPath(fold, ink);
        }
        canvas.Box(plate, 8, Colour.Ink, grown: 4);
        canvas.Box(plate, 8, tone.Base);
        canvas.Box(new SKRect(plate.Left + 4, plate.Top + 4, plate.Right - 4, plate.Top + plate.Height * .44f), 6, Colour.Mix(tone.Base, tone.Light, .4f));
        canvas.Edge(plate, 8, tone.Light, 2, .8f);
    }

    public static void Medal(SKCanvas canvas, bool won)
    {
        const float radius = 44;
        var tone = won ? gold : grey;
        canvas.Save();
        canvas.Translate(0, -18);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Part(canvas, () => Shapes.Hard(side * 5, 13, side * 42, 22, side * 43, 71, side * 26, 62, side * 11, 73), won ? Tones.Crimson : grey);
        Part(canvas, static () => Shapes.Star(0, 0, radius * 1.08f, 12, .9f), tone);
        canvas.Disc(0, 0, radius * .76f, tone.Dark);
        canvas.Disc(0, 1.5f, radius * .72f, won ? 0xb8792au : 0x434b62);
        if (won)
            Part(canvas, static () => Shapes.Star(0, 1, radius * .62f, 5, .52f), new Tone(0xffe08a, Colour.White, 0xf0b23c));
        else
            using (SKPath star = Shapes.Star(0, 1, radius * .62f, 5, .52f))
            using (var dark = Colour.Fill(0x343b50))
                canvas.DrawPath(star, dark);
        canvas.Restore();
    }

    /// <summary>A medal that nobody will wear: its star is cracked and its ribbon torn.</summary>
    public static void BrokenMedal(SKCanvas canvas)
    {
        const float radius = 56;
        canvas.Save();
        canvas.Translate(0, -20);
        Part(canvas, static () => Shapes.Hard(-6, 16, -52, 28, -54, 70, -42, 62, -33, 88, -20, 76, -13, 92), Tones.Crimson);
        Part(canvas, static () => Shapes.Hard(6, 16, 52, 28, 53, 58, 40, 55, 34, 72, 22, 62, 14, 70), Tones.Crimson);
        Part(canvas, static () => Shapes.Star(0, 0, radius * 1.08f, 12, .9f), grey);
        canvas.Disc(0, 0, radius * .76f, grey.Dark);
        canvas.Disc(0, 1.5f, radius * .72f, 0x434b62);
        Part(canvas, static () => Shapes.Star(0, 1, radius * .6f, 5, .52f), new Tone(0x7d879f, 0xb4bdd2, 0x59617a));
        using SKPaint gap = Colour.Line(Colour.Ink, 7), rim = Colour.Line(0xc8d0e2, 2);
        using var crack = Shapes.Open(soft: false, 8, -62, -7, -36, 9, -18, -10, 4, 8, 24, -4, 54);
        using var edge = Shapes.Open(soft: false, 12, -58, -2, -36, 14, -18, -5, 4, 13, 24, 2, 50);
        canvas.DrawPath(crack, gap);
        canvas.DrawPath(edge, rim);
        canvas.Restore();
    }

    /// <summary>Beams of light behind a prize. They are white, so that they can be tinted.</summary>
    public static void Rays(SKCanvas canvas, float radius)
    {
        const int beams = 12;
        using var path = new SKPathBuilder();
        for (var i = 0; i < beams; i++)
        {
            var (from, to) = ((i - .22f) * MathF.Tau / beams, (i + .22f) * MathF.Tau / beams);
            path.MoveTo(0, 0);
            path.LineTo(MathF.Cos(from) * radius, MathF.Sin(from) * radius);
            path.LineTo(MathF.Cos(to) * radius, MathF.Sin(to) * radius);
            path.Close();
        }

        using var shape = path.Detach();
        using var fade = SKShader.CreateRadialGradient(default, radius,
            [SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { IsAntialias = true, Shader = fade };
        canvas.DrawPath(shape, light);
    }

    /// <summary>Bolts that shoot out of the center.</summary>
    public static void Lightning(SKCanvas canvas, float radius)
    {
        const int bolts = 7;
        var random = new Random(5);
        for (var i = 0; i < bolts; i++)
        {
            canvas.Save();
            canvas.RotateDegrees((i + (float)random.NextDouble() * .5f) * 360 / bolts);
            var reach = radius * (.6f + (float)random.NextDouble() * .4f);
            using var bolt = Bolt(reach, (float)random.NextDouble() * 10 - 5);
            using SKPaint glow = Colour.Line(0x1f7dff, 1, .5f), body = Colour.Fill(0x6ff0ff), core = Colour.Fill(Colour.White);
            glow.StrokeWidth = 12;
            canvas.DrawPath(bolt, glow);
            canvas.DrawPath(bolt, body);
            canvas.Scale(1, .5f);
            canvas.DrawPath(bolt, core);
            canvas.Restore();
        }
    }

    public static void Star(SKCanvas canvas, bool won)
    {
        using var star = Shapes.Star(0, 1, 12.5f, 5, .54f);
        using SKPaint ink = Colour.Line(Colour.Ink, 8), body = Colour.Fill(won ? 0xd8a13au : 0x4b556f), light = Colour.Fill(0xffe08a);
        canvas.DrawPath(star, ink);
        canvas.DrawPath(star, body);
        if (!won)
            return;
        canvas.ClipPath(star, antialias: true);
        canvas.DrawRect(new SKRect(-14, -14, 14, 3), light);
    }

    public static void Coin(SKCanvas canvas)
    {
        Pencil.Draw(canvas, static pencil => pencil.Ball(0, 0, 13, 13, gold));
        using SKPaint rim = Colour.Line(gold.Dark, 2.1f), mark = Colour.Line(gold.Dark, 3.2f);
        canvas.DrawCircle(0, 0, 8, rim);
        canvas.DrawLine(0, -3.2f, 0, 3.2f, mark);
    }

    public static void TechPoint(SKCanvas canvas)
    {
        Pencil.Draw(canvas, static pencil => pencil.Hard(Tones.Violet, 0, -14.5f, 12.5f, -7.2f, 12.5f, 7.2f, 0, 14.5f, -12.5f, 7.2f, -12.5f, -7.2f));
        using SKPaint ring = Colour.Line(Colour.White, 2.7f), core = Colour.Fill(Colour.White);
        canvas.DrawCircle(0, 0, 5.6f, ring);
        canvas.DrawCircle(0, 0, 1.8f, core);
    }

    /// <summary>To the right, with three bends, and thinner toward its end.</summary>
    private static SKPath Bolt(float reach, float bend) => Shapes.Hard(
        0, -7, reach * .34f, 9 + bend - 5, reach * .3f, -6 - bend, reach * .7f, 8 - bend, reach * .64f, -4 + bend, reach, 0,
        reach * .56f, 3 + bend, reach * .62f, 16 - bend, reach * .24f, 3 - bend, reach * .28f, 16 + bend, 0, 7);

    private static void Part(SKCanvas canvas, Func<SKPath> shape, Tone tone)
    {
        canvas.Save();
        canvas.Scale(Bold);
        Pencil.Draw(canvas, pencil => pencil.Part(shape(), tone), 1 / Bold);
        canvas.Restore();
    }
}
