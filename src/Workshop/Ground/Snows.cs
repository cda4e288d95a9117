using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Patterns in snow and ice.</summary>
internal static class Snows
{
    /// <summary>Waves built by the wind: lit on top, and blue on the side away from the wind.</summary>
    public static void Drifts(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        using SKPaint shade = Colour.Fill(Colour.Mix(tone.Dark, tone.Base, .25f)), back = Colour.Fill(Colour.Mix(tone.Light, tone.Base, .2f)),
            crest = Colour.Line(Colour.Mix(tone.Light, Colour.White, .5f), 2);
        for (var i = Landscape.Amount(11, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height);
            for (var wave = rough.Pick(3); wave >= 0; wave--)
            {
                float wide = rough.Between(34, 96), high = wide * rough.Between(.1f, .17f), left = x + wave * rough.Between(20, 52), top = y + wave * 19;
                using SKPath lee = Shapes.Soft(left - wide, top, left - wide * .3f, top - high, left + wide * .5f, top - high * .5f, left + wide * 1.1f,
                    top + high * .7f, left + wide * .2f, top + high * 1.1f, left - wide * .5f, top + high * .6f);
                using SKPath lit = Shapes.Soft(left - wide, top, left - wide * .3f, top - high, left + wide * .5f, top - high * .5f, left + wide * 1.1f,
                    top + high * .7f, left + wide * .3f, top + high * .25f, left - wide * .4f, top);
                canvas.DrawPath(lee, shade);
                canvas.DrawPath(lit, back);
                using var edge = Shapes.Open(true, left - wide * .7f, top - high * .2f, left - wide * .2f, top - high * .75f, left + wide * .4f,
                    top - high * .45f, left + wide * .8f, top + high * .2f);
                canvas.DrawPath(edge, crest);
            }
        }
    }

    /// <summary>Clear ice with old cracks, and the sky reflected in long strips.</summary>
    public static void Ice(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        using SKPaint sheen = Colour.Fill(Colour.Mix(tone.Light, Colour.White, .45f), .8f), deep = Colour.Line(tone.Dark, 5, .8f),
            white = Colour.Line(Colour.White, 2.2f, .9f);
        for (var i = Landscape.Amount(12, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(30, 90);
            foreach (var (from, thick) in (ReadOnlySpan<(float, float)>)[(0, 13), (22, 5)])
            {
                using var strip = Shapes.Hard(x + from, y, x + from + thick, y, x + from + thick - wide * .6f, y + wide * .7f, x + from - wide * .6f,
                    y + wide * .7f);
                canvas.DrawPath(strip, sheen);
            }
        }
        for (var i = Landscape.Amount(7, land); i > 0; i--)
            Crack(rough.Between(0, land.Width), rough.Between(0, land.Height), rough.Between(0, Tau), rough.Between(60, 150), 2);

        void Crack(float x, float y, float turn, float length, int branches)
        {
            const int joints = 5;
            var way = new float[joints * 2];
            for (var joint = 0; joint < joints; joint++)
            {
                (way[joint * 2], way[joint * 2 + 1]) = (x, y);
                turn += rough.Between(-.45f, .45f);
                x += Cos(turn) * length / joints;
                y += Sin(turn) * length / joints * .7f;
            }
            using var line = Shapes.Open(false, way);
            canvas.Save();
            canvas.Translate(1.5f, 2.5f);
            canvas.DrawPath(line, deep);
            canvas.Restore();
            canvas.DrawPath(line, white);
            if (branches == 0)
                return;
            Crack(way[4], way[5], turn + .9f, length * .6f, branches - 1);
            Crack(way[8], way[9], turn - .7f, length * .6f, branches - 1);
        }
    }

    /// <summary>Warm water has left rims of limestone, one around the other.</summary>
    public static void Sinter(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        Drifts(canvas, land, rough, tone);
        for (var i = Landscape.Amount(3, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(38, 74);
            foreach (var (part, colour) in (ReadOnlySpan<(float, uint)>)
                [(1.34f, 0xe8cfa2), (1.2f, 0xf6e7c6), (1.06f, 0xdcb27c), (.97f, 0xfff3d8), (.88f, 0x8fdcd6), (.6f, 0x6cc8cc)])
            {
                using var rim = new Rough(i).Blob(x, y, wide * part, wide * part * .46f, 13, .1f);
                using var fill = Colour.Fill(colour);
                canvas.DrawPath(rim, fill);
            }
            using var gleam = Colour.Line(0xe6ffff, 3, .8f);
            canvas.DrawLine(x - wide * .4f, y - 5, x - wide * .05f, y - 9, gleam);
        }
    }

    /// <summary>The ground splits where its warmth has been drunk. The light in the cracks isn't warm.</summary>
    public static void Rifts(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        Drifts(canvas, land, rough, tone);
        using SKPaint rim = Colour.Line(Colour.Mix(tone.Light, Colour.White, .6f), 10), edge = Colour.Line(0x5a3a94, 6.5f), light = Colour.Line(0xe07cff, 2.8f);
        for (var i = Landscape.Amount(5, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), far = rough.Between(40, 110), turn = rough.Between(-.5f, .5f);
            var way = new float[12];
            for (var joint = 0; joint < 6; joint++)
            {
                way[joint * 2] = x + (joint - 2.5f) * far * .4f;
                way[joint * 2 + 1] = y + (joint - 2.5f) * far * .4f * turn + (joint % 2 == 0 ? -1 : 1) * rough.Between(3, 12);
            }
            using SKPath rift = Shapes.Open(false, way), core = Shapes.Open(false, way[2..^2]);
            Landscape.Glow(canvas, new SKPoint(x, y), far * 1.3f, 0xd070ff, .3f);
            canvas.DrawPath(rift, rim);
            canvas.DrawPath(rift, edge);
            canvas.DrawPath(core, light);
        }
    }
}
