using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Ground;

/// <summary>The planet of the machines: plated floors, cables and vents.</summary>
internal static class WorksDecorations
{
    private const uint Mint = 0x6ff0e0;

    public static IReadOnlyDictionary<string, Decoration> All { get; } = new Dictionary<string, Decoration>
    {
        ["scratch"] = new(Scratch),
        ["form"] = new(static (pencil, seed) => Paper(pencil, seed, 15, 19, 0xfdf8ea)),
        ["ticket"] = new(static (pencil, seed) => Paper(pencil, seed, 12, 8, seed % 3 == 0 ? 0xffd9a0u : 0xfdf8eau)),
        ["vent"] = new(Vent),
        ["cable"] = new(Cable),
        ["hatch"] = new(Hatch),
        ["crate"] = new(Crate, 62) { Variants = 2, Reach = 74 },
        ["block"] = new(Block, 62) { Variants = 2, Reach = 76 },
        ["pipe"] = new(Pipe, 40) { Variants = 2, Reach = 60 },
        ["fan"] = new(Fan, 56) { Reach = 70 },
        ["pylon"] = new(Pylon, 100) { Reach = 130 },
        ["cooler"] = new(Cooler, 60) { Variants = 2, Reach = 76 }
    };

    private static void Scratch(Pencil pencil, int seed)
    {
        var rough = new Rough(seed);
        float length = rough.Between(6, 18), lean = rough.Between(-5, 5);
        pencil.Mark(0x5a6076, 1.2f, -length, -lean, length, lean);
        pencil.Mark(0xa4abbd, .8f, -length, -lean + 1.2f, length, lean + 1.2f);
    }

    /// <summary>Nobody throws it away, and nobody picks it up.</summary>
    private static void Paper(Pencil pencil, int seed, float wide, float high, uint colour)
    {
        if (pencil.Inking)
            return;
        pencil.At(0, 0, seed * 37 % 360, () =>
        {
            using SKPaint shade = Colour.Fill(Colour.Ink, .25f), sheet = Colour.Fill(colour);
            pencil.Canvas.DrawRect(-wide / 2 + 1.5f, -high / 2 + 1.5f, wide, high, shade);
            pencil.Canvas.DrawRect(-wide / 2, -high / 2, wide, high, sheet);
            for (var line = -high / 2 + 3; line < high / 2 - 1; line += 3.2f)
                pencil.Mark(0x9a8f96, 1, -wide / 2 + 2.5f, line, wide / 2 - (line > 2 ? 6 : 2.5f), line);
        });
    }

    private static void Vent(Pencil pencil, int seed)
    {
        pencil.Halo(0, 0, 64, 0xff7a30, .42f);
        pencil.Part(Shapes.Box(0, 0, 76, 40, 7), Iron);
        for (var i = -2; i < 3; i++)
        {
            pencil.Mark(Colour.Ink, 8, i * 12, -11, i * 12, 11);
            pencil.Mark(0xff7a30, 5, i * 12, -10, i * 12, 10);
            pencil.Mark(0xffe0a0, 2.5f, i * 12, -9, i * 12, 2);
        }
    }

    private static void Cable(Pencil pencil, int seed)
    {
        for (var i = 0; i < 2; i++)
        {
            using var way = Shapes.Open(true, -140, i * 9, -80, 34 + i * 12, 0, -22 + i * 4, 85, 26 - i * 10, 145, i * 9);
            if (pencil.Inking)
            {
                using var ink = Colour.Line(Colour.Ink, 8);
                pencil.Canvas.DrawPath(way, ink);
                continue;
            }
            using SKPaint skin = Colour.Line(i == 0 ? 0x3d4560u : 0xa84a3cu, 6), shine = Colour.Line(i == 0 ? 0x7f88a8u : 0xe08a70u, 1.8f);
            pencil.Canvas.DrawPath(way, skin);
            pencil.Canvas.Translate(0, -1);
            pencil.Canvas.DrawPath(way, shine);
            pencil.Canvas.Translate(0, 1);
        }
        foreach (var end in (ReadOnlySpan<int>)[-140, 145])
        {
            pencil.Box(end, 3, 26, 28, 5, Steel);
            pencil.Lamp(end, 0, 3, Amber);
        }
    }

