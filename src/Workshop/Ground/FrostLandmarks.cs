using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>The one large landmark in each land of the ice planet.</summary>
internal static class FrostLandmarks
{
    private static readonly Tone timber = new(0x9a6c48, 0xd09c68, 0x634434);
    private static readonly Tone hide = new(0xdcb088, 0xf8dcb4, 0xa37458);
    private static readonly Tone lime = new(0xe6c08a, 0xfff0cc, 0xb0805a);
    private static readonly Tone spring = new(0x6cd0d0, 0xd8fff6, 0x3c98a4);
    private static readonly Tone ivory = new(0xe9dcc0, 0xfffaf0, 0xb39c80);
    private static readonly Tone skullBone = new(0xefe4cc, 0xfffaf0, 0xd2bd9c);
    private static readonly Tone tusk = new(0xfaf3e2, 0xffffff, 0xd4ba94);
    private static readonly Tone whiteTone = new(0xf2f7fc, 0xffffff, 0xc4d4e6);
    private static readonly Tone basalt = new(0x7c70a0, 0xc4b6e4, 0x4a4068);
    private static readonly Tone floe = new(0x9fdcec, 0xf2ffff, 0x5aa6c8);

    /// <summary>Where there is a harvest, someone grinds it.</summary>
    public static Decoration Mill { get; } = new(static (pencil, _) =>
    {
        pencil.At(20, 2, 0, () => pencil.Shadow(0, 122, 24, .28f));
        pencil.Part(Shapes.Rounded(8, -78, 10, -46, -150, 46, -150, 78, 10, 0, 18), timber, () =>
        {
            for (var up = 10; up < 150; up += 19)
                pencil.Mark(timber.Dark, 3, -80, -up, 80, -up - 3);
        });
        pencil.Box(0, -20, 34, 56, 14, new Tone(0x4a2f2c, 0x6a443a, 0x30201f));
        foreach (var x in (ReadOnlySpan<int>)[-24, 26])
        {
            pencil.Box(x, -92, 18, 20, 4, new Tone(0xffc860, 0xfff0b4, 0xe09a3c));
            pencil.Glow(x, -92, 34, Amber, .35f);
        }
        pencil.Part(Shapes.Soft(-70, -138, -46, -186, 0, -216, 46, -186, 70, -138, 0, -126), whiteTone);
        pencil.At(0, -160, 16, () =>
        {
            for (var i = 0; i < 4; i++)
                pencil.At(0, 0, i * 90, () =>
                {
                    pencil.Part(Shapes.Rounded(5, 4, -28, 34, -34, 40, -124, 4, -130), hide, () =>
                    {
                        for (var far = 44; far < 128; far += 22)
                            pencil.Mark(hide.Dark, 3, 2, -far, 42, -far);
                    });
                    pencil.Limb(new SKPoint(0, 0), new SKPoint(0, -134), 8, timber);
                });
            pencil.Ball(0, 0, 14, 14, Bone);
        });
        for (var i = 0; i < 4; i++)
            pencil.Part(Shapes.Soft(-128 + i * 17, 16, -134 + i * 17, -12, -118 + i * 17, -24, -102 + i * 17, -12, -106 + i * 17, 16),
                i % 2 == 0 ? hide : ivory);
    }, 290) { Reach = 150 };

