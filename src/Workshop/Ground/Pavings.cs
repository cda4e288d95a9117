using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Floors that someone has laid, faint enough for battles on top of them.</summary>
internal static class Pavings
{
    /// <summary>Rings of plates around the center of the map, like an iris.</summary>
    public static void Rings(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float ring = 72, slant = .66f, plate = 128;
        Groove(canvas, land, tone, .3f);
        canvas.Save();
        canvas.Translate(land.Width / 2, land.Height / 2);
        canvas.Scale(1, slant);
        float half = land.Width / 2, reach = Sqrt(half * half + land.Height * land.Height / 4 / slant / slant);
        var number = 0;
        for (var radius = ring * .7f; radius < reach; radius += ring, number++)
        {
            var plates = Max(8, Round(radius * Tau / plate));
            float sweep = 360 / plates, gap = 200 / radius, start = rough.Between(0, sweep);
            using var gleam = Colour.Line(Colour.Mix(tone.Light, Colour.White, .35f), 2, .6f);
            var wide = new SKRect(-radius, -radius, radius, radius);
            var rim = SKRect.Inflate(wide, ring * .44f, ring * .44f);
            for (var i = 0; i < plates; i++)
            {
                using var metal = Colour.Line(Colour.Mix(tone.Dark, tone.Light, number % 4 == 3 ? 1 : rough.Next()), ring - 4);
                metal.StrokeCap = SKStrokeCap.Butt;
                canvas.DrawArc(wide, start + i * sweep, sweep - gap, false, metal);
                canvas.DrawArc(rim, start + i * sweep + gap, sweep - gap * 3, false, gleam);
            }
        }
        canvas.Restore();
    }

