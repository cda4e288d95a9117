using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The parts of Karst.</summary>
internal static partial class Karst
{
    private const uint Cold = 0x7fcaff, Warm = 0xffb84a, Pink = 0xff6ac0;

    public static readonly Tone Honey = new(0xffb84a, 0xfff2c0, 0xd8701c);

    private static readonly Tone stone = new(0x5a4a6c, 0xa48cc0, 0x33283f), deep = new(0x3c3050, 0x7a68a0, 0x221a30),
        cave = new(0x4a1f22, 0x8a3f24, 0x2a1220);

    /// <summary>The things that ripen in his hands and in his charges.</summary>
    public static PuppetPart[] Powers => [new("rock", 104, 104, Rock), new("fire", 116, 116, Fire), new("orb", 114, 114, Orb)];

    /// <summary>His remains, for a figure with grass growing around them.</summary>
    public static PuppetPart[] Ruins => [.. BodyParts.Where(static part => part.Name is "body" or "warmth_out"), .. HeadParts, .. HandParts];

    private static PuppetPart[] BodyParts =>
    [
        new("body", 262, 422, Body), new("ribs", 102, 130, Ribs), new("warmth", 150, 168, Warmth), new("warmth_out", 116, 130, WarmthOut),
        new("cracks", 238, 332, Cracks), new("sparks", 250, 250, Sparks), new("flare", 240, 240, Flare)
    ];

    private static PuppetPart[] HeadParts => [new("head", 100, 210, Head), new("eyes", 84, 48, Eyes), new("beard", 78, 104, Beard)];

    private static PuppetPart[] HandParts => [new("link", 40, 38, Link), new("hand", 88, 118, Hand), new("hand_down", 88, 116, HandDown), .. Powers];

