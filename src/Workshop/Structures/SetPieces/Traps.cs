using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>Presses and fires that spare nobody, the lamp that counts down to them, and what keeps them running. In game units.</summary>
internal static class Traps
{
    private const float Reach = 112; // the length of one jaw, from the hinge between them
    private const float Depth = 46;

    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a), warning = new(0xf2c230, 0xffe89a, 0xa8741c);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Made("peripherals_special_trap_press", Jaw) with
        {
            Reach = 190,
            Motions =
            [
                Motions.Still("idle"),
                new("close", 5, 2, ClipWrap.Once, static time => new Moment { Open = time * time }) { Events = [new ClipEvent(4, "slam")] },
                new("active", 3, 2, ClipWrap.Loop, static time => new Moment { Open = 1, Time = time }),
                new("open", 8, 3, ClipWrap.Once, static time => new Moment { Open = 1 - time })
            ]
        },
        Made("peripherals_special_trap_fire_grate", static (pencil, _) => Grate(pencil)) with { Reach = 130, Motions = [Motions.Still()] },
        Made("stage10_timer", Lamp) with
        {
            Reach = 140, Motions = [new("", 6, 1, ClipWrap.Single, static time => new Moment { Aim = Round(time * 5) })]
        },
        Made("peripherals_special_battery", Battery) with
        {
            Reach = 80, Motions = [new("", 6, 4, ClipWrap.Loop, static time => new Moment { Time = time })]
        }
    ];

    private static Structure Made(string name, Action<Pencil, Moment> body) => new(name, body) { Size = 2, Rubble = Shell };

    /// <summary>
    /// The left half of a press; the game mirrors it for the right half. It lies in the floor like one cover of an open book, and
    /// slams shut. Open says how far.
    /// </summary>
    private static void Jaw(Pencil pencil, Moment moment)
    {
        var shake = moment.Open >= 1 ? Sin(moment.Time * Tau) * 1.2f : 0;
        float angle = moment.Open * 88 * PI / 180, far = -Reach * Cos(angle) + shake, high = Reach * Sin(angle);
        if (moment.Open == 0)
        {
            pencil.Hard(Iron, -Reach - 7, -Depth - 5, 0, -Depth - 5, 0, Depth + 5, -Reach - 7, Depth + 5);
            Cover(pencil, -Reach, 0);
            Hinge(pencil);
            return;
        }
        pencil.Part(Shapes.Hard(-Reach - 7, -Depth - 5, 0, -Depth - 5, 0, Depth + 5, -Reach - 7, Depth + 5), Iron, () =>
        {
            using var pit = Colour.Fill(hollow.Dark);
            pencil.Canvas.DrawRect(-Reach, -Depth, Reach, Depth * 2, pit);
            foreach (var rod in (ReadOnlySpan<float>)[-20, 20])
                pencil.Mark(Steel.Base, 6, -Reach + 14, rod, -10, rod);
        });
        pencil.Limb(new SKPoint(-Reach * .55f, 4), new SKPoint(far * .6f, -high * .6f + 8), 9, Steel);
        Cover(pencil, far, high);
        // Its edges, as thick as a safe door.
        float aside = Sin(angle) * 25, down = Cos(angle) * 10;
        pencil.Hard(Steel, far, -Depth - high, far, Depth - high, far - aside, Depth - high + down, far - aside, -Depth - high + down);
        pencil.Part(Shapes.Hard(0, Depth, far, Depth - high, far - aside, Depth - high + down, -aside, Depth + down), warning, () =>
            Stripes(pencil, far, high));
        Hinge(pencil);
    }

    /// <summary>The side that meets the other half, with blunt teeth.</summary>
    private static void Cover(Pencil pencil, float far, float high)
    {
        pencil.Part(Shapes.Hard(0, -Depth, far, -Depth - high, far, Depth - high, 0, Depth), Shell, () =>
        {
            SKPoint At(float out1, float deep) => new(far * out1, deep * Depth - high * out1);
            using SKPath field = Quad(At(.12f, -.8f), At(.92f, -.8f), At(.92f, .8f), At(.12f, .8f));
            using SKPaint red = Colour.Fill(0xd8483c), ink = Colour.Line(Colour.Ink, 2);
            pencil.Canvas.DrawPath(field, red);
            pencil.Canvas.DrawPath(field, ink);
            using SKPaint tooth = Colour.Fill(Steel.Light), shade = Colour.Fill(Steel.Dark);
            for (var row = 0; row < 3; row++)
                for (var column = 0; column < 4; column++)
                {
                    var at = At(.22f + column * .2f, -.52f + row * .52f);
                    var wide = Max(2, Abs(far) / Reach * 8);
                    pencil.Canvas.DrawOval(at.X + 1, at.Y + 2, wide, 5, ink);
                    pencil.Canvas.DrawOval(at.X, at.Y + 1.5f, wide, 5, shade);
                    pencil.Canvas.DrawOval(at.X, at.Y - 1, wide * .8f, 3.6f, tooth);
                }
        });
    }

    private static SKPath Quad(SKPoint a, SKPoint b, SKPoint c, SKPoint d) => Shapes.Hard(a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y);

    private static void Stripes(Pencil pencil, float far, float high)
    {
        for (var stripe = 0; stripe < 6; stripe++)
        {
            float along = (stripe + .3f) / 6, x = far * along, y = Depth - high * along;
            pencil.Mark(Colour.Ink, 8, x - 30, y + 12, x + 8, y - 12);
        }
    }

    private static void Hinge(Pencil pencil)
    {
        pencil.Limb(new SKPoint(-2, -Depth), new SKPoint(-2, Depth), 10, Steel);
        for (var ring = -2; ring < 3; ring++) pencil.Mark(Iron.Base, 3, -7, ring * 18, 3, ring * 18);
    }

    /// <summary>
    /// The source of the fire, and as large as the place where it burns: nobody can say that they weren't warned. It narrows toward its ends, like the
    /// circle in which the trap kills.
    /// </summary>
    private static void Grate(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(8, Octagon(116, 97)), warning, () =>
        {
            for (var stripe = -11; stripe < 12; stripe++) pencil.Mark(Colour.Ink, 7, stripe * 16 - 45, 102, stripe * 16 + 45, -102);
        });
        pencil.Part(Shapes.Rounded(4, Octagon(106, 87)), Iron, () =>
        {
            foreach (var (row, half) in (ReadOnlySpan<(int, int)>)[(-54, 7), (6, 9), (66, 7)])
            {
                for (var bar = -half; bar <= half; bar++) pencil.Mark(hollow.Dark, 4, bar * 10, row - 18, bar * 10, row + 18);
                pencil.Mark(0xff7a24, 2, -half * 10, row, half * 10, row);
            }
        });
    }

    private static float[] Octagon(float wide, float high)
    {
        float side = high * .45f, end = wide * .62f;
        return [-wide, -side, -end, -high, end, -high, wide, -side, wide, side, end, high, -end, high, -wide, side];
    }

    /// <summary>It can be read from far away: dark, one to three lamps, all red, or a check mark when the trap is off for good.</summary>
    private static void Lamp(Pencil pencil, Moment moment)
    {
        const float middle = -62;
        var state = (int)moment.Aim;
        bool alert = state == 4, off = state == 5;
        if (alert) pencil.Halo(0, middle, 74, Lens, .9f);
        pencil.At(2, 2, 0, () => pencil.Shadow(0, 20, 8));
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, middle), 8, Steel);
        pencil.Drum(0, 2, 13, 5, Iron);
        pencil.Part(Shapes.Rounded(9, -45, middle - 19, 45, middle - 19, 45, middle + 19, -45, middle + 19), alert ? Crimson : off ? Steel : warning);
        pencil.Box(0, middle, 80, 28, 7, hollow);
        if (off)
        {
            pencil.Mark(Tones.Green, 7, -14, middle, -4, middle + 9, -4, middle + 9, 16, middle - 10);
            return;
        }
        for (var lamp = 0; lamp < 3; lamp++)
        {
            var lit = alert || lamp < state;
            float x = (lamp - 1) * 25;
            if (lit) pencil.Glow(x, middle, 24, alert ? Lens : Amber, .8f);
            pencil.Ball(x, middle, 10, 10, lit ? pencil.Lit(alert ? Lens : Amber) : Iron);
        }
    }

    /// <summary>Four of them, with their bases in the floor and their contents moving up and down.</summary>
    private static void Battery(Pencil pencil, Moment moment)
    {
        pencil.Halo(0, -34, 46, 0x7cf0e0, .35f + .1f * moment.Sway);
        pencil.At(3, 3, 0, () => pencil.Shadow(0, 30, 12));
        pencil.Drum(0, 2, 26, 8, Teal);
        var level = 22 + 5 * moment.Sway;
        pencil.Part(Shapes.Rounded(6, -17, -6, -17, -56, 17, -56, 17, -6), hollow, () =>
        {
            var light = pencil.Lit(0x7cf0e0);
            using SKPaint fluid = Colour.Fill(light.Base), top = Colour.Fill(Colour.White), dark = Colour.Fill(light.Dark, .6f);
            pencil.Canvas.DrawRect(-18, -6 - level - 12, 36, level + 16, fluid);
            pencil.Canvas.DrawRect(9, -6 - level - 12, 10, level + 16, dark);
            pencil.Canvas.DrawRect(-18, -8 - level - 12, 36, 3, top);
            pencil.Mark(Colour.White, 3, -11, -50, -11, -16);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Hard(Shell, side * 15, -2, side * 24, -6, side * 22, -54, side * 15, -60);
        pencil.Drum(0, -54, 21, 7, Shell);
        pencil.Box(0, -70, 14, 8, 3, Gold);
        pencil.Mark(Crimson.Base, 3, -4, -57, 4, -57, 0, -61, 0, -53);
    }
}