    /// <summary>Heavy plates with a tread, so that nobody slips before they are meant to.</summary>
    public static void Tread(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float wide = 150, high = 96, step = 15;
        Groove(canvas, land, tone, .34f);
        using SKPaint rib = Colour.Line(tone.Light, 2.6f), shade = Colour.Line(Colour.Mix(tone.Dark, Colour.Ink, .2f), 2.6f, .6f),
            bolt = Colour.Fill(Colour.Mix(tone.Dark, Colour.Ink, .4f));
        for (var row = 0; row * high < land.Height; row++)
            for (var x = row % 2 * wide / -2; x < land.Width; x += wide)
            {
                var y = row * high;
                using (var metal = Colour.Fill(Colour.Mix(tone.Dark, tone.Light, rough.Between(.25f, .75f))))
                    canvas.DrawRoundRect(x + 2, y + 2, wide - 4, high - 4, 7, 7, metal);
                foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(10, 10), (wide - 10, 10), (10, high - 10), (wide - 10, high - 10)])
                    canvas.DrawCircle(x + u, y + v, 2.4f, bolt);
                if (rough.Chance(.45f))
                    continue;
                var ribs = new List<SKPoint>();
                for (var down = 0; down < 4; down++)
                    for (var across = 0; across < 8; across++)
                    {
                        float u = x + 22 + across * step, v = y + 25 + down * step, lean = (across + down) % 2 == 0 ? 3 : -3;
                        ribs.Add(new SKPoint(u - 4, v - lean));
                        ribs.Add(new SKPoint(u + 4, v + lean));
                    }
                SKPoint[] all = [.. ribs];
                canvas.Save();
                canvas.Translate(1, 2);
                canvas.DrawPoints(SKPointMode.Lines, all, shade);
                canvas.Restore();
                canvas.DrawPoints(SKPointMode.Lines, all, rib);
            }
    }

    /// <summary>The floor of every waiting room: two colors, wiped every night.</summary>
    public static void Chequers(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float wide = 58, high = 40;
        Groove(canvas, land, tone, .1f);
        for (var row = 0; row * high < land.Height; row++)
            for (var i = 0; i * wide < land.Width; i++)
            {
                using var tile = Colour.Fill((row + i) % 2 == 0 ? Colour.Mix(tone.Light, tone.Base, rough.Between(0, .35f))
                    : Colour.Mix(tone.Dark, tone.Base, rough.Between(.2f, .6f)));
                canvas.DrawRect(i * wide + 1, row * high + 1, wide - 2, high - 2, tile);
            }
    }

    /// <summary>Traces that run side by side, turn by 45 degrees and end in pads.</summary>
    public static void Circuits(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const uint copper = 0xe2c56a;
        const float apart = 8;
        using SKPaint under = Colour.Line(tone.Dark, 5.5f, .9f), trace = Colour.Line(Colour.Mix(copper, tone.Light, .1f), 3), pad = Colour.Line(copper, 3),
            hole = Colour.Fill(tone.Dark),
            print = Colour.Line(Colour.White, 2, .6f);
        for (var i = Landscape.Amount(17, land); i > 0; i--)
        {
            float x = Grid(land.Width), y = Grid(land.Height), far = rough.Between(60, 200), slope = rough.Between(30, 110), end = rough.Between(50, 190);
            int lines = 2 + rough.Pick(5), way = rough.Chance(.5f) ? 1 : -1;
            for (var line = 0; line < lines; line++)
            {
                // On the inside of a bend a trace turns later, so that the traces keep their distance.
                float from = y + line * apart, bend = x + far - way * line * apart * .41f, last = bend + slope + end + line % 2 * 14;
                using var run = Shapes.Open(false, x - line % 2 * 14, from, bend, from, bend + slope, from + way * slope, last, from + way * slope);
                canvas.DrawPath(run, under);
                canvas.DrawPath(run, trace);
                foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(x - line % 2 * 14, from), (last, from + way * slope)])
                {
                    canvas.DrawCircle(u, v, 4, hole);
                    canvas.DrawCircle(u, v, 4, pad);
                }
            }
        }
        for (var i = Landscape.Amount(4, land); i > 0; i--)
        {
            float x = Grid(land.Width), y = Grid(land.Height), wide = rough.Between(34, 80), high = rough.Between(24, 44);
            canvas.DrawRoundRect(x, y, wide, high, 4, 4, print);
            canvas.DrawCircle(x + 8, y + 8, 2.5f, print);
            for (var pin = 9f; pin < wide - 4; pin += 11)
            {
                canvas.DrawLine(x + pin, y - 4, x + pin, y - 10, pad);
                canvas.DrawLine(x + pin, y + high + 4, x + pin, y + high + 10, pad);
            }
        }

        float Grid(float most) => Floor(rough.Between(0, most) / 24) * 24;
    }

    /// <summary>Slabs older than anyone who sweeps them. Moss has moved into the joints.</summary>
    public static void Flags(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float high = 56;
        Groove(canvas, land, new Tone(tone.Base, tone.Light, Colour.Mix(tone.Dark, 0x7d9650, .55f)), .1f);
        using var gleam = Colour.Line(Colour.Mix(tone.Light, Colour.White, .3f), 2, .6f);
        using var crack = Colour.Line(Colour.Mix(tone.Dark, Colour.Ink, .3f), 1.8f, .6f);
        for (var y = 0f; y < land.Height; y += high)
            for (var x = rough.Between(-90, 0); x < land.Width;)
            {
                var wide = rough.Between(62, 128);
                float a = rough.Between(2, 5), b = rough.Between(2, 5), c = rough.Between(2, 6), d = rough.Between(2, 6);
                using var slab = Shapes.Rounded(8, x + a, y + b, x + wide - c, y + a, x + wide - b, y + high - d, x + c, y + high - c);
                using var stone = Colour.Fill(Colour.Mix(tone.Dark, tone.Light, rough.Between(.2f, .9f)));
                canvas.DrawPath(slab, stone);
                canvas.DrawLine(x + 12, y + 6, x + wide - 14, y + 6, gleam);
                if (rough.Chance(.16f))
                {
                    using var split = Shapes.Open(false, x + wide * .3f, y + 4, x + wide * .42f, y + high * .4f, x + wide * .36f, y + high * .6f,
                        x + wide * .55f, y + high - 5);
                    canvas.DrawPath(split, crack);
                }
                x += wide;
            }
    }

    /// <summary>Wood, laid in alternating squares: the only thing here that was ever alive.</summary>
    public static void Parquet(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float wide = 64, high = 46;
        const int boards = 4;
        Groove(canvas, land, tone, .2f);
        for (var row = 0; row * high < land.Height; row++)
            for (var i = 0; i * wide < land.Width; i++)
                for (var board = 0; board < boards; board++)
                {
                    using var wood = Colour.Fill(Colour.Mix(tone.Dark, tone.Light, rough.Between(.28f, .76f)));
                    float x = i * wide + 1, y = row * high + 1;
                    if ((row + i) % 2 == 0)
                        canvas.DrawRect(x, y + board * high / boards, wide - 2, high / boards - 1.2f, wood);
                    else
                        canvas.DrawRect(x + board * wide / boards, y, wide / boards - 1.2f, high - 2, wood);
                }
    }

    /// <summary>The gaps between the plates.</summary>
    private static void Groove(SKCanvas canvas, Land land, Tone tone, float dark)
    {
        using var joint = Colour.Fill(Colour.Mix(tone.Dark, Colour.Ink, dark));
        canvas.DrawRect(0, 0, land.Width, land.Height, joint);
    }
}
