using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Brown earth under dark rock, and the insects' traces on it.</summary>
internal static class EarthDecorations
{
    internal const float RockFoot = 14;

    internal static readonly Tone Rock = new(0x6f6578, 0x9a8fa6, 0x4d4558);
    internal static readonly Tone Soil = new(0xcbaf87, 0xd9be96, 0xbb9e77);
    internal static readonly Tone Leaf = new(0x7f8f45, 0xb4c46a, 0x56652f);

    public static IReadOnlyDictionary<string, Decoration> All { get; } = In(Rock, Soil, Leaf);

    /// <summary>The same things in the colors of a different land.</summary>
    public static IReadOnlyDictionary<string, Decoration> In(Tone rock, Tone soil, Tone leaf) => new Dictionary<string, Decoration>
    {
        ["pebble"] = new((pencil, seed) => Pebble(pencil, seed, soil)),
        ["grass"] = new((pencil, seed) => Grass(pencil, seed, leaf)),
        ["moss"] = new((pencil, seed) => Moss(pencil, seed, leaf)),
        ["gem"] = new((pencil, seed) => Gems(pencil, seed, rock, .36f)),
        ["stone"] = new((pencil, seed) => pencil.Boulder(0, 3, 7 + seed % 5, rock, seed)),
        ["crater"] = new((pencil, seed) => Crater(pencil, seed, rock, soil)),
        ["creep"] = new(Creep),
        ["rock"] = new((pencil, seed) => Boulder(pencil, 30 + seed % 3 * 5, seed, rock), 46) { Variants = 4, Reach = 64, Foot = RockFoot },
        ["rocks"] = new((pencil, seed) =>
        {
            Boulder(pencil, 30, seed, rock);
            pencil.At(30, 6, 0, () => Boulder(pencil, 18, seed + 5, rock));
            pencil.At(-24, 9, 0, () => Boulder(pencil, 12, seed + 9, rock));
        }, 46) { Variants = 2, Reach = 76, Foot = RockFoot },
        ["rockfall"] = new((pencil, seed) => Rockfall(pencil, seed, rock), 110) { Variants = 2, Reach = 150 },
        ["shrub"] = new((pencil, seed) => Tuft(pencil, leaf, 5, 34, seed), 36) { Variants = 2, Reach = 50 },
        ["gems"] = new((pencil, seed) => Gems(pencil, seed, rock, 1), 62) { Variants = 2, Reach = 70 },
        ["thorn"] = new(static (pencil, seed) => Tuft(pencil, Purple, 3, 40, seed, 9), 44) { Variants = 2, Reach = 54 },
        ["deadtree"] = new(DeadTree, 92) { Variants = 2, Reach = 100 },
        ["spore"] = new(Spore, 60) { Variants = 2, Reach = 76 }
    };

    private static void Boulder(Pencil pencil, float radius, int seed, Tone rock)
    {
        pencil.At(5, 2, 0, () => pencil.Shadow(0, radius * 1.12f, radius * .4f, .3f));
        pencil.Boulder(0, radius * .12f, radius, rock, seed);
    }

