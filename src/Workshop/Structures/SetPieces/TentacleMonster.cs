using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The creature in the water around the sanctuary: a cable that nobody has plugged in for a long time, and its children. It comes
/// up through the surface, so everything below that is hidden. The water itself is a separate picture.
/// </summary>
internal static class TentacleMonster
{
    private const float Scale = .72f; // game units per unit of the drawing
    private static readonly Tone rubber = new(0x2b6f7c, 0x6fd0cc, 0x173f50);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Of("main_tentacle", Main) with
        {
            Reach = 240,
            Motions =
            [
                new("out", 8, 3, ClipWrap.Once, static time => new Moment { Open = Ease(time), Time = time * .5f }),
                new("idle_loop", 8, 4, ClipWrap.Loop, static time => new Moment { Open = 1, Time = time }),
                new("shot", 8, 3, ClipWrap.Once, static time => new Moment { Open = 1, Act = Sin(time * PI) }) { Events = [new ClipEvent(4, "shoot")] },
                new("sink", 8, 3, ClipWrap.Once, static time => new Moment { Open = Ease(1 - time), Time = (1 - time) * .5f }) { Events = [new ClipEvent(5, "splash")] }
            ]
        },
        Of("small_tentacle", Small) with
        {
            Reach = 130,
            Motions =
            [
                new("out", 5, 3, ClipWrap.Once, static time => new Moment { Open = Ease(time) }),
                new("idle", 6, 4, ClipWrap.Loop, static time => new Moment { Open = 1, Time = time }),
                new("sink", 5, 3, ClipWrap.Once, static time => new Moment { Open = Ease(1 - time) })
            ]
        },
        Of("water", static (pencil, _) => Water(pencil)) with { Reach = 130, Motions = [Motions.Still()] }
    ];

    private static Structure Of(string name, Action<Pencil, Moment> body) => new("stage_13_tentacle_" + name, body) { Size = Scale * 2 };

    private static float Ease(float time) => time * time * (3 - 2 * time);

    private static void Main(Pencil pencil, Moment moment)
    {
        const int links = 9;
        float open = moment.Act, wave = moment.Time * Tau;
        Surface(pencil, 34, 190 * (1 - moment.Open), () =>
        {
            SKPoint place = new(-10, 16);
            var turn = 0f;
            for (var link = 0; link < links; link++)
            {
                var along = link / (float)links;
                turn = -34 * Cos(along * 4.4f) + 62 * along * along + 5 * Sin(wave + along * 3) + (link > 2 ? 10 * open : 0);
                place = Joints.Turned(place, turn, 0, -17);
                var size = 1.1f - .3f * along;
                var collar = link % 3 == 2;
                pencil.At(place.X, place.Y, turn, () =>
                {
                    if (collar) Collar(pencil, size);
                    else pencil.Part(Shapes.Oval(0, 0, 20 * size, 14 * size), rubber, () =>
                        pencil.Mark(rubber.Dark, 2.4f, -16 * size, 5 * size, 16 * size, 5 * size));
                });
            }
            pencil.At(place.X + 8, place.Y - 10, turn + 26, () => Head(pencil, open));
        });
        if (moment.Open > .1f) Foam(pencil, 0, 8, 1);
    }

    /// <summary>A plug for a socket that was never built. It opens when it shoots.</summary>
    private static void Head(Pencil pencil, float open)
    {
        foreach (var prong in (ReadOnlySpan<int>)[0, -1, 1])
            pencil.At(prong * 15, -8, prong * (13 + 34 * open), () =>
            {
                pencil.Hard(Gold, -5, -42, 5, -42, 4, -62, -4, -62);
                pencil.Soft(Shell, -17, 6, -19, -26, -9, -48, 9, -48, 19, -26, 17, 6);
                pencil.Hard(Teal, -8, -6, -8, -27, 8, -27, 8, -6);
            });
        pencil.Ball(0, -2, 27, 23, Teal);
        pencil.Ball(0, -4, 19, 16, Night);
        pencil.Ball(0, -4, 12 + 2 * open, 11 + 2 * open, pencil.Lit(Lens));
        pencil.Ball(-4, -8, 3, 3, Enamel);
        pencil.Glow(0, -4, 32 + 20 * open, Lens, .5f + .4f * open);
        pencil.Pin("muzzle", 0, -46);
        if (open > .9f) pencil.Burst(0, -46, 19, Cyan);
    }

    private static void Collar(Pencil pencil, float size)
    {
        pencil.Box(0, 0, 46 * size, 17 * size, 6, Shell);
        pencil.Ball(-10 * size, 0, 3.4f, 3.4f, pencil.Lit(Lens));
        pencil.Ball(4 * size, 0, 3.4f, 3.4f, pencil.Lit(Cyan));
    }

    private static void Small(Pencil pencil, Moment moment)
    {
        var sway = 10 * Sin(moment.Time * Tau);
        Surface(pencil, 15, 116 * (1 - moment.Open), () =>
        {
            SKPoint tip = new(4 + sway, -64);
            pencil.Cable(new SKPoint(0, 14), new SKPoint(-14 - sway * .4f, -28), tip, 11, rubber);
            pencil.At(tip.X, tip.Y, 12 + sway * 1.3f, () =>
            {
                foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Box(side * 5.5f, -18, 5, 13, 1, Gold);
                pencil.Box(0, -5, 22, 17, 5, Shell);
            });
        });
        if (moment.Open > .1f) Foam(pencil, 0, 3, .44f);
    }

    /// <summary>
    /// Draws something that has sunk this far, and hides everything under water, which is everything below the near half of a
    /// hole in the surface.
    /// </summary>
    private static void Surface(Pencil pencil, float hole, float sunk, Action draw)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-300, -400, 300, 4));
        builder.AddOval(new SKRect(-hole, 4 - hole * Solids.Slant, hole, 4 + hole * Solids.Slant));
        using var above = builder.Detach();
        pencil.Canvas.Save();
        pencil.Canvas.ClipPath(above, antialias: true);
        pencil.Canvas.Translate(0, sunk);
        draw();
        pencil.Canvas.Restore();
    }

    /// <summary>The near half of a ring, where the water breaks against it.</summary>
    private static void Foam(Pencil pencil, float x, float y, float size)
    {
        for (var i = 0; i < 8; i++)
        {
            var angle = PI * (i + .5f) / 8;
            pencil.Ball(x + Cos(angle) * 38 * size, y + Sin(angle) * 13 * size, (6 + i * 5 % 4) * size, 5 * size, Snow);
        }
    }

    /// <summary>Below everything else: darker, with rings that never come to rest.</summary>
    private static void Water(Pencil pencil)
    {
        if (pencil.Inking) return;
        using SKPaint deep = Colour.Fill(0x0f3c4c, .55f), heart = Colour.Fill(0x0a2a3a, .6f), ring = Colour.Line(0xa8e8ee, 3, .75f),
            thin = Colour.Line(0xa8e8ee, 2, .45f);
        pencil.Canvas.DrawOval(0, 6, 112, 46, deep);
        pencil.Canvas.DrawOval(0, 6, 62, 25, heart);
        for (var k = 0; k < 4; k++)
            foreach (var from in (ReadOnlySpan<int>)[20, 200])
                pencil.Canvas.DrawArc(new SKRect(-52 - k * 17, 6 - 21 - k * 7, 52 + k * 17, 6 + 21 + k * 7), from + k * 47, 96 - k * 12, false,
                    k < 2 ? ring : thin);
    }
}