    /// <summary>Hot water comes down the steps and adds a new one every century.</summary>
    public static Decoration Terraces { get; } = new(static (pencil, _) =>
    {
        pencil.At(12, 2, 0, () => pencil.Shadow(0, 176, 30, .26f));
        pencil.Part(Shapes.Soft(-184, 16, -176, -22, -118, -66, -84, -126, -34, -178, 30, -186, 78, -132, 124, -70, 182, -26, 188, 16, 0, 34), lime, () =>
        {
            for (var i = -9; i < 10; i++)
                pencil.Mark(i % 2 == 0 ? 0xfff4dau : 0xcf9f72u, i % 2 == 0 ? 9 : 5,
                    i * 4, -176 + i * i, i * 13, -70 + i % 3 * 12, i * 13, -70 + i % 3 * 12, i * 20, 26);
        });
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)
            [(0, -166, 38, 26), (-44, -132, 27, 22), (42, -122, 48, 30), (-30, -96, 56, 30), (-100, -70, 34, 24), (98, -76, 30, 22), (38, -66, 36, 22),
             (-68, -36, 70, 30), (78, -34, 76, 32), (-152, -12, 36, 20), (4, -6, 46, 20), (154, -6, 30, 18), (-82, 10, 34, 14), (74, 14, 28, 12)])
        {
            var rough = new Rough((int)(x * 3 + y) + 900);
            pencil.Part(Shapes.Soft(x - wide * 1.02f, y - 4, x - wide * 1.1f, y + high * .5f, x - wide * .8f, y + high, x - wide * .3f, y + high * 1.2f,
                x + wide * .2f, y + high * 1.1f, x + wide * .7f, y + high * 1.16f, x + wide * 1.12f, y + high * .5f, x + wide * 1.02f, y - 4), lime, () =>
            {
                for (var i = -5; i < 6; i++)
                    pencil.Mark(i % 2 == 0 ? 0xfff8e4u : 0xc99a6cu, i % 2 == 0 ? 5 : 3,
                        x + i * wide * .2f, y + 4, x + i * wide * .215f, y + high * rough.Between(.4f, 1.1f));
            });
            pencil.Part(rough.Blob(x, y, wide * 1.04f, wide * .34f, 9, .13f), new Tone(0xfff6e0, 0xfffdf4, 0xf0d6ac));
            using var pool = rough.Blob(x, y + 1, wide * .86f, wide * .25f, 9, .12f);
            if (pencil.Inking)
                continue;
            using SKPaint water = Colour.Fill(spring.Base), deep = Colour.Fill(spring.Dark, .55f), gleam = Colour.Line(spring.Light, 2.6f);
            pencil.Canvas.DrawPath(pool, water);
            pencil.Canvas.DrawOval(x + wide * .1f, y + 3, wide * .5f, wide * .12f, deep);
            pencil.Canvas.DrawLine(x - wide * .5f, y - 1, x - wide * .1f, y - 4, gleam);
        }
        if (pencil.Inking)
            return;
        for (var i = 0; i < 8; i++)
        {
            using var steam = Colour.Fill(Colour.White, .42f - i * .035f);
            pencil.Canvas.DrawOval(4 + 22 * Sin(i * .9f), -146 - i * 17, 20 + i * 5, 13 + i * 3, steam);
        }
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-96, -60), (104, -54), (56, -24)])
            for (var i = 0; i < 4; i++)
            {
                using var steam = Colour.Fill(Colour.White, .34f - i * .06f);
                pencil.Canvas.DrawOval(x + 8 * Sin(i * 1.3f), y - i * 12, 11 + i * 3, 8 + i * 2, steam);
            }
    }, 250) { Reach = 180 };

    /// <summary>It takes a king to blow it, and a clan to carry it.</summary>
    public static Decoration Horn { get; } = new(static (pencil, _) =>
    {
        pencil.At(18, 2, 0, () => pencil.Shadow(0, 168, 24, .3f));
        foreach (var x in (ReadOnlySpan<int>)[-92, 62])
        {
            pencil.Limb(new SKPoint(x - 34, 6), new SKPoint(x + 14, -118), 13, timber);
            pencil.Limb(new SKPoint(x + 34, 6), new SKPoint(x - 14, -118), 13, timber);
            pencil.Limb(new SKPoint(x - 24, -34), new SKPoint(x + 24, -34), 9, timber);
        }
        Curve(pencil, new SKPoint(-190, -74), new SKPoint(96, -70), new SKPoint(152, -250), 17, 112, ivory, () =>
        {
            foreach (var (x, y, toX, toY, width) in (ReadOnlySpan<(float, float, float, float, float)>)
                [(-112, -118, -108, -36, 11), (-14, -140, 10, -40, 14), (60, -190, 130, -92, 17)])
            {
                pencil.Mark(Gold.Dark, width + 5, x, y, toX, toY);
                pencil.Mark(Gold.Base, width, x, y, toX, toY);
                pencil.Mark(Gold.Light, width * .25f, x - 2, y, toX - 2, toY);
            }
        });
        pencil.At(154, -252, 10, () =>
        {
            pencil.Ball(0, 0, 60, 25, Gold);
            pencil.Ball(0, 1, 47, 17, new Tone(0x4a2c30, 0x6c4238, 0x2a1820));
        });
        pencil.Ball(-192, -74, 9, 15, Gold);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-66, -62), (24, -60)])
            pencil.Part(Shapes.Rounded(3, x - 15, y, x + 15, y - 4, x + 18, y + 56, x, y + 42, x - 15, y + 60), Crimson, () =>
                pencil.Mark(Gold.Light, 4, x - 8, y + 16, x + 10, y + 14));
    }, 282) { Reach = 200 };

    /// <summary>It only wanted to lie down for a moment.</summary>
    public static Decoration Tusks { get; } = new(static (pencil, _) =>
    {
        pencil.At(12, 2, 0, () => pencil.Shadow(0, 170, 26, .28f));
        for (var i = 0; i < 5; i++)
            pencil.Cable(new SKPoint(62 + i * 27, 6), new SKPoint(112 + i * 27, -104 + i * 15), new SKPoint(50 + i * 27, -138 + i * 20),
                11 - i, i % 2 == 0 ? ivory : ivory.Far);
        pencil.Part(Shapes.Soft(-52, 6, -62, -44, -92, -74, -88, -112, -104, -150, -74, -206, -16, -224,
            44, -206, 76, -150, 60, -112, 64, -74, 34, -44, 24, 6), skullBone, () =>
        {
            using SKPaint hole = Colour.Fill(0x6a5a58), deep = Colour.Fill(0x40353a);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                using SKPath eye = Shapes.Soft(-14 + side * 20, -116, -14 + side * 62, -142, -14 + side * 72, -98, -14 + side * 40, -78),
                    pupil = Shapes.Soft(-14 + side * 30, -112, -14 + side * 58, -130, -14 + side * 65, -98, -14 + side * 42, -86);
                pencil.Canvas.DrawPath(eye, hole);
                pencil.Canvas.DrawPath(pupil, deep);
                pencil.Mark(ivory.Dark, 5, -14 + side * 22, -130, -14 + side * 66, -152);
            }
            using SKPath trunk = Shapes.Soft(-30, -84, -14, -104, 2, -84, 0, -58, -14, -48, -28, -58);
            pencil.Canvas.DrawPath(trunk, hole);
            pencil.Mark(ivory.Dark, 4, -20, -222, -8, -198, -8, -198, -22, -182, 46, -190, 30, -170, -14, -36, -14, 4);
        });
        Curve(pencil, new SKPoint(-40, -44), new SKPoint(-128, 66), new SKPoint(-172, -142), 31, 5, tusk);
        Curve(pencil, new SKPoint(14, -44), new SKPoint(106, 66), new SKPoint(150, -142), 31, 5, tusk);
        pencil.Part(Shapes.Soft(-92, -176, -62, -214, -16, -236, 36, -220, 62, -184, 34, -192, 8, -204, -22, -196, -50, -200), whiteTone);
        pencil.Part(Shapes.Soft(-134, 20, -112, 2, -84, 10, -52, -8, -16, 10, 26, -6, 62, 12, 96, 0, 138, 20, 60, 24, 0, 32, -66, 24), whiteTone);
    }, 240) { Reach = 190 };

    /// <summary>It followed a smaller fish, many winters ago.</summary>
    public static Decoration Whale { get; } = new(static (pencil, _) =>
    {
        pencil.Part(Shapes.Rounded(7, -168, 6, -178, -84, -132, -176, -74, -196, -40, -262, 24, -286,
            66, -216, 118, -196, 164, -112, 174, 4, 60, 24, -70, 22), floe, () =>
        {
            using SKPath body = Shapes.Soft(-132, -74, -118, -128, -54, -158, 20, -142, 74, -104, 118, -126,
                138, -152, 140, -96, 120, -78, 74, -74, 20, -44, -70, -38);
            using SKPath belly = Shapes.Soft(-128, -70, -70, -66, 10, -70, 50, -78, 14, -48, -70, -42);
            using SKPaint dark = Colour.Fill(0x2f6c94), pale = Colour.Fill(0x6fb4cf), white = Colour.Fill(0xf6ffff), ink = Colour.Fill(0x16344e),
                face = Colour.Fill(Colour.White, .3f);
            pencil.Canvas.DrawPath(body, dark);
            pencil.Canvas.DrawPath(belly, pale);
            pencil.Canvas.DrawCircle(-88, -98, 12, white);
            pencil.Canvas.DrawCircle(-91, -98, 5, ink);
            pencil.Mark(0x16344e, 4, -130, -72, -104, -76, -104, -76, -82, -70);
            // Something that once tried to get away.
            using SKPath small = Shapes.Soft(-164, -86, -156, -94, -146, -86, -140, -92, -140, -78, -146, -84, -156, -78);
            using var gold = Colour.Fill(0xffc860);
            pencil.Canvas.DrawPath(small, gold);
            using SKPath one = Shapes.Hard(-132, -176, -74, -196, -104, 30, -168, 6), two = Shapes.Hard(24, -286, 66, -216, 22, -60, -6, -120),
                three = Shapes.Hard(118, -196, 164, -112, 120, 30, 78, 30);
            pencil.Canvas.DrawPath(one, face);
            pencil.Canvas.DrawPath(two, face);
            pencil.Canvas.DrawPath(three, face);
            pencil.Mark(Colour.White, 4, -150, -118, -122, -166, 40, -252, 58, -214, 128, -180, 150, -128);
        });
        pencil.Part(Shapes.Soft(-82, -190, -42, -262, 24, -292, 70, -214, 46, -222, 22, -244, -8, -222, -34, -204), whiteTone);
    }, 292) { Reach = 180 };

    /// <summary>It says what everyone says who guards a yard.</summary>
    public static Decoration Hand { get; } = new(static (pencil, _) =>
    {
        pencil.At(18, 2, 0, () => pencil.Shadow(0, 118, 24, .32f));
        pencil.Part(Shapes.Rounded(12, -54, 14, -50, -70, 50, -70, 56, 14), basalt);
        foreach (var (x, toX, high, wide) in (ReadOnlySpan<(float, float, float, float)>)
            [(-50, -64, 262, 30), (-17, -20, 292, 32), (17, 24, 284, 31), (50, 66, 246, 28)])
        {
            pencil.Limb(new SKPoint(x, -140), new SKPoint(toX, -high + 16), wide, basalt);
            pencil.Mark(basalt.Dark, 3.4f, (x + toX) / 2 - wide * .42f, -high * .74f, (x + toX) / 2 + wide * .42f, -high * .74f);
        }
        pencil.Cable(new SKPoint(52, -92), new SKPoint(104, -116), new SKPoint(118, -172), 33, basalt);
        pencil.Part(Shapes.Soft(-68, -84, -74, -140, -66, -186, 0, -192, 66, -184, 72, -140, 62, -84, 0, -58), basalt);
        using (var sign = Shapes.Oval(0, -126, 36, 36))
            if (!pencil.Inking)
            {
                using SKPaint under = Colour.Line(0x2a1c4a, 13), light = Colour.Line(0xc08cff, 7), core = Colour.Line(0xf6e6ff, 2.4f);
                foreach (var paint in (ReadOnlySpan<SKPaint>)[under, light, core])
                {
                    pencil.Canvas.DrawPath(sign, paint);
                    pencil.Canvas.DrawLine(-24, -150, 24, -102, paint);
                }
            }
        pencil.Glow(0, -126, 84, 0x9a5cff, .4f);
        foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)[(-64, -272, 17), (-20, -303, 18), (24, -295, 17), (66, -256, 16), (118, -184, 18)])
            pencil.Part(Shapes.Soft(x - wide, y + 12, x - wide * .7f, y, x + wide * .6f, y - 1, x + wide, y + 13, x, y + 7), whiteTone);
        pencil.Part(Shapes.Soft(-94, 20, -70, -2, -38, 10, -8, -8, 24, 10, 58, -6, 98, 20, 40, 22, 0, 30, -44, 22), whiteTone);
    }, 365) { Reach = 135 };

    /// <summary>Many have gone through. It closes on one.</summary>
    public static Decoration Ring { get; } = new(static (pencil, _) =>
    {
        const int stones = 13;
        pencil.At(18, 2, 0, () => pencil.Shadow(0, 142, 26, .34f));
        pencil.Halo(0, -142, 210, 0xc050ff, .5f);
        if (!pencil.Inking)
        {
            using SKPaint night = Colour.Fill(0x2a1048), swirl = Colour.Line(0xd470ff, 9, .85f), bright = Colour.Line(0xffd8ff, 3.4f);
            pencil.Canvas.DrawOval(0, -142, 104, 118, night);
            for (var arm = 0; arm < 4; arm++)
            {
                var way = new float[18];
                for (var i = 0; i < 9; i++)
                {
                    float turn = arm * Tau / 4 + i * .34f, far = 98 - i * 11;
                    (way[i * 2], way[i * 2 + 1]) = (Cos(turn) * far, -142 + Sin(turn) * far * 1.12f);
                }
                using var line = Shapes.Open(true, way);
                pencil.Canvas.DrawPath(line, swirl);
                pencil.Canvas.DrawPath(line, bright);
            }
            pencil.Glow(0, -142, 60, 0xffe0ff, .8f);
        }
        for (var i = 0; i < stones; i++)
        {
            // Two have come loose and hover.
            float turn = (i + .5f) * Tau / stones - PI / 2, far = i is 1 or 2 ? 1.28f : 1;
            pencil.At(Cos(turn) * 122 * far, -142 + Sin(turn) * 136 * far, turn * 180 / PI + 90 + (i is 1 or 2 ? 17 : 0), () =>
            {
                pencil.Part(Shapes.Rounded(4, -33, 18, -28, -19, 0, -26 - i % 3 * 7, 29, -18, 34, 19), basalt);
                pencil.Mark(0xe890ff, 4.4f, -9, 4, 0, -9, 0, -9, 10, 4);
            });
        }
        foreach (var (x, radius) in (ReadOnlySpan<(float, float)>)[(-112, 27), (-62, 20), (72, 23), (122, 28), (8, 15)])
            pencil.Boulder(x, 14, radius, basalt, (int)x + 200);
    }, 318) { Reach = 165 };

    /// <summary>A curved thing that gets thicker or thinner, with the light along its length.</summary>
    private static void Curve(Pencil pencil, SKPoint from, SKPoint bow, SKPoint to, float start, float end, Tone tone, Action? marks = null)
    {
        pencil.Part(Strip(0, 1), new Tone(tone.Base, tone.Base, tone.Base), () =>
        {
            using SKPath low = Strip(.34f, .5f), high = Strip(-.27f, .13f);
            using SKPaint dark = Colour.Fill(tone.Dark), light = Colour.Fill(tone.Light);
            pencil.Canvas.DrawPath(low, dark);
            pencil.Canvas.DrawPath(high, light);
            marks?.Invoke();
        });

        SKPath Strip(float aside, float part)
        {
            const int joints = 10;
            Span<float> corners = stackalloc float[joints * 4];
            var side = bow.X > from.X ? 1 : -1;
            for (var i = 0; i < joints; i++)
            {
                float t = i / (joints - 1f), s = 1 - t, wide = start + (end - start) * t,
                    alongX = s * (bow.X - from.X) + t * (to.X - bow.X), alongY = s * (bow.Y - from.Y) + t * (to.Y - bow.Y),
                    length = Sqrt(alongX * alongX + alongY * alongY),
                    outX = -alongY / length * side * wide, outY = alongX / length * side * wide,
                    x = s * s * from.X + 2 * s * t * bow.X + t * t * to.X + outX * aside, y = s * s * from.Y + 2 * s * t * bow.Y + t * t * to.Y + outY * aside;
                var back = joints * 2 - 1 - i;
                (corners[i * 2], corners[i * 2 + 1]) = (x - outX * part / 2, y - outY * part / 2);
                (corners[back * 2], corners[back * 2 + 1]) = (x + outX * part / 2, y + outY * part / 2);
            }
            return Shapes.Soft(corners);
        }
    }
}
