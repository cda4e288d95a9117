using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Snow, ice and pines.</summary>
internal static class FrostDecorations
{
    internal static readonly Tone Rock = new(0x6d83a6, 0xa9bfdc, 0x475a7c);
    internal static readonly Tone Glass = new(0x8fbfe6, 0xe9f8ff, 0x5688b8);
    internal static readonly Tone Needle = new(0x3f7a6c, 0x6fae98, 0x27524e);
    private static readonly Tone frozen = new(0xa8dcec, 0xffffff, 0x68a8c8);

    public static IReadOnlyDictionary<string, Decoration> All { get; } = In(Rock, Glass, Needle);

    /// <summary>The same things in the colors of a different land.</summary>
    public static IReadOnlyDictionary<string, Decoration> In(Tone rock, Tone ice, Tone needle) => new Dictionary<string, Decoration>
    {
        ["fleck"] = new(Fleck),
        ["crack"] = new((pencil, seed) => Crack(pencil, new Rough(seed), -95, 0, 190, 8, .08f, ice)),
        ["bays"] = new(Bays),
        ["pond"] = new((pencil, seed) => Pond(pencil, seed, ice)),
        ["icerock"] = new((pencil, seed) => Boulder(pencil, 30 + seed % 3 * 4, seed, rock), 46) { Variants = 4, Reach = 64, Foot = EarthDecorations.RockFoot },
        ["shard"] = new((pencil, seed) => Shard(pencil, seed, ice), 56) { Variants = 2, Reach = 70 },
        ["pine"] = new((pencil, seed) => Pine(pencil, seed, needle), 94) { Variants = 3, Reach = 104 },
        ["fern"] = new(static (pencil, seed) => EarthDecorations.Tuft(pencil, frozen, 5, 28, seed, 5), 30) { Variants = 2, Reach = 44 },
        ["stump"] = new(Stump, 24) { Reach = 40 },
        ["bone"] = new(Rib, 52) { Variants = 2, Reach = 60 },
        ["totem"] = new(Totem, 84) { Reach = 100 }
    };

    private static void Boulder(Pencil pencil, float radius, int seed, Tone rock)
    {
        pencil.At(5, 2, 0, () => pencil.Shadow(0, radius * 1.12f, radius * .4f, .22f));
        pencil.Boulder(0, radius * .12f, radius, rock, seed, .44f);
    }

    private static void Fleck(Pencil pencil, int seed)
    {
        if (pencil.Inking)
            return;
        var rough = new Rough(seed);
        using var blue = Colour.Fill(0x8aa8c8, .3f);
        pencil.Canvas.DrawOval(0, 0, rough.Between(1.5f, 5), rough.Between(1, 2.2f), blue);
    }

    /// <summary>A split in the ice that branches and gets thinner toward both ends, dark in the depth and with cold light inside.</summary>
    private static void Crack(Pencil pencil, Rough rough, float x, float y, float length, float width, float turn, Tone ice)
    {
        if (pencil.Inking)
            return;
        const int joints = 9;
        var middle = new SKPoint[joints];
        for (var i = 0; i < joints; i++)
            middle[i] = new SKPoint(x + Cos(turn) * length * i / (joints - 1),
                y + Sin(turn) * length * i / (joints - 1) + (i % (joints - 1) == 0 ? 0 : rough.Between(-1, 1) * width * 1.5f));
        if (width > 4)
            foreach (var (joint, way) in (ReadOnlySpan<(int, float)>)[(2, -.75f), (4, .8f), (6, -.5f)])
                Crack(pencil, rough, middle[joint].X, middle[joint].Y, length * .32f, width * .45f, turn + way, ice);
        using SKPath rim = Band(width, 2), deep = Band(width, 0), core = Band(width * .5f, -width * .2f);
        using SKPaint snow = Colour.Line(Colour.White, 2.5f), edge = Colour.Line(ice.Dark, 2), dark = Colour.Fill(Colour.Mix(ice.Dark, Colour.Ink, .25f)),
            light = Colour.Fill(Colour.Mix(ice.Base, ice.Light, .45f));
        pencil.Canvas.DrawPath(rim, snow);
        pencil.Canvas.DrawPath(deep, edge);
        pencil.Canvas.DrawPath(deep, dark);
        pencil.Canvas.DrawPath(core, light);
        if (width > 4)
            pencil.Glow(middle[4].X, middle[4].Y, length * .36f, ice.Base, .16f);

        SKPath Band(float wide, float down)
        {
            Span<float> corners = stackalloc float[joints * 4];
            for (var i = 0; i < joints; i++)
            {
                var half = wide * Sin(i * PI / (joints - 1));
                var back = joints * 2 - 1 - i;
                (corners[i * 2], corners[i * 2 + 1]) = (middle[i].X, middle[i].Y + down - half);
                (corners[back * 2], corners[back * 2 + 1]) = (middle[i].X, middle[i].Y + down + half);
            }
            return Shapes.Hard(corners);
        }
    }

