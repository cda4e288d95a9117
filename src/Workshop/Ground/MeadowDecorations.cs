using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>What grows on the ice planet once it is warm. Everything is painted on the ground.</summary>
internal static class MeadowDecorations
{
    private static readonly uint[] petals = [0xffffff, 0xffd84a, 0xff8fa8, 0xffffff, 0xff7a4a, 0xb98cf0];
    private static readonly Tone stem = new(0x5f9038, 0x8fbf52, 0x3f6f30), bark = new(0x7a5a48, 0xac8468, 0x4f3a36),
        green = new(0x7fae44, 0xc0dc62, 0x527f3c), blossom = new(0xf4a6b4, 0xffdcd6, 0xc46f8c);

    public static IReadOnlyDictionary<string, Decoration> All { get; } = new Dictionary<string, Decoration>
    {
        ["flower"] = new(Flowers),
        ["pond"] = new(Pond),
        ["tree"] = new(Tree, 92) { Variants = 4, Reach = 92 }
    };

    /// <summary>A few of one color.</summary>
    private static void Flowers(Pencil pencil, int seed)
    {
        if (pencil.Inking)
            return;
        var rough = new Rough(seed);
        using SKPaint petal = Colour.Fill(petals[seed % petals.Length]), heart = Colour.Fill(seed % petals.Length == 1 ? 0xe08a2au : 0xffc83au),
            shade = Colour.Fill(stem.Dark, .5f);
        for (var i = 2 + seed % 4; i > 0; i--)
        {
            float x = rough.Between(-15, 15), y = rough.Between(-8, 8), size = rough.Between(1.5f, 2.3f);
            pencil.Mark(stem.Dark, 1.6f, x + .5f, y + 6, x, y);
            pencil.Canvas.DrawOval(x + 2, y + 6.5f, size * 1.6f, size * .7f, shade);
            for (var turn = 0f; turn < Tau - .1f; turn += Tau / 5)
                pencil.Canvas.DrawCircle(x + Cos(turn) * size, y + Sin(turn) * size * .8f, size * .85f, petal);
            pencil.Canvas.DrawCircle(x, y, size * .7f, heart);
        }
    }

    /// <summary>The ice has melted, and reeds stand around the water.</summary>
    private static void Pond(Pencil pencil, int seed)
    {
        if (pencil.Inking)
            return;
        var rough = new Rough(seed);
        using SKPath shore = rough.Blob(0, 0, 90, 36, 12, .12f), deep = rough.Blob(4, 3, 62, 20, 12, .12f);
        using SKPaint bank = Colour.Line(green.Dark, 9, .7f), water = Colour.Fill(0x4fa6b8), middle = Colour.Fill(0x2f7f9c),
            edge = Colour.Line(0x9fe0d8, 3, .8f),
            gleam = Colour.Line(0xffe6b0, 2.6f, .9f);
        pencil.Canvas.DrawPath(shore, bank);
        pencil.Canvas.DrawPath(shore, water);
        pencil.Canvas.DrawPath(deep, middle);
        pencil.Canvas.DrawPath(shore, edge);
        foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)[(-30, -12, 20), (-12, -5, 12), (34, 6, 18), (12, 14, 10)])
            pencil.Canvas.DrawLine(x - wide, y, x + wide, y, gleam);
        for (var i = 0; i < 26; i++)
        {
            var turn = i % 13 * .16f + (i < 13 ? 2.3f : -.9f);
            float x = Cos(turn) * 88, y = Sin(turn) * 34;
            pencil.Mark(i % 2 == 0 ? stem.Dark : stem.Base, 2.4f, x, y + 3, x + rough.Between(-4, 4), y - rough.Between(8, 19));
        }
    }

    /// <summary>Every second one is in blossom.</summary>
    private static void Tree(Pencil pencil, int seed)
    {
        var rough = new Rough(seed * 7);
        var leaves = seed % 2 == 0 ? blossom : green;
        pencil.At(8, 2, 0, () => pencil.Shadow(0, 38, 12, .3f));
        pencil.Part(Shapes.Soft(-11, 4, -6, -8, -6, -42, 6, -42, 6, -8, 12, 4, 0, 6), bark);
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(-20, -48, 22), (21, -46, 21), (0, -66, 25), (2, -46, 22)])
            pencil.Part(rough.Blob(x, y, radius, radius * .8f, 10, .1f), leaves, () =>
            {
                for (var i = 0; i < 7; i++)
                {
                    float turn = i * 2.4f, far = radius * .8f * Sqrt(i / 7f);
                    using var leaf = Colour.Fill(i % 3 == 0 ? leaves.Dark : leaves.Light, .55f);
                    pencil.Canvas.DrawOval(x + Cos(turn) * far, y + Sin(turn) * far * .7f, 4, 2.6f, leaf);
                }
            });
    }
}
