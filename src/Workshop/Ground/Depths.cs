using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>The view far below, faint enough that nobody takes it for ground to walk on.</summary>
internal static class Depths
{
    /// <summary>Pipes and wheels that never stop, and the lamps of the people who work there.</summary>
    public static Action<SKCanvas, Land, Rough, uint> Engines(uint lamp) => (canvas, land, rough, deep) =>
    {
        for (var layer = 1; layer < 4; layer++)
        {
            using SKPaint body = Colour.Line(Colour.Mix(deep, 0x6f86b4, .07f * layer), 14 + layer * 9),
                shine = Colour.Line(Colour.Mix(deep, 0x9fb6e0, .13f * layer), 2 + layer),
                light = Colour.Fill(lamp, .2f + .15f * layer);
            body.StrokeJoin = shine.StrokeJoin = SKStrokeJoin.Round;
            for (var i = Landscape.Amount(3, land); i > 0; i--)
            {
                float x = rough.Between(-200, land.Width), y = rough.Between(0, land.Height), far = rough.Between(160, 420), down = rough.Between(-170, 170);
                using var pipe = Shapes.Open(false, x, y, x + far, y, x + far, y + down, x + far * 2, y + down);
                canvas.DrawPath(pipe, body);
                canvas.Save();
                canvas.Translate(-layer * 2, -3 - layer * 3);
                canvas.DrawPath(pipe, shine);
                canvas.Restore();
                for (var window = 0; window < 5; window++)
                    canvas.DrawRect(x + far * .3f + window * 13, y + 2, 5, 3 + layer, light);
            }
            for (var i = Landscape.Amount(1, land); i > 0; i--)
                Wheel(canvas, rough.Between(0, land.Width), rough.Between(0, land.Height), rough.Between(40, 90), Colour.Mix(deep, 0x6f86b4, .08f * layer));
        }
    };

    /// <summary>Still water: long gleams on the dark.</summary>
    public static void Water(SKCanvas canvas, Land land, Rough rough, uint deep)
    {
        for (var i = Landscape.Amount(9, land); i > 0; i--)
            Landscape.Glow(canvas, new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height)), rough.Between(110, 260),
                i % 2 == 0 ? Colour.Mix(deep, 0x8ff0f0, .4f) : Colour.Mix(deep, Colour.Ink, .6f), .5f);
        using (var shallow = Colour.Line(Colour.Mix(deep, 0xb8fff4, .3f), 74, .35f))
            canvas.DrawPath(land.Chasm, shallow);
        using SKPaint gleam = Colour.Line(Colour.Mix(deep, 0xd8ffff, .5f), 2.6f, .75f), faint = Colour.Line(Colour.Mix(deep, 0xd8ffff, .3f), 2, .7f);
        for (var i = Landscape.Amount(44, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(8, 38);
            using var wave = Shapes.Open(true, x - wide, y + 2, x - wide * .4f, y - 2, x + wide * .3f, y + 2, x + wide, y - 1);
            canvas.DrawPath(wave, i % 3 == 0 ? gleam : faint);
        }
    }

    /// <summary>Ledges of ice, one below the other, and the last light that reaches them.</summary>
    public static Action<SKCanvas, Land, Rough, uint> Abyss(uint light) => (canvas, land, rough, deep) =>
    {
        for (var i = Landscape.Amount(3, land); i > 0; i--)
            Landscape.Glow(canvas, new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height)), rough.Between(160, 330), light, .34f);
        for (var i = Landscape.Amount(16, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(9, 24), high = wide * rough.Between(1.6f, 3.4f);
            using SKPath spike = Shapes.Hard(x - wide, y, x - wide * .2f, y - high, x + wide, y),
                lit = Shapes.Hard(x - wide, y, x - wide * .2f, y - high, x + wide * .1f, y);
            using SKPaint dark = Colour.Fill(Colour.Mix(deep, light, .13f)), side = Colour.Fill(Colour.Mix(deep, light, .27f));
            canvas.DrawPath(spike, dark);
            canvas.DrawPath(lit, side);
        }
    };

    private static void Wheel(SKCanvas canvas, float x, float y, float radius, uint colour)
    {
        using SKPaint rim = Colour.Line(colour, radius * .24f), spoke = Colour.Line(colour, radius * .14f), tooth = Colour.Line(colour, radius * .2f);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, .7f);
        canvas.DrawCircle(0, 0, radius, rim);
        for (var turn = 0f; turn < Tau; turn += Tau / 12)
        {
            float across = Cos(turn), down = Sin(turn);
            canvas.DrawLine(across * radius, down * radius, across * radius * 1.2f, down * radius * 1.2f, tooth);
            if (turn < PI)
                canvas.DrawLine(-across * radius, -down * radius, across * radius, down * radius, spoke);
        }
        canvas.Restore();
    }
}
