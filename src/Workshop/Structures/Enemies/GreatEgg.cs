using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>An egg as high as a house, with the larva that turns in it, and the veins that feed it. Its occupant may want out.</summary>
internal static class GreatEgg
{
    private const uint Slime = 0x9bf05a;
    private const float Burst = .35f; // when a vein bursts, as a share of the clip
    private static readonly Tone horn = new(0xb583ea, 0xf0dcff, 0x7a49b0), sap = new(0x8fd95a, 0xe8ffc0, 0x4f8a3c), hollow = new(0x4a2348, 0x6c3564, 0x2a1230),
        rimTone = new(0xffc4d6, 0xffe9ef, 0xd98aa8);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("fellwright_great_egg", Egg)
        {
            Size = 1.9f, Foot = 72, Height = 185, Reach = 230, Alive = true, Rubble = Flesh, Ruin = Shell,
            Motions = [Loop("idle", 12, 5), .. Death("death", "dead")]
        },
        new("fellwright_vein", Vein)
        {
            Size = 1.3f, Foot = 70, Height = 40, Reach = 210,
            Motions = [Loop("idle", 8, 4), new("burst", 18, 3, ClipWrap.Once, static time => new Moment { Act = time })]
        }
    ];

    /// <summary>
    /// It rocks, cracks, and bursts from the inside. For stages that need this. Open is how
    /// restless it is, Act how far its shell has cracked.
    /// </summary>
    public static IReadOnlyList<Structure> Hatching { get; } =
    [
        All[0] with
        {
            Motions =
            [
                new("rock", 12, 3, ClipWrap.Loop, static time => new Moment { Time = time, Open = 1 }),
                new("crack", 12, 2, ClipWrap.Loop, static time => new Moment { Time = time, Open = 1.5f, Act = .6f }),
                new("hatch", 20, 3, ClipWrap.Once, static time => new Moment
                {
                    Time = time * 4 % 1, Open = 2.2f, Act = Min(1, .6f + time), Fall = Max(0, (time - .45f) / .55f)
                })
                {
                    Events = [.. Enumerable.Range(0, 6).Select(static blast => new ClipEvent(3 + blast * 2, "explosion"))]
                }
            ]
        }
    ];

    private static void Egg(Pencil pencil, Moment moment)
    {
        var breath = moment.Sway * 2;
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 104, 36));
        pencil.Halo(0, -96, 92, Slime, .28f + .08f * moment.Sway);
        Claws(pencil, behind: true);
        pencil.At(0, 0, 3.4f * moment.Open * moment.Sway, () =>
            pencil.Part(Shapes.Soft(-46 - breath, 2, -72 - breath, -44, -56, -140, 0, -208 - breath, 56, -140, 72 + breath, -44, 46 + breath, 2), Flesh, () =>
        {
            pencil.Glow(4, -80, 72, Slime, .5f + .12f * moment.Sway);
            Sleeper(pencil, moment);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                pencil.Mark(Red.Dark, 3.5f, side * 44, 0, side * 50, -34, side * 40, -62, side * 48, -96, side * 34, -128);
                pencil.Mark(Red.Dark, 2.5f, side * 40, -62, side * 24, -76, side * 27, -94);
                pencil.Mark(Red.Dark, 2.5f, side * 48, -96, side * 58, -110);
            }
            pencil.Mark(Red.Dark, 2.5f, -8, -190, -4, -164, -14, -146);
            Cracks(pencil, moment.Act);
        }));
        Claws(pencil, behind: false);
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            float foot = i < 2 ? 98 : 66, swell = i == (int)(moment.Time * 4) ? 5 : 0;
            pencil.Cable(new SKPoint(side * foot, i < 2 ? 2 : 20), new SKPoint(side * (foot - 8), -34),
                new SKPoint(side * (i < 2 ? 52 : 32), i < 2 ? -46 : -20), 12 + swell, i < 2 ? Purple : Plum);
        }
    }

    /// <summary>They run down from the tip, and the light of its yolk shines through.</summary>
    private static void Cracks(Pencil pencil, float far)
    {
        ReadOnlySpan<float[]> ways =
        [
            [7, -212, -8, -180, 9, -160, -12, -131, 3, -106, -16, -82, -8, -64], [-10, -133, -37, -118, -34, -96, -56, -80, -58, -66],
            [7, -160, 33, -143, 29, -120, 50, -100, 45, -78], [-16, -84, -34, -70, -30, -52, -42, -38], [29, -122, 12, -100, 22, -74, 10, -54]
        ];
        for (var i = 0; i < ways.Length && i < far * ways.Length && !pencil.Inking; i++)
        {
            using SKPath gap = Split(ways[i], 7.5f), yolk = Split(ways[i], 3.8f);
            using SKPaint dark = Colour.Fill(hollow.Dark), light = Colour.Fill(0xd8ff9a);
            pencil.Canvas.DrawPath(gap, dark);
            pencil.Canvas.DrawPath(yolk, light);
        }
        if (far > 0) pencil.Glow(0, -130, 74, Slime, .34f * far);
    }

    /// <summary>A crack along the points, widest at the first and closed at the last.</summary>
    private static SKPath Split(ReadOnlySpan<float> way, float wide)
    {
        var count = way.Length / 2;
        var corners = new float[count * 4];
        for (var i = 0; i < count; i++)
        {
            var half = wide * (1 - i / (count - 1f)) * (i % 2 == 0 ? 1 : .7f);
            (corners[i * 2], corners[i * 2 + 1]) = (way[i * 2] - half, way[i * 2 + 1] - half * .3f);
            (corners[^(i * 2 + 2)], corners[^(i * 2 + 1)]) = (way[i * 2] + half, way[i * 2 + 1] + half * .3f);
        }
        return Shapes.Hard(corners);
    }

    /// <summary>Coiled up, head down. Now and then it turns.</summary>
    private static void Sleeper(Pencil pencil, Moment moment)
    {
        using SKPaint body = Colour.Fill(0x5c3452), fold = Colour.Line(0x84557a, 3);
        pencil.Canvas.Save();
        pencil.Canvas.RotateDegrees(moment.Sway * 4, 0, -84);
        for (var i = 0; i < 9; i++)
        {
            var angle = 1.9f + i * .56f;
            var size = 21 - Abs(i - 3) * 1.9f;
            var (x, y) = (Cos(angle) * 25, -84 + Sin(angle) * 36);
            pencil.Canvas.DrawCircle(x, y, size, body);
            pencil.Canvas.DrawLine(x, y, x + Cos(angle) * size * .8f, y + Sin(angle) * size * .8f, fold);
        }
        pencil.Canvas.Restore();
    }

    /// <summary>A crown of horn holds it.</summary>
    private static void Claws(Pencil pencil, bool behind)
    {
        if (!behind) pencil.Part(new Rough(14).Blob(0, 6, 78, 19, 14, .07f), Purple);
        ReadOnlySpan<float> places = behind ? [-64, -32, 32, 64] : [-84, -50, 50, 84];
        foreach (var x in places) Claw(pencil, x, behind ? -6 : 14 - Abs(x) * .1f, behind ? 78 : 66);
    }

    /// <summary>Bent toward the egg, with rings around its foot.</summary>
    private static void Claw(Pencil pencil, float x, float foot, float high)
    {
        float side = Sign(x), wide = high * .17f;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x + side * wide * .8f, foot + 2);
        builder.CubicTo(x + side * wide * 2, foot - high * .3f, x + side * wide * 1.5f, foot - high * .75f, x - side * wide * 1.1f, foot - high);
        builder.CubicTo(x + side * wide * .3f, foot - high * .7f, x - side * wide * .1f, foot - high * .35f, x - side * wide * .8f, foot + 2);
        builder.QuadTo(x, foot + 6, x + side * wide * .8f, foot + 2);
        builder.Close();
        pencil.Part(builder.Detach(), horn, () =>
        {
            for (var ring = 0; ring < 3; ring++)
            {
                var y = foot - high * (.1f + ring * .13f);
                pencil.Mark(horn.Dark, 2.5f, x - side * wide, y + 2, x + side * wide * .3f, y + 4, x + side * wide * 2, y - 2);
            }
        });
    }

    /// <summary>The lower half is still there, torn open, and its contents run out. Its tip and some splinters are beside it.</summary>
    private static void Shell(Pencil pencil, float size)
    {
        pencil.At(4, 10, 0, () => pencil.Shadow(0, 112 * size, 38 * size));
        pencil.Part(new Rough(21).Blob(6, 16, 106 * size, 27 * size, 17, .13f), sap, () =>
        {
            pencil.Mark(sap.Light, 4, -78 * size, 12, -60 * size, 7);
            pencil.Mark(sap.Light, 4, 56 * size, 30, 74 * size, 26);
        });
        Claws(pencil, behind: true);
        Bowl(pencil);
        Claws(pencil, behind: false);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 70, 20), new SKPoint(side * 66, -6), new SKPoint(side * 50, -14), 11, Plum);
            pencil.Ball(side * 50, -14, 7, 8, hollow);
        }
        Drips(pencil);
        pencil.At(92 * size, 18, 58, () => Tip(pencil));
        pencil.At(-96 * size, 20, -14, () => Splinter(pencil, 1));
        pencil.At(-60 * size, 36, 22, () => Splinter(pencil, .7f));
        pencil.At(40 * size, 38, -30, () => Splinter(pencil, .6f));
    }

    /// <summary>The far wall from the inside, the rest of the yolk, and the near wall with its thick edge.</summary>
    private static void Bowl(Pencil pencil)
    {
        pencil.Hard(hollow, -72, -50, -76, -84, -60, -76, -50, -112, -33, -86, -16, -124, 4, -90,
            20, -104, 33, -82, 52, -116, 60, -80, 77, -92, 72, -50, 44, -24, -44, -24);
        pencil.Mark(hollow.Light, 3, -48, -98, -44, -72, -48, -52);
        pencil.Mark(hollow.Light, 3, -15, -110, -12, -82, -16, -56);
        pencil.Mark(hollow.Light, 3, 50, -102, 44, -76, 48, -52);
        pencil.Part(Shapes.Oval(0, -46, 60, 15), sap, () => pencil.Glow(0, -46, 60, Slime, .5f));
        ReadOnlySpan<float> near =
        [
            -73, -62, -60, -44, -47, -56, -34, -32, -18, -44, -3, -24, 13, -40, 27, -28, 42, -50, 55, -38, 74, -64, 76, -30, 58, 4, -58, 4, -76, -30
        ];
        var edge = new float[near.Length];
        for (var i = 0; i < near.Length; i += 2) (edge[i], edge[i + 1]) = (near[i] * .97f, near[i + 1] - 6);
        pencil.Part(Shapes.Hard(edge), rimTone);
        pencil.Part(Shapes.Hard(near), Flesh, () =>
        {
            pencil.Mark(Red.Dark, 3, -58, -40, -54, -22, -60, -8);
            pencil.Mark(Red.Dark, 3, -54, -22, -40, -12);
            pencil.Mark(Red.Dark, 3, 60, -40, 52, -24, 56, -8);
            pencil.Mark(Red.Dark, 2.5f, -3, -22, 4, -12, -2, -2);
        });
    }

    /// <summary>Yolk that runs over the edge.</summary>
    private static void Drips(Pencil pencil)
    {
        pencil.Soft(sap, -46, -50, -22, -50, -24, -20, -27, 2, -33, 6, -37, -2, -36, -24);
        pencil.Soft(sap, 18, -44, 38, -44, 34, -26, 33, -10, 27, -6, 23, -12, 24, -26);
    }

    /// <summary>The upper end of the egg, on its side: its hollow faces the viewer.</summary>
    private static void Tip(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-30, 0, -30, -22, -17, -54, 0, -72, 17, -54, 30, -22, 30, 0), Flesh,
            () => pencil.Mark(Red.Dark, 2.5f, 4, -62, -3, -44, 6, -30));
        Span<float> rim = stackalloc float[48];
        for (var i = 0; i < 24; i++)
        {
            var (sin, cos) = SinCos(i * Tau / 24);
            var far = i % 2 == 0 ? 1.06f : i % 3 == 0 ? .82f : .93f;
            (rim[i * 2], rim[i * 2 + 1]) = (cos * 32 * far, sin * 15 * far);
        }
        pencil.Hard(rimTone, rim);
        pencil.Inlay(Shapes.Oval(0, 0, 25, 10), hollow);
    }

    private static void Splinter(Pencil pencil, float size)
    {
        pencil.Hard(rimTone, -22 * size, 2 * size, -17 * size, -15 * size, -4 * size, -9 * size, 6 * size, -23 * size,
            23 * size, -5 * size, 14 * size, 7 * size, -6 * size, 9 * size);
        pencil.Inlay(Shapes.Hard(-17 * size, 2 * size, -13 * size, -9 * size, -2 * size, -4 * size, 6 * size, -16 * size,
            18 * size, -3 * size, 10 * size, 4 * size), Flesh);
    }

    /// <summary>It lies on the ground and pumps, until it has had too much.</summary>
    private static void Vein(Pencil pencil, Moment moment)
    {
        var burst = Max(0, (moment.Act - Burst) / (1 - Burst));
        if (burst == 0)
        {
            Hoses(pencil, moment);
            return;
        }
        Puddle(pencil, Min(1, burst * 1.6f));
        pencil.Halo(0, -24, 190 * (1 - burst), Slime, .9f * (1 - burst));
        if (burst == 1) return;
        var rough = new Rough(33);
        for (var i = 0; i < 40; i++)
        {
            float angle = rough.Between(0, Tau), far = rough.Between(20, 165), high = rough.Between(30, 130), drop = rough.Between(5, 14) * (1 - burst * .8f);
            var y = Sin(angle) * far * .4f * burst - high * 4 * burst * (1 - burst) - 8 * (1 - burst);
            pencil.Ball(rough.Between(-60, 60) * (1 - burst) + Cos(angle) * far * burst, y, drop, drop, i % 4 == 0 ? Flesh : sap);
        }
    }

    /// <summary>The remains: two torn ends, and a puddle between them.</summary>
    private static void Puddle(Pencil pencil, float size)
    {
        pencil.Part(new Rough(35).Blob(-34, 2, 58 * size, 17 * size, 13, .16f), sap);
        pencil.Part(new Rough(36).Blob(42, 8, 46 * size, 14 * size, 12, .16f), sap);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 110, 12), new SKPoint(side * 92, 2), new SKPoint(side * 72, 8), 12, Flesh);
            pencil.Ball(side * 72, 8, 8, 9, Purple);
        }
    }

    /// <summary>A thick one that winds along the ground, with thin ones at its bends. Whatever it pumps moves through it as a bulge.</summary>
    private static void Hoses(Pencil pencil, Moment moment)
    {
        ReadOnlySpan<(float X, float Y, float ToX, float ToY)> bends =
            [(-102, 12, -122, -6), (-58, -10, -76, -36), (-8, 8, -30, 34), (44, -10, 62, -36), (98, 8, 124, 22)];
        var pressure = moment.Act / Burst;
        for (var i = 0; i < bends.Length; i++)
        {
            var (x, y, toX, toY) = bends[i];
            pencil.Cable(new SKPoint(x, y), new SKPoint(toX, y), new SKPoint(toX, toY), 6, Plum);
        }
        for (var i = 0; i + 1 < bends.Length; i++)
        {
            var (from, to) = (bends[i], bends[i + 1]);
            var swell = 4 * Max(0, Sin(moment.Time * Tau - i * 1.5f)) + pressure * 9;
            pencil.Cable(new SKPoint(from.X, from.Y), new SKPoint((from.X + to.X) / 2, from.Y * 2.4f), new SKPoint(to.X, to.Y), 13 + swell, Flesh);
        }
        foreach (var (x, y, _, _) in bends)
            pencil.Ball(x, y, 10 + pressure * 9, 8 + pressure * 7, Purple);
    }
}