    /// <summary>The rocks that come down when a cliff is blown up. Nobody climbs over them.</summary>
    private static void Rockfall(Pencil pencil, int seed, Tone rock)
    {
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)
            [(-44, -38, 34), (34, -44, 38), (-4, -58, 30), (-78, -4, 27), (76, -8, 29), (-28, -2, 37), (28, 4, 34), (-58, 24, 20), (2, 28, 22), (60, 24, 18)])
            pencil.At(seed % 2 == 0 ? -x : x, y, 0, () => Boulder(pencil, radius, seed * 11 + (int)x, rock));
    }

    /// <summary>Leaves or spikes from one root.</summary>
    internal static void Tuft(Pencil pencil, Tone tone, int leaves, float height, int seed, float width = 6)
    {
        var rough = new Rough(seed);
        pencil.At(3, 1, 0, () => pencil.Shadow(0, height * .66f, height * .2f, .28f));
        for (var i = 0; i < leaves; i++)
        {
            // From the sides to the middle, so that the tallest leaf is in front.
            var side = (i % 2 * 2 - 1) * ((leaves - i) / 2) / (leaves / 2f);
            float high = height * (1.05f - .36f * Abs(side)) * rough.Between(.86f, 1.1f), lean = side * height * rough.Between(.6f, .85f);
            pencil.Part(Shapes.Soft(side * width - width * .6f, 1, lean * .5f - width * .9f, -high * .5f, lean,
                -high * 1.12f, lean * .55f + width * .8f, -high * .42f, side * width + width * .6f, 1), tone);
        }
    }

    private static void Pebble(Pencil pencil, int seed, Tone soil)
    {
        if (pencil.Inking)
            return;
        var rough = new Rough(seed);
        using var dark = Colour.Fill(Colour.Mix(soil.Dark, Colour.Ink, .4f), .45f);
        pencil.Canvas.DrawOval(0, 0, rough.Between(1.5f, 5), rough.Between(1, 2.4f), dark);
    }

    private static void Grass(Pencil pencil, int seed, Tone leaf)
    {
        var rough = new Rough(seed);
        for (var i = -2; i < 3; i++)
            pencil.Mark(i < 0 ? leaf.Dark : leaf.Base, 2, i * .8f, 0, i * 3, -rough.Between(5, 10));
    }

    private static void Moss(Pencil pencil, int seed, Tone leaf)
    {
        if (pencil.Inking)
            return;
        var rough = new Rough(seed);
        using SKPaint under = Colour.Fill(leaf.Dark, .5f), body = Colour.Fill(leaf.Base, .8f), light = Colour.Fill(leaf.Light, .75f);
        for (var i = 0; i < 4; i++)
        {
            float x = rough.Between(-15, 15), y = rough.Between(-5, 5), size = rough.Between(5, 11);
            pencil.Canvas.DrawOval(x + 1, y + 2, size, size * .5f, under);
            pencil.Canvas.DrawOval(x, y, size, size * .5f, body);
            pencil.Canvas.DrawOval(x - size * .25f, y - size * .15f, size * .5f, size * .2f, light);
        }
    }

    /// <summary>Crystals that grow from one root.</summary>
    private static void Gems(Pencil pencil, int seed, Tone tone, float size)
    {
        var rough = new Rough(seed);
        pencil.At(5 * size, 2 * size, 0, () => pencil.Shadow(0, 32 * size, 10 * size, .26f));
        pencil.Gem(-13 * size, 2 * size, 9 * size, rough.Between(30, 42) * size, tone, -24);
        pencil.Gem(14 * size, 2 * size, 9 * size, rough.Between(28, 40) * size, tone, 22);
        pencil.Gem(0, 4 * size, 12 * size, rough.Between(48, 60) * size, tone, rough.Between(-6, 6));
    }

    /// <summary>A raised bank around a hole. The wall toward the light is in shadow, and the opposite one is lit.</summary>
    private static void Crater(Pencil pencil, int seed, Tone rock, Tone soil)
    {
        if (pencil.Inking)
            return;
        var canvas = pencil.Canvas;
        var rough = new Rough(seed);
        Splashes(canvas, rough, soil);
        using (SKPath bank = rough.Blob(0, 1, 55, 35, 13, .1f), slope = rough.Blob(-1, 0, 49, 30, 13, .08f))
        using (SKPaint foot = Colour.Fill(Deep(.7f), .3f), heap = Colour.Fill(soil.Dark, .6f), top = Colour.Fill(soil.Light, .55f))
        {
            canvas.Save();
            canvas.Translate(5, 5);
            canvas.DrawPath(bank, foot);
            canvas.Restore();
            canvas.DrawPath(bank, heap);
            canvas.DrawPath(slope, top);
        }
        using (var hole = rough.Blob(0, 0, 41, 24, 14, .05f))
        using (SKPaint lit = Colour.Fill(soil.Light), wall = Colour.Fill(Deep(.3f)), // shallow: everybody walks through it
            mud = Colour.Fill(soil.Dark), wet = Colour.Fill(Deep(.15f)), line = Colour.Line(Deep(.5f), 2, .6f))
        {
            canvas.Save();
            canvas.ClipPath(hole, antialias: true);
            canvas.DrawPaint(lit);
            canvas.DrawOval(-8, -7, 45, 27, wall);
            canvas.DrawOval(3, 8, 30, 13, mud);
            canvas.DrawOval(1, 10, 17, 6, wet);
            canvas.Restore();
            canvas.DrawPath(hole, line);
        }
        using (var rim = Colour.Line(0xffe6c8, 2.5f, .4f))
            canvas.DrawArc(new SKRect(-48, -29, 48, 29), 188, 110, false, rim);
        for (var i = 0; i < 6; i++)
        {
            var angle = i * 1.1f + rough.Next();
            pencil.Boulder(Cos(angle) * rough.Between(46, 60), Sin(angle) * rough.Between(28, 38), rough.Between(2.5f, 5), rock, seed + i);
        }

        uint Deep(float part) => Colour.Mix(soil.Dark, Colour.Ink, part);
    }

    /// <summary>Clods that flew out of a hole.</summary>
    private static void Splashes(SKCanvas canvas, Rough rough, Tone soil)
    {
        using var dust = Colour.Fill(Colour.Mix(soil.Dark, Colour.Ink, .4f), .22f);
        for (var i = 0; i < 9; i++)
        {
            var angle = i * Tau / 9 + rough.Between(-.2f, .2f);
            var far = rough.Between(50, 66);
            canvas.DrawOval(Cos(angle) * far, Sin(angle) * far * .6f, rough.Between(3, 7), rough.Between(1.5f, 3.5f), dust);
        }
    }

    /// <summary>The purple skin that spreads around a nest.</summary>
    private static void Creep(Pencil pencil, int seed)
    {
        if (pencil.Inking)
            return;
        const float radius = 110;
        var rough = new Rough(seed);
        var lobes = new (float X, float Y, float Radius)[12];
        for (var i = 0; i < lobes.Length; i++)
        {
            float angle = i * Tau / lobes.Length, far = radius * rough.Between(.48f, .72f);
            lobes[i] = (Cos(angle) * far, Sin(angle) * far * .5f, radius * rough.Between(.2f, .36f));
            // Beyond the edge there are only small drops.
            var ahead = radius * rough.Between(1.05f, 1.2f);
            using SKPaint rim = Colour.Fill(0x3a2440), drop = Colour.Fill(0x6a4276);
            pencil.Canvas.DrawOval(Cos(angle) * ahead, Sin(angle) * ahead * .5f, 8, 5, rim);
            pencil.Canvas.DrawOval(Cos(angle) * ahead - .6f, Sin(angle) * ahead * .5f - .8f, 6, 3.4f, drop);
        }
        foreach (var (grow, shift, colour) in (ReadOnlySpan<(float, float, uint)>)[(3, 0, 0x3a2440), (0, 0, 0x5b3a66), (-radius * .1f, -4, 0x74487f)])
        {
            using var skin = Colour.Fill(colour);
            foreach (var lobe in lobes)
                pencil.Canvas.DrawOval(lobe.X + shift, lobe.Y + shift, lobe.Radius + grow, lobe.Radius * .6f + grow * .7f, skin);
            pencil.Canvas.DrawOval(shift, shift, radius * .62f + grow, radius * .34f + grow, skin);
        }
        for (var i = 0; i < 7; i++)
        {
            float angle = i * .9f + .3f, x = Cos(angle) * radius, y = Sin(angle) * radius * .5f;
            using var vein = Shapes.Open(true, 0, 0, x * .4f - y * .3f, y * .4f + x * .08f, x * .6f + y * .3f, y * .6f - x * .06f, x * .86f, y * .86f);
            using var line = Colour.Line(0x5b3a66, 5);
            pencil.Canvas.DrawPath(vein, line);
        }
        for (var i = 0; i < 16; i++)
        {
            float angle = i * 2.4f, far = radius * .88f * Sqrt(i / 16f), x = Cos(angle) * far, y = Sin(angle) * far * .5f, size = rough.Between(4, 9);
            using SKPaint under = Colour.Fill(0x3a2440), wart = Colour.Fill(i % 5 == 0 ? 0x86cc5au : 0x8f5aa0u),
                shine = Colour.Fill(i % 5 == 0 ? 0xe4ffc0u : 0xc08ad0u);
            pencil.Canvas.DrawOval(x + 1, y + 1.5f, size + 1, size * .7f + 1, under);
            pencil.Canvas.DrawOval(x, y, size, size * .7f, wart);
            pencil.Canvas.DrawOval(x - size * .3f, y - size * .25f, size * .4f, size * .25f, shine);
        }
    }

    private static void DeadTree(Pencil pencil, int seed)
    {
        var way = seed % 2 == 0 ? -1 : 1;
        Tone bark = new(0x6d5648, 0x9c8270, 0x48382f);
        pencil.At(6, 1, 0, () => pencil.Shadow(0, 34, 10, .3f));
        pencil.Cable(new SKPoint(way * 3, -42), new SKPoint(way * 22, -52), new SKPoint(way * 32, -78), 5, bark);
        pencil.Cable(new SKPoint(way * 20, -58), new SKPoint(way * 34, -58), new SKPoint(way * 42, -66), 3.5f, bark);
        pencil.Cable(new SKPoint(0, -30), new SKPoint(way * -20, -38), new SKPoint(way * -28, -62), 5, bark);
        pencil.Cable(new SKPoint(way * -4, -48), new SKPoint(way * -6, -70), new SKPoint(way * -14, -86), 4.5f, bark);
        pencil.Part(Shapes.Soft(-16, 4, -7, -6, -6, -30, -7, -58, 2, -58, 7, -30, 8, -6, 18, 4, 0, 6), bark);
    }

    private static void Spore(Pencil pencil, int seed)
    {
        var rough = new Rough(seed);
        pencil.At(5, 1, 0, () => pencil.Shadow(0, 28, 9, .3f));
        for (var i = 0; i < 3; i++)
        {
            float x = i switch { 0 => -14, 1 => 15, _ => 0 }, high = (i == 2 ? 44 : 26) * rough.Between(.85f, 1.15f), cap = i == 2 ? 18 : 11;
            pencil.Limb(new SKPoint(x * .6f, 0), new SKPoint(x, -high), 6, Flesh);
            pencil.Part(Shapes.Soft(x - cap * 1.2f, -high + 3, x - cap, -high - cap, x + cap, -high - cap, x + cap * 1.2f, -high + 3), Purple);
            pencil.Lamp(x - cap * .3f, -high - cap * .35f, cap * .16f, Green);
            pencil.Lamp(x + cap * .4f, -high - cap * .2f, cap * .13f, Green);
        }
    }
}
