using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>The large things that rise from the machines' chasms. Each shows what its stage is about.</summary>
internal static class WorksLandmarks
{
    private static readonly Tone brass = new(0xd9a84a, 0xffe39a, 0x8f6428);
    private static readonly Tone lacquer = new(0xc8473f, 0xff9c86, 0x7f2830);
    private static readonly Tone bronze = new(0x7f9c8c, 0xcfe0bc, 0x4a6a68);
    private static readonly Tone cabinet = new(0x9c8a74, 0xd8c6a4, 0x665646);
    private static readonly Tone paper = new(0xf6eedc, 0xffffff, 0xc9bca8);

    /// <summary>It calls insects, and has been awake for a very long time.</summary>
    public static Decoration Eye { get; } = new(static (pencil, _) =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 62, 8), new SKPoint(side * 22, -112), 15, Steel);
            for (var up = 0; up < 3; up++)
                pencil.Limb(new SKPoint(side * (58 - up * 12), -8 - up * 34), new SKPoint(side * -(46 - up * 12), -42 - up * 34), 6, Iron);
        }
        pencil.Drum(0, -96, 34, 22, Steel);
        pencil.Halo(0, -196, 150, 0xff4a3a, .45f);
        pencil.At(0, -196, -9, () =>
        {
            pencil.Ball(0, 0, 118, 92, Enamel);
            pencil.Ball(0, 4, 104, 78, new Tone(0xd5dde8, 0xf6f9fc, 0xa3b0c4));
            for (var i = 0; i < 14; i++)
            {
                float turn = i * Tau / 14, across = Cos(turn), down = Sin(turn);
                pencil.Mark(0xd0685e, 2.6f, across * 98, 4 + down * 73, across * (70 + i % 3 * 7), 4 + down * (54 + i % 2 * 6), across * (62 + i % 3 * 6) + 5,
                    4 + down * 44);
            }
            pencil.Ball(0, 6, 49, 47, lacquer);
            pencil.Ball(0, 6, 24, 25, new Tone(0x2a1420, 0x3a1c2a, 0x1c0c16));
            pencil.Lamp(0, 6, 9, Lens);
            pencil.Ball(-17, -12, 9, 8, new Tone(Colour.White, Colour.White, 0xe8ecf4));
            pencil.Part(Shapes.Soft(-124, -8, -112, -66, -50, -102, 50, -102, 112, -66, 124, -8, 62, -34, 0, -42, -62, -34), Steel, () =>
            {
                for (var i = -2; i < 3; i++)
                    pencil.Mark(Steel.Dark, 3.4f, i * 34, -98 + i * i * 5, i * 42, -32 + i * i * 4);
            });
        });
        pencil.Limb(new SKPoint(70, -262), new SKPoint(92, -312), 6, Iron);
        pencil.Lamp(93, -314, 8, Lens);
    }, 318) { Reach = 150 };

    /// <summary>The last person to stand there was in a hurry.</summary>
    public static Decoration Press { get; } = new(static (pencil, _) =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Box(side * 98, -118, 38, 254, 6, brass);
            for (var up = 24; up < 240; up += 36)
                pencil.Mark(brass.Dark, 5, side * 98 - 15, -up, side * 98 + 15, -up - 15);
        }
        pencil.Box(0, -58, 190, 26, 5, Iron);
        pencil.Ball(0, -76, 66, 12, Shell);
        pencil.Ball(-14, -78, 8, 4.6f, new Tone(Lens, Lens, Lens));
        pencil.Mark(Colour.Ink, 3, 8, -77, 30, -78);
        pencil.Limb(new SKPoint(34, -84), new SKPoint(58, -95), 4, Iron);
        pencil.Lamp(60, -97, 5, Lens);
        pencil.Box(0, -206, 46, 70, 4, Shell);
        pencil.Box(-30, -206, 13, 80, 3, Steel);
        pencil.Box(30, -206, 13, 80, 3, Steel);
        pencil.Box(0, -148, 156, 62, 7, Steel);
        pencil.Part(Shapes.Box(0, -126, 152, 22, 3), new Tone(0xf0b53c, 0xffd873, 0xc98a28), () =>
            {
                for (var x = -84; x < 84; x += 26)
                    pencil.Mark(Colour.Ink, 11, x, -110, x + 18, -142);
            });
        pencil.Box(0, -252, 244, 38, 8, brass);
        pencil.Lamp(-86, -252, 9, Amber);
        pencil.Lamp(86, -252, 9, Amber);
        pencil.Mark(Colour.Ink, 6, -44, -252, 44, -252);
        pencil.Mark(0xffe6a8, 2.4f, -40, -252, 40, -252);
    }, 275) { Reach = 145 };

    /// <summary>Someone will be with you shortly.</summary>
    public static Decoration Telephone { get; } = new(static (pencil, _) =>
    {
        // The cord: many small loops that hang down from the receiver.
        for (var i = 0; i < 17; i++)
        {
            float part = i / 16f, x = 96 + 46 * Sin(part * 3.1f), y = -128 + part * 126;
            pencil.Cable(new SKPoint(x - 10, y), new SKPoint(x, y + 15), new SKPoint(x + 10, y + 3), 5, Iron);
        }
        pencil.Part(Shapes.Rounded(20, -118, 16, -104, -68, -62, -140, 62, -140, 104, -68, 118, 16), lacquer);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Part(Shapes.Rounded(5, side * 34, -132, side * 30, -166, side * 46, -168,
                side * 52, -150, side * 62, -168, side * 74, -162, side * 64, -130), brass);
        pencil.Ball(0, -72, 58, 50, new Tone(0xf3e8d2, 0xffffff, 0xc7b398));
        for (var i = 0; i < 10; i++)
        {
            var turn = -2.2f + i * .5f;
            pencil.Ball(Cos(turn) * 42, -72 + Sin(turn) * 36, 7, 6.4f, new Tone(0x5a2430, 0x5a2430, 0x3a1722));
        }
        pencil.Ball(0, -72, 20, 17, brass);
        pencil.Mark(Colour.Ink, 2.6f, -9, -76, 9, -76, 9, -76, -9, -68, -9, -68, 9, -68);
        pencil.At(6, -202, -13, () =>
        {
            pencil.Cable(new SKPoint(-104, -2), new SKPoint(0, -58), new SKPoint(104, -2), 28, lacquer);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.At(side * 106, 10, side * -14, () =>
                {
                    pencil.Box(0, 0, 58, 30, 12, lacquer);
                    pencil.Box(0, 17, 48, 10, 4, Iron);
                });
        });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-150, -232, 9), (-166, -258, 12), (-176, -290, 15)])
        {
            pencil.Limb(new SKPoint(x, y), new SKPoint(x, y - size * 1.6f), 3.6f, paper);
            pencil.Ball(x - size * .35f, y, size * .5f, size * .38f, paper);
        }
    }, 300) { Reach = 165 };

    /// <summary>Four characters, none of them right.</summary>
    public static Decoration Padlock { get; } = new(static (pencil, _) =>
    {
        pencil.Part(Shapes.Soft(-74, -124, -78, -226, -46, -278, 46, -278, 78, -226, 74, -124, 46, -124, 48, -214, 28, -246, -28, -246, -48, -214, -46, -124),
            Shell);
        pencil.Part(Shapes.Rounded(24, -116, 14, -122, -132, -104, -152, 104, -152, 122, -132, 116, 14), brass, () =>
        {
            pencil.Mark(brass.Light, 5, -98, -140, 92, -140);
            pencil.Mark(brass.Dark, 5, -104, -8, 104, -8);
        });
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-96, -128), (96, -128), (-96, -16), (96, -16)])
            pencil.Ball(x, y, 6, 6, Steel);
        pencil.Box(0, -106, 168, 42, 8, new Tone(0x3a1c24, 0x5a2a34, 0x26121a));
        for (var i = 0; i < 4; i++)
            for (var turn = 0; turn < 3; turn++)
            {
                float x = -57 + i * 38, across = Cos(turn * PI / 3) * 10, down = Sin(turn * PI / 3) * 10;
                pencil.Mark(0xff6a5a, 4, x - across, -106 - down, x + across, -106 + down);
            }
        pencil.Glow(0, -106, 110, 0xff4a3a, .22f);
        pencil.Ball(0, -56, 17, 16, Iron);
        pencil.Part(Shapes.Hard(-7, -52, 7, -52, 13, -22, -13, -22), Iron);
    }, 282) { Reach = 140 };

    /// <summary>It was told to count crystals. It sat down instead.</summary>
    public static Decoration Monk { get; } = new(static (pencil, _) =>
    {
        pencil.Part(Shapes.Soft(-172, 14, -160, -58, -112, -106, 0, -124, 112, -106, 160, -58, 172, 14), bronze, () =>
        {
            pencil.Mark(bronze.Dark, 6, -66, -104, -14, -22, 66, -104, 14, -22, -84, -98, -30, 8, 84, -98, 30, 8);
            Moss(pencil, -128, -88, 44, 20);
            Moss(pencil, 118, -98, 34, 15);
        });
        pencil.Part(Shapes.Soft(-90, -92, -106, -190, -64, -268, 0, -292, 64, -268, 106, -190, 90, -92, 0, -70), new Tone(0x5f8078, 0x86a694, 0x47666a), () =>
        {
            Moss(pencil, -42, -274, 62, 28);
            Moss(pencil, 52, -262, 30, 16);
            Moss(pencil, 92, -150, 14, 26);
        });
        pencil.Part(Shapes.Soft(-64, -118, -72, -186, -46, -236, 46, -236, 72, -186, 64, -118, 34, -88, -34, -88), new Tone(0xa9bfa4, 0xc4d6b6, 0x7d9a8c), () =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                using SKPath lid = Shapes.Open(true, side * 13, -168, side * 32, -155, side * 52, -169),
                    brow = Shapes.Open(true, side * 9, -186, side * 32, -199, side * 58, -186);
                using SKPaint closed = Colour.Line(0x2c4648, 6.5f), line = Colour.Line(0x668478, 5);
                pencil.Canvas.DrawPath(lid, closed);
                pencil.Canvas.DrawPath(brow, line);
            }
            pencil.Mark(0x668478, 5, 0, -172, -6, -138, -6, -138, 7, -136);
            using SKPath mouth = Shapes.Open(true, -20, -116, 0, -111, 20, -117);
            using var lips = Colour.Line(0x2c4648, 5.5f);
            pencil.Canvas.DrawPath(mouth, lips);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-46, -128), (46, -128), (-34, -106), (34, -106)])
                pencil.Ball(x, y, 3.4f, 3.4f, Iron);
        });
        pencil.Lamp(0, -216, 9, Cyan);
        pencil.Glow(0, -216, 42, Cyan, .5f);
        // A bird has found the quietest place of this planet.
        pencil.At(6, -274, 0, () =>
        {
            pencil.Part(Shapes.Soft(-20, 2, -12, -16, 6, -18, 34, -4, 14, 6), Crimson);
            pencil.Ball(-13, -15, 10, 9, Crimson);
            pencil.Mark(Amber, 4.4f, -23, -14, -29, -12);
            pencil.Mark(Colour.Ink, 3, -15, -17, -14, -17);
        });
    }, 312) { Reach = 165 };

    private static void Moss(Pencil pencil, float x, float y, float wide, float high)
    {
        var rough = new Rough((int)(x + y) + 700);
        using SKPath under = rough.Blob(x + 2, y + 5, wide, high, 11, .24f), top = rough.Blob(x, y - 1, wide * .9f, high * .8f, 11, .24f);
        using SKPaint dark = Colour.Fill(0x54773a), green = Colour.Fill(0x8fb44e);
        pencil.Canvas.DrawPath(under, dark);
        pencil.Canvas.DrawPath(top, green);
    }

    /// <summary>A hundred forms, in four copies each.</summary>
    public static Decoration Cabinets { get; } = new(static (pencil, _) =>
    {
        foreach (var (x, drawers, open) in (ReadOnlySpan<(float, int, int)>)[(-84, 4, 2), (84, 5, 3), (0, 6, 4)])
        {
            var high = drawers * 42;
            pencil.Box(x, -high / 2f, 84, high + 12, 4, cabinet);
            for (var i = 0; i < drawers; i++)
                Drawer(x, -24 - i * 42, i == open);
        }
        // The stamp that decides everything.
        pencil.Box(0, -266, 66, 14, 3, lacquer);
        pencil.Part(Shapes.Soft(-22, -272, -10, -290, -12, -306, 12, -306, 10, -290, 22, -272), Wood);
        pencil.Ball(0, -314, 19, 16, Wood);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)
            [(-112, -238, -24), (-60, -282, 14), (66, -296, -12), (124, -262, 28), (-146, -186, 32), (150, -216, -18)])
            pencil.At(x, y, turn, () => Sheet(0, 0));

        void Drawer(float x, float y, bool open)
        {
            var down = open ? 15 : 0;
            if (open)
            {
                foreach (var side in (ReadOnlySpan<int>)[-20, 4, 20])
                    Sheet(x + side, y - 16);
            }
            pencil.Box(x, y + down, open ? 82 : 74, 34, 3, open ? new Tone(0xb9a688, 0xf0e0bc, 0x7f6c56) : cabinet);
            pencil.Box(x, y + down - 6, 26, 10, 1, paper);
            pencil.Mark(Colour.Ink, 4, x - 10, y + down + 7, x + 10, y + down + 7);
        }

        void Sheet(float x, float y)
        {
            pencil.Box(x, y, 22, 28, 1, paper);
            for (var line = -8; line < 10; line += 5)
                pencil.Mark(0xa09488, 1.6f, x - 7, y + line, x + 7, y + line);
        }
    }, 330) { Reach = 165 };
}