    private static void Hatch(Pencil pencil, int seed)
    {
        pencil.Ball(0, 0, 34, 20, Iron);
        pencil.Ball(0, -1, 27, 15, Steel);
        pencil.Mark(Iron.Dark, 3, -24, -1, 24, -1);
        pencil.Mark(0xd8a13a, 4, -14, 7, -8, 7);
        pencil.Mark(0xd8a13a, 4, 8, 7, 14, 7);
    }

    private static void Crate(Pencil pencil, int seed)
    {
        pencil.At(6, 1, 0, () => pencil.Shadow(0, 34, 10, .3f));
        pencil.Box(0, -14, 48, 36, 4, Steel);
        pencil.Box(0, -35, 48, 14, 4, Tone.From(0x8b8e9b));
        pencil.Mark(seed == 1 ? Amber : Mint, 4, -12, -15, 12, -15);
        if (seed == 1)
            return;
        pencil.Box(5, -50, 32, 18, 3, Teal);
        pencil.Mark(Teal.Light, 2.5f, -4, -50, 14, -50);
    }

    private static void Block(Pencil pencil, int seed)
    {
        pencil.At(6, 1, 0, () => pencil.Shadow(0, 40, 11, .3f));
        pencil.Box(0, -17, 60, 42, 4, Iron);
        pencil.Box(0, -45, 60, 18, 4, Steel);
        if (seed == 2)
            pencil.Drum(12, -52, 11, 12, Iron);
        pencil.Lamp(-15, -18, 4, Mint);
        pencil.Mark(Colour.Ink, 3, 0, -21, 20, -21);
        pencil.Mark(Colour.Ink, 3, 0, -14, 20, -14);
    }

    private static void Pipe(Pencil pencil, int seed)
    {
        pencil.At(5, 2, 0, () => pencil.Shadow(0, 22, 9, .3f));
        Tube(0, 0, 15, 32);
        if (seed == 2)
            Tube(24, 5, 10, 20);

        void Tube(float x, float y, float radius, float height)
        {
            pencil.Drum(x, y, radius, height, Iron);
            pencil.Ball(x, y - height, radius * .6f, radius * .26f, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        }
    }

    private static void Fan(Pencil pencil, int seed)
    {
        pencil.At(6, 1, 0, () => pencil.Shadow(0, 40, 11, .3f));
        pencil.Box(0, -26, 62, 56, 6, Steel);
        pencil.Ball(0, -26, 22, 22, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        if (!pencil.Inking)
            for (var i = 0; i < 4; i++)
                pencil.At(0, -26, i * 90 + 20, () =>
                {
                    using var blade = Shapes.Rounded(3, -2, -2, -7, -18, 5, -19, 3, -2);
                    using var metal = Colour.Fill(Iron.Light);
                    pencil.Canvas.DrawPath(blade, metal);
                });
        pencil.Lamp(0, -26, 4.5f, Mint);
    }

    private static void Pylon(Pencil pencil, int seed)
    {
        pencil.At(6, 1, 0, () => pencil.Shadow(0, 28, 9, .3f));
        pencil.Halo(0, -84, 32, Mint, .45f);
        pencil.Hard(Iron, -22, 4, -14, -12, 14, -12, 22, 4);
        pencil.Hard(Steel, -10, -8, -6, -70, 6, -70, 10, -8);
        pencil.Mark(Mint, 2.5f, 0, -18, 0, -60);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Hard(Shell, side * 5, -66, side * 16, -80, side * 10, -98, side * 6, -82);
        pencil.Lamp(0, -84, 6.5f, Mint);
    }

    private static void Cooler(Pencil pencil, int seed)
    {
        pencil.At(6, 2, 0, () => pencil.Shadow(0, 32, 12, .3f));
        pencil.Drum(0, 0, 26, 42, seed == 1 ? Teal : Steel);
        for (var i = 0; i < 3; i++)
            pencil.Box(0, -7 - i * 12, 58, 5, 2, Iron);
        pencil.Drum(0, -44, 12, 10, Iron);
    }
}
