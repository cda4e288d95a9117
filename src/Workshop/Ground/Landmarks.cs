using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>The one large landmark in each land. Landmarks are on the high ground and painted with it.</summary>
internal static class Landmarks
{
    private static readonly Tone sandstone = new(0xe09a5c, 0xffd79a, 0xa05a3a);
    private static readonly Tone daylight = new(0xffeec4, 0xfffbe8, 0xf3cf96); // the sunlit side is visible through it
    private static readonly Tone redstone = new(0xc67460, 0xf7b79c, 0x84434a);
    private static readonly Tone bark = new(0x7a634c, 0xac9272, 0x4f4036);
    private static readonly Tone crown = new(0x6c9a3e, 0xa9cb62, 0x47693a);
    private static readonly Tone cinder = new(0x6a6472, 0x9d97a6, 0x46424f);
    private static readonly Tone glass = new(0x5cc3d8, 0xdcfcff, 0x2f7fa4);
    private static readonly Tone roseTone = new(0xc98ad8, 0xfbe0ff, 0x83509c);
    private static readonly Tone skin = new(0xb8648a, 0xf4b4c6, 0x743e64);
    private static readonly Tone slab = new(0x6f5c8a, 0xf4ab86, 0x443962);

    public static Decoration Arch { get; } = new(static (pencil, _) =>
    {
        pencil.At(22, 2, 0, () => pencil.Shadow(0, 142, 24, .3f));
        pencil.Part(Shapes.Rounded(22, -56, 4, -58, -150, 0, -186, 58, -150, 62, 4), daylight);
        pencil.Part(Shapes.Rounded(22, -128, 6, -116, -96, -124, -178, -92, -226, -26, -252, 54, -244, 106, -206, 120, -140, 112, -70, 134, 6, 62, 6,
            52, -78, 54, -132, 34, -168, 0, -180, -36, -166, -54, -128, -48, -70, -46, 6), sandstone, () =>
        {
            for (var i = 0; i < 10; i++)
                Layer(pencil, i % 2 == 0 ? sandstone.Dark : sandstone.Light, -18 - i * 24, i % 2 == 0 ? 7 : 5);
            pencil.Mark(sandstone.Dark, 3, -92, -100, -84, -50, -84, -50, -90, -4, 86, -172, 92, -94, 92, -94, 90, -26);
        });
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(-140, 10, 18), (-36, 12, 13), (70, 14, 20), (146, 12, 15), (100, 20, 11)])
            pencil.Boulder(x, y, radius, sandstone, (int)x + 200);
    }, 255) { Reach = 170 };

    public static Decoration Needles { get; } = new(static (pencil, _) =>
    {
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)
            [(-18, -14, 24, 176), (64, -8, 19, 128), (-86, -2, 20, 118), (22, 8, 17, 92), (112, 8, 14, 70), (-46, 14, 13, 58)])
            pencil.At(x, y, 0, () =>
            {
                pencil.At(16, 1, 0, () => pencil.Shadow(0, wide * 1.8f, wide * .5f, .3f));
                pencil.Part(Shapes.Rounded(9, -wide * 1.25f, 3, -wide * .8f, -high * .42f, -wide * .5f, -high * .8f, wide * .45f, -high * .8f,
                    wide * .75f, -high * .4f, wide * 1.3f, 3), redstone, () =>
                {
                    for (var up = 14f; up < high * .8f; up += 17)
                        Layer(pencil, up % 2 < 1 ? redstone.Dark : redstone.Light, -up, 4);
                });
                pencil.Part(Shapes.Rounded(9, -wide * .95f, -high * .76f, -wide * 1.05f, -high * .9f, -wide * .3f, -high, wide * .7f, -high * .97f,
                    wide * 1.1f, -high * .82f), redstone);
            });
    }, 180) { Reach = 150 };

    public static Decoration GreatTree { get; } = new(static (pencil, _) =>
    {
        pencil.At(18, 2, 0, () => pencil.Shadow(0, 120, 28, .32f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 14, -14), new SKPoint(side * 40, -4), new SKPoint(side * 74, 12), 13, bark);
            pencil.Cable(new SKPoint(side * 8, -70), new SKPoint(side * 36, -84), new SKPoint(side * 62, -118), 15, bark);
        }
        pencil.Part(Shapes.Soft(-44, 10, -22, -8, -20, -50, -26, -112, 26, -112, 20, -50, 24, -8, 46, 10, 0, 16), bark, () =>
            pencil.Mark(bark.Dark, 3, -6, -86, -10, -30, 8, -80, 6, -22, -10, -30, -18, -4));
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)
            [(0, -176, 54), (-74, -136, 48), (78, -138, 46), (-34, -122, 44), (40, -118, 42), (4, -146, 50)])
        {
            pencil.Part(new Rough((int)x + 300).Blob(x, y, radius, radius * .68f, 11, .12f), crown, () =>
            {
                for (var i = 0; i < 9; i++)
                {
                    float turn = i * 2.4f, far = radius * .85f * Sqrt(i / 9f);
                    using var leaves = Colour.Fill(i % 3 == 0 ? crown.Dark : crown.Light, .5f);
                    pencil.Canvas.DrawOval(x + Cos(turn) * far, y + Sin(turn) * far * .62f, radius * .16f, radius * .08f, leaves);
                }
            });
        }
        foreach (var x in (ReadOnlySpan<int>)[-92, -58, 30, 66, 100])
            pencil.Mark(crown.Dark, 2.4f, x, -112, x - 2, -84 + x % 4 * 6);
    }, 215) { Reach = 215 };

    public static Decoration Bones { get; } = new(static (pencil, _) =>
    {
        pencil.At(10, 2, 0, () => pencil.Shadow(0, 160, 22, .24f));
        for (var i = 0; i < 6; i++)
        {
            float x = 112 - i * 34, high = 92 + 34 * Sin((i + .6f) * .55f);
            pencil.Cable(new SKPoint(x + 14, -12), new SKPoint(x + 34, -high), new SKPoint(x - 14, -high * 1.04f), 9, Tones.Bone.Far);
        }
        pencil.Cable(new SKPoint(-78, -86), new SKPoint(30, -150), new SKPoint(158, -16), 13, Tones.Bone);
        for (var i = 0; i < 6; i++)
        {
            float x = 104 - i * 34, high = 92 + 34 * Sin((i + .6f) * .55f);
            pencil.Cable(new SKPoint(x - 18, 8), new SKPoint(x - 44, -high * .7f), new SKPoint(x - 2, -high), 11, Tones.Bone);
        }
        pencil.Part(Shapes.Soft(-72, -96, -112, -112, -150, -74, -186, -36, -176, -8, -132, -14, -96, -30, -66, -54),
            new Tone(Tones.Bone.Base, Tones.Bone.Light, 0xdacbb0), () =>
        {
            using var hole = Colour.Fill(0x5d5560);
            pencil.Canvas.DrawOval(-122, -66, 12, 10, hole);
            pencil.Canvas.DrawOval(-164, -38, 5, 4, hole);
            for (var x = -170; x < -116; x += 11)
                pencil.Mark(0x8d8078, 2.4f, x, -14, x + 2, -26);
        });
        pencil.Cable(new SKPoint(-96, -98), new SKPoint(-84, -138), new SKPoint(-118, -152), 9, Tones.Bone);
    }, 160) { Reach = 195 };

    public static Decoration Volcano { get; } = new(static (pencil, _) =>
    {
        pencil.At(26, 2, 0, () => pencil.Shadow(0, 186, 26, .34f));
        pencil.Halo(0, -158, 130, 0xff7a30, .55f);
        pencil.Part(Shapes.Rounded(14, -186, 2, -112, -62, -56, -146, -28, -158, 32, -156, 58, -140, 106, -66, 190, 2,
            120, 18, 40, 12, -40, 22, -124, 14), cinder, () =>
        {
            for (var i = -4; i < 5; i++)
                pencil.Mark(i < 0 ? cinder.Light : cinder.Dark, 4, i * 11, -136, i * 27, -66 + i * i % 5 * 4, i * 27, -66 + i * i % 5 * 4, i * 38, -8);
            pencil.Vein(0xff7428, 13, 4, -156, 12, -112, 12, -112, -10, -74, -10, -74, 4, -34, 4, -34, -8, 8);
            pencil.Vein(0xff7428, 8, 12, -112, 44, -74, 44, -74, 50, -30);
            pencil.Vein(0xff7428, 6, -26, -152, -44, -106, -44, -106, -40, -84);
        });
        pencil.Part(Shapes.Oval(2, -153, 40, 11), pencil.Hot(0xff8a30));
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(-150, 14, 17), (-60, 24, 14), (76, 22, 19), (150, 14, 14)])
            pencil.Boulder(x, y, radius, cinder, (int)x + 200);
        if (pencil.Inking)
            return;
        for (var i = 0; i < 6; i++)
        {
            using var smoke = Colour.Fill(Colour.Mix(0x8a8088, 0x5c5866, i / 6f), .5f - i * .04f);
            pencil.Canvas.DrawOval(6 + i * i * 3.4f, -172 - i * 15, 22 + i * 7, 15 + i * 4, smoke);
        }
    }, 185) { Reach = 200 };

    public static Decoration GreatCrystal { get; } = new(static (pencil, _) =>
    {
        pencil.At(14, 2, 0, () => pencil.Shadow(0, 110, 24, .3f));
        pencil.Halo(0, -84, 170, 0x5fe6ff, .5f);
        foreach (var (x, y, wide, high, lean, rose) in (ReadOnlySpan<(float, float, float, float, float, bool)>)
            [(-34, -8, 24, 132, -24, false), (40, -8, 25, 142, 21, false), (2, -4, 36, 206, -3, false), (-62, 4, 17, 84, -42, true), (70, 4, 18, 88, 40, false),
             (-24, 10, 19, 92, -13, false), (32, 12, 17, 76, 12, true), (-2, 16, 12, 44, 2, false)])
            pencil.Gem(x, y, wide, high, rose ? roseTone : glass, lean);
        pencil.Glow(0, -110, 70, 0xbff8ff, .35f);
    }, 205) { Reach = 150 };

    public static Decoration Spire { get; } = new(static (pencil, _) =>
    {
        pencil.At(18, 2, 0, () => pencil.Shadow(0, 108, 24, .32f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 30, -62), new SKPoint(side * 96, -96), new SKPoint(side * 104, 8), 17, skin);
            pencil.Cable(new SKPoint(side * 20, -24), new SKPoint(side * 60, -42), new SKPoint(side * 66, 14), 14, skin);
        }
        pencil.Part(Shapes.Soft(-66, 12, -52, -40, -46, -108, -22, -168, 22, -214, 16, -168, 44, -112, 50, -44, 64, 12, 0, 22), skin, () =>
        {
            for (var up = 12; up < 180; up += 24)
                pencil.Mark(skin.Dark, 4, -60, -up + 6, -10, -up - 5, -10, -up - 5, 60, -up + 8);
        });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-16, -46, 15), (22, -84, 12), (-12, -122, 10), (8, -158, 7), (30, -30, 9)])
        {
            pencil.Ball(x, y, size, size * 1.2f, new Tone(0x35203a, 0x35203a, 0x241528));
            pencil.Lamp(x, y + size * .2f, size * .5f, Tones.Green);
            pencil.Glow(x, y, size * 2.4f, Tones.Green, .45f);
        }
    }, 210) { Reach = 150 };

    public static Decoration Monoliths { get; } = new(static (pencil, _) =>
    {
        foreach (var (x, y, wide, high, lean) in (ReadOnlySpan<(float, float, float, float, float)>)
            [(-20, -26, 24, 132, 0), (58, -20, 22, 118, 3), (-104, -8, 25, 146, -5), (122, 0, 26, 138, 7), (-52, 14, 22, 84, -11)])
        {
            pencil.At(x + 20, y + 4, 0, () => pencil.Shadow(0, wide * 1.8f, wide * .42f, .3f));
            pencil.At(x, y, lean, () => pencil.Part(Shapes.Rounded(7, -wide, 4, -wide * .86f, -high * .9f, -wide * .2f, -high,
                wide * .8f, -high * .94f, wide, 4), slab, () =>
            {
                using var evening = Colour.Fill(slab.Light, .85f);
                pencil.Canvas.DrawRect(-wide * 1.1f, -high, wide * .42f, high + 10, evening);
                pencil.Vein(0xffc46a, 4, wide * .2f, -high * .74f, wide * .2f, -high * .44f, wide * .2f, -high * .6f, wide * .55f, -high * .68f);
            }));
        }
        pencil.At(20, -146, 2, () => pencil.Part(Shapes.Rounded(7, -74, 12, -70, -14, 66, -16, 72, 10), slab, () =>
            pencil.Mark(slab.Light, 8, -70, -10, 66, -12)));
        pencil.Boulder(34, 18, 20, slab, 5);
    }, 165) { Reach = 170 };

    private static void Layer(Pencil pencil, uint colour, float y, float width)
    {
        using var way = Shapes.Open(true, -190, y, -80, y - 6, 0, y + 3, 90, y - 4, 190, y + 2);
        using var line = Colour.Line(colour, width, .5f);
        pencil.Canvas.DrawPath(way, line);
    }
}