    private static void Body(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Hard(deep, side * 62, -150, side * 84, -206, side * 96, -146);
            pencil.Hard(deep, side * 88, -140, side * 122, -184, side * 118, -128);
        }
        pencil.Hard(stone, -66, 24, -58, -34, -86, -76, -78, -146, -30, -160, 30, -160, 78, -146, 86, -76, 58, -34, 66, 24, 0, 36);
        pencil.Part(Shapes.Hard(-42, -18, -56, -66, -38, -112, 0, -124, 38, -112, 56, -66, 42, -18, 0, -6), cave);
        foreach (var side in Cut.Sides)
        {
            pencil.Hard(side < 0 ? stone : deep, side * 58, -152, side * 96, -158, side * 126, -128, side * 120, -92, side * 84, -80, side * 60,
                -106);
            pencil.Vein(Pale, 4, side * 72, -140, side * 88, -122, side * 84, -106, side * 100, -92);
            pencil.Vein(Pale, 3, side * 88, -122, side * 106, -128);
            pencil.Vein(Pale, 4, side * 58, -30, side * 50, -8, side * 56, 12);
        }
    }

    /// <summary>Dripstone grows over the hollow like teeth.</summary>
    private static void Ribs(Pencil pencil)
    {
        foreach (var (x, top, length) in (ReadOnlySpan<(float, float, float)>)[(-36, -42, 36), (-14, -54, 28), (12, -54, 40), (35, -42, 30)])
            pencil.Hard(stone, x - 10, top - 6, x + 10, top - 6, x + 1, top + length);
        foreach (var (x, foot, length) in (ReadOnlySpan<(float, float, float)>)[(-26, 52, 34), (1, 60, 28), (27, 52, 38)])
            pencil.Hard(stone, x - 10, foot, x + 10, foot, x - 1, foot - length);
    }

    /// <summary>The warmth that he has drunk.</summary>
    private static void Warmth(Pencil pencil)
    {
        pencil.Halo(0, 10, 74, Warm, .9f);
        pencil.Inlay(Shapes.Soft(-44, 10, -20, 2, 0, 8, 24, 0, 46, 10, 38, 44, 0, 54, -38, 44), Honey);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-16, -14, 8), (14, -22, 6), (4, -6, 5), (-2, -38, 4)])
            pencil.Inlay(Shapes.Oval(x, y, size, size), Honey);
        pencil.Glow(0, 16, 56, Warm, .7f);
    }

    /// <summary>Empty, with broken dripstone.</summary>
    private static void WarmthOut(Pencil pencil)
    {
        pencil.Glow(0, 8, 56, Warm, .8f);
        foreach (var (x, top, length) in (ReadOnlySpan<(float, float, float)>)[(-36, -40, 12), (-12, -50, 20), (14, -50, 9), (36, -40, 16)])
            pencil.Hard(stone, x - 9, top - 6, x + 9, top - 6, x + 6, top + length * .6f, x - 2, top + length);
    }

    private static void Head(Pencil pencil)
    {
        foreach (var (x, high, wide) in (ReadOnlySpan<(float, float, float)>)[(-32, 64, 11), (32, 68, 11), (-17, 82, 12), (17, 80, 12), (0, 100, 13)])
            pencil.Hard(Abs(x) > 20 ? deep : stone, x - wide, -26, x * 1.3f, -high, x + wide, -26);
        pencil.Hard(stone, -38, -30, -44, -4, -30, 30, -14, 46, 14, 46, 30, 30, 44, -4, 38, -30, 0, -42);
        pencil.Hard(deep, -40, -14, -8, -4, 0, -12, 8, -4, 40, -14, 36, -30, 0, -40, -36, -30);
        pencil.Part(Shapes.Soft(-11, 18, 0, 10, 11, 18, 10, 40, 0, 46, -10, 40), cave, () => pencil.Ball(0, 42, 9, 8, pencil.Lit(Warm)));
        pencil.Vein(Pale, 3, 0, -36, -4, -26, 2, -18);
    }

    private static void Eyes(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Hard(pencil.Lit(Pale), side * 8, 4, side * 30, -6, side * 27, 7, side * 12, 10);
            pencil.Glow(side * 19, 3, 20, Pale, .6f);
        }
    }

    private static void Beard(Pencil pencil)
    {
        foreach (var (x, length) in (ReadOnlySpan<(float, float)>)[(-26, 22), (26, 24), (-13, 36), (13, 32), (0, 48)])
            pencil.Hard(Abs(x) > 20 ? deep : stone, x - 8, -6, x + 8, -6, x * .9f, length);
    }

    private static void Cracks(Pencil pencil)
    {
        pencil.Vein(Warm, 5, -42, -116, -62, -132, -58, -150);
        pencil.Vein(Warm, 5, 44, -104, 70, -112, 92, -140, 108, -134);
        pencil.Vein(Warm, 5, -50, -40, -64, -52, -78, -46);
        pencil.Vein(Warm, 4, 36, -14, 46, 4, 38, 20);
        pencil.Vein(Warm, 4, -20, -10, -26, 10);
        pencil.Glow(-60, -134, 30, Warm, .5f);
        pencil.Glow(84, -124, 34, Warm, .5f);
    }

    private static void Link(Pencil pencil)
    {
        pencil.Stone(0, 0, 30, 28, deep);
        pencil.Vein(Pale, 3, -6, -6, 2, 0, -2, 8);
    }

    /// <summary>Open and pointing up; mirrored, it hangs down.</summary>
    private static void Hand(Pencil pencil)
    {
        foreach (var (x, turn, length) in (ReadOnlySpan<(float, float, float)>)[(-20, -20, 34), (-6, -6, 42), (9, 6, 40), (24, 24, 32)])
            pencil.At(x, -8, turn, () =>
            {
                pencil.Hard(deep, -8, 0, -8, -length * .6f, 7, -length * .6f, 8, 0);
                pencil.Hard(stone, -8, -length * .55f, -5, -length, 2, -length * 1.1f, 7, -length * .55f);
            });
        pencil.Hard(stone, -32, -4, -24, -20, 22, -20, 34, -4, 24, 22, -18, 24);
        pencil.Vein(Pale, 4, -16, -8, -4, 2, -8, 14);
        pencil.Vein(Pale, 3, -4, 2, 14, -4);
    }

    private static void HandDown(Pencil pencil)
    {
        foreach (var (x, turn, length) in (ReadOnlySpan<(float, float, float)>)[(-20, 16, 32), (-6, 4, 40), (9, -8, 38), (24, -26, 28)])
            pencil.At(x, 10, turn, () =>
            {
                pencil.Hard(deep, -8, 0, -8, length * .6f, 7, length * .6f, 8, 0);
                pencil.Hard(stone, -8, length * .5f, -4, length, 3, length * 1.1f, 7, length * .5f);
            });
        pencil.Hard(stone, -32, 8, -24, -18, 20, -22, 34, 2, 26, 20, -20, 22);
        pencil.Vein(Pale, 4, -14, -8, -2, 2, -8, 14);
        pencil.Vein(Pale, 3, -2, 2, 14, -4);
    }

    private static void Rock(Pencil pencil)
    {
        pencil.Halo(0, 0, 50, Pale, .7f);
        pencil.Stone(0, 0, 52, 48, deep);
        pencil.Vein(Pale, 4, -14, -10, 0, 0, -4, 16);
        pencil.Vein(Pale, 3, 0, 0, 16, -8);
    }

    public static void Fire(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        pencil.Glow(0, 0, 56, Pale, .8f);
        foreach (var (size, colour) in (ReadOnlySpan<(float, uint)>)[(1, 0x8a3ff0), (.72f, Pale), (.4f, Colour.White)])
        {
            using var flame = Shapes.Soft(-24 * size, 8 * size, -26 * size, -14 * size, -8 * size, -30 * size, -4 * size, -58 * size, 14 * size,
                -32 * size, 26 * size, -12 * size, 22 * size, 10 * size, 0, 26 * size);
            using var paint = Colour.Fill(colour);
            pencil.Canvas.DrawPath(flame, paint);
        }
    }

    private static void Orb(Pencil pencil)
    {
        pencil.Halo(0, 0, 54, Pink, .9f);
        pencil.Ball(0, 0, 22, 22, pencil.Lit(Pink));
        pencil.Inlay(Shapes.Oval(0, 0, 11, 11), Cut.Flat(Colour.White));
    }

    /// <summary>The sparks that run over his shoulders before they leap.</summary>
    private static void Sparks(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Glow(side * 78, -20, 44, Cold, .7f);
            pencil.Vein(Cold, 5, side * 34, 10, side * 52, -14, side * 44, -22, side * 76, -40, side * 68, -56, side * 96, -70);
            pencil.Vein(Cold, 4, side * 76, -40, side * 98, -26, side * 92, -14, side * 112, 2);
            pencil.Vein(Cold, 3, side * 52, -14, side * 66, 6, side * 58, 18, side * 74, 40);
        }
    }

    /// <summary>Warmth that bursts out of his chest.</summary>
    public static void Flare(Pencil pencil)
    {
        pencil.Glow(0, 0, 118, Warm, .9f);
        pencil.Glow(0, 0, 60, Colour.White, .9f);
    }
}