    /// <summary>Three parking spaces, with their backs to the wall.</summary>
    private static void Bays(Pencil pencil, int seed)
    {
        if (pencil.Inking)
            return;
        const float wide = 130, back = -62, front = 24;
        using SKPaint line = Colour.Line(0xe0a52c, 6, .85f), letter = Colour.Line(0xe0a52c, 7, .6f);
        pencil.Canvas.DrawLine(-1.5f * wide, back, 1.5f * wide, back, line);
        for (var i = 0; i < 4; i++)
            pencil.Canvas.DrawLine((i - 1.5f) * wide, back, (i - 1.5f) * wide, front, line);
        for (var i = -1; i < 2; i++)
        {
            pencil.Canvas.DrawLine(i * wide - 14, -42, i * wide - 14, 14, letter);
            pencil.Canvas.DrawRoundRect(i * wide - 14, -42, 32, 30, 14, 14, letter);
        }
    }

    private static void Pond(Pencil pencil, int seed, Tone water)
    {
        if (pencil.Inking)
            return;
        using var shore = new Rough(seed).Blob(0, 0, 90, 36, 12, .12f);
        using SKPaint snow = Colour.Line(Colour.White, 7), ice = Colour.Fill(water.Base), edge = Colour.Line(water.Dark, 3);
        pencil.Canvas.DrawPath(shore, snow);
        pencil.Canvas.Save();
        pencil.Canvas.ClipPath(shore, antialias: true);
        pencil.Canvas.DrawPath(shore, ice);
        pencil.Canvas.DrawPath(shore, edge);
        for (var i = -2; i < 3; i++)
        {
            using var gleam = Colour.Line(water.Light, i % 2 == 0 ? 10 : 4, .6f);
            pencil.Canvas.DrawLine(i * 40 - 20, 30, i * 40 + 30, -30, gleam);
        }
        pencil.Canvas.Restore();
    }

    private static void Shard(Pencil pencil, int seed, Tone ice)
    {
        pencil.At(5, 2, 0, () => pencil.Shadow(0, 28, 9, .22f));
        var way = seed == 1 ? 1 : -1;
        pencil.Gem(-10 * way, 2, 9, 36, ice, -20 * way);
        pencil.Gem(12 * way, 2, 9, 31, ice, 22 * way);
        pencil.Gem(0, 4, 12, 55, ice, 3 * way);
    }

    private static void Pine(Pencil pencil, int seed, Tone needle)
    {
        var tall = .86f + seed * .09f;
        pencil.At(5, 1, 0, () => pencil.Shadow(0, 26, 9, .24f));
        pencil.Limb(new SKPoint(0, 1), new SKPoint(0, -14), 7, Wood);
        for (var i = 0; i < 3; i++)
        {
            float half = 28 - i * 7, low = -10 - i * 19 * tall, top = low - 36 * tall;
            pencil.Part(Shapes.Rounded(4, -half, low, -half * .4f, low + 3, half * .2f, low + 2, half, low, 0, top), needle, () =>
            {
                using var cap =
                    Shapes.Rounded(2, -half * .6f, low - 14, -3, top - 3, 3, top - 3, half * .6f, low - 15, half * .16f, low - 10, -half * .16f, low - 17);
                using var snow = Colour.Fill(0xf4faff);
                pencil.Canvas.DrawPath(cap, snow);
            });
        }
    }

    private static void Stump(Pencil pencil, int seed)
    {
        pencil.At(4, 1, 0, () => pencil.Shadow(0, 18, 7, .22f));
        pencil.Drum(0, 0, 13, 16, Wood);
        pencil.Part(Shapes.Soft(-13, -17, -9, -24, 6, -25, 13, -17, 3, -14), Snow);
    }

    /// <summary>Whoever it was, he was large.</summary>
    private static void Rib(Pencil pencil, int seed)
    {
        var way = seed % 2 == 0 ? 1 : -1;
        pencil.At(5, 1, 0, () => pencil.Shadow(0, 30, 9, .26f));
        pencil.Cable(new SKPoint(way * 20, 2), new SKPoint(way * 30, -46), new SKPoint(way * -12, -54), 8, Bone);
        pencil.Cable(new SKPoint(way * -2, 4), new SKPoint(way * 6, -32), new SKPoint(way * -26, -38), 7, Bone);
        pencil.Ball(way * 4, 3, 26, 7, Snow);
    }

    private static void Totem(Pencil pencil, int seed)
    {
        pencil.At(5, 1, 0, () => pencil.Shadow(0, 22, 8, .24f));
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, -62), 11, Wood);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 8, -70), new SKPoint(side * 30, -74), new SKPoint(side * 24, -92), 6, Bone);
        pencil.Box(0, -62, 27, 30, 8, Bone);
        pencil.Ball(-6, -64, 3.5f, 4.5f, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        pencil.Ball(6, -64, 3.5f, 4.5f, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        pencil.Mark(0xc8452a, 4, -5, -36, 5, -33);
        pencil.Mark(0xc8452a, 4, -5, -26, 5, -23);
    }
}
