using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>Life on the map of the ice planet: three who wait for soup, a wolf who waits for nothing, and the light in the last portal.</summary>
internal static class BorealisLife
{
    private const string Sheet = "borealis"; // together with everything else on the map
    private const float Second = 20;

    private static readonly Tone mouth = new(0x8a3a44, 0xb85a60, 0x5a2430);

    public static readonly Puppet Supper = new("gaar_supper",
        [
            new("snow", 170, 70, static pencil => pencil.Shadow(0, 76, 24)), new("fire", 50, 40, Fire), new("pot", 70, 70, Pot), new("ladle", 30, 66, Ladle),
            new("steam", 40, 40, Steam), new("red", 60, 150, static pencil => Guest(pencil, Leather, Crimson)),
            new("blue", 60, 150, static pencil => Guest(pencil, Pelt, Blue)), new("small", 60, 150, static pencil => Guest(pencil, Fur, Gold))
        ],
        [
            new("Stir", 60, 1 / Second, static t => Around(t, 0)) { Loops = true },
            new("Taste", 50, 1 / Second, static t => Around(t, Cut.Keys(t, (0, 0), (.3f, 1), (.6f, 1), (1, 0))))
        ]) { Sheet = Sheet };

    public static readonly Puppet Wolf = new("yawning_wolf",
        [new("body", 130, 80, Lying), new("tail", 60, 40, Tail), new("head", 70, 70, Head), new("jaw", 50, 30, Jaw)],
        [
            new("Doze", 50, 1 / Second, static t => Resting(.5f + .5f * Sin(t * Tau), 0)) { Loops = true },
            new("Yawn", 46, 1 / Second, static t => Resting(.5f, Cut.Keys(t, (0, 0), (.35f, 1), (.6f, 1), (.8f, 0), (1, 0))))
        ]) { Sheet = Sheet };

    /// <summary>Inside the ring on the map.</summary>
    public static readonly Puppet Light = new("portal_light",
        [new("glow", 120, 130, static pencil => pencil.Glow(0, 0, 56, 0xd470ff, .9f)), new("core", 60, 60, static pencil => pencil.Glow(0, 0, 26, Colour.White, .9f))],
        [
            new("Shine", 60, 1 / Second, static t => Shining(.45f + .15f * Sin(t * Tau))) { Loops = true },
            new("Flicker", 30, 1 / Second, static t => Shining(Cut.Keys(t, (0, .45f), (.1f, 0), (.2f, 1), (.3f, .1f), (.45f, .9f), (.55f, .2f), (.7f, 1), (1, .45f))))
        ]) { Sheet = Sheet };

    /// <param name="taste">At 1, the one on the right has the ladle at his mouth, and the small one leans over.</param>
    private static IEnumerable<Placement> Around(float t, float taste)
    {
        yield return Cut.Put("snow", 0, 6);
        yield return Cut.Put("small", 4, -18 - 5 * taste * Abs(Sin(t * Tau * 3)), 2 * Sin(t * Tau));
        yield return Cut.Put("fire", 0, 8, high: .9f + .12f * Sin(t * Tau * 5));
        yield return Cut.Put("pot", 0, 0);
        for (var i = 0; i < 3; i++)
        {
            var up = (t + i / 3f) % 1;
            yield return Cut.Put("steam", -8 + i * 8 + 4 * Sin(up * 7 + i), -40 - 34 * up, size: .5f + .6f * up, alpha: Sin(up * PI) * .8f);
        }
        yield return Cut.Put("ladle", 6 * Cos(t * Tau) * (1 - taste) + 26 * taste, -34 - 12 * taste, 10 * Sin(t * Tau) * (1 - taste) + 46 * taste);
        yield return Cut.Put("red", -46, 6, -2 + 1.6f * Sin(t * Tau));
        yield return Cut.Put("blue", 46, 6, 2 - 1.6f * Sin(t * Tau + 1) - 5 * taste, side: -1);
    }

    private static IEnumerable<Placement> Resting(float breath, float yawn)
    {
        yield return Cut.Put("tail", -40, -4, 4 * breath);
        yield return Cut.Put("body", 0, 0, high: 1 + .05f * breath);
        var neck = Cut.At(36, -16 - 10 * yawn, -22 * yawn + 2 * breath);
        yield return neck.On(Cut.Put("jaw", 8, 6, 38 * yawn));
        yield return neck.On(Cut.Put("head", 0, 0));
    }

    private static IEnumerable<Placement> Shining(float strength)
    {
        yield return Cut.Put("glow", 0, 0, size: .8f + .3f * strength, alpha: strength);
        yield return Cut.Put("core", 0, 0, size: .7f + .6f * strength, alpha: strength);
    }

    private static void Fire(Pencil pencil)
    {
        pencil.Limb(new SKPoint(-18, 4), new SKPoint(16, -2), 6, Wood);
        pencil.Limb(new SKPoint(18, 4), new SKPoint(-16, -2), 6, Wood);
        pencil.Part(Shapes.Soft(-12, 2, -10, -10, -4, -6, 0, -16, 5, -7, 11, -11, 12, 2), pencil.Hot(0xff8a30));
    }

    private static void Pot(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-25, -26, -27, -12, -18, 2, 18, 2, 27, -12, 25, -26), Iron);
        pencil.Ball(0, -27, 26, 8, Steel);
        pencil.Ball(0, -27, 21, 5.4f, Cut.Flat(Amber));
        pencil.Ball(-7, -27, 3, 2, Crimson);
        pencil.Ball(8, -26, 3, 2, Cut.Flat(Tones.Green));
    }

    private static void Ladle(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 8), new SKPoint(0, -28), 3.4f, Wood);
        pencil.Ball(0, 8, 6, 4, Wood);
    }

    private static void Steam(Pencil pencil)
    {
        if (pencil.Inking) return;
        using var cloud = Colour.Fill(Colour.White, .55f);
        pencil.Canvas.DrawCircle(0, 0, 9, cloud);
        pencil.Canvas.DrawCircle(6, -4, 6, cloud);
    }

    /// <summary>Looks to the right.</summary>
    private static void Guest(Pencil pencil, Tone coat, Tone scarf)
    {
        pencil.Part(Shapes.Soft(-20, 6, -19, -18, -10, -32, 8, -32, 18, -16, 21, 6, 0, 11), coat);
        pencil.Limb(new SKPoint(8, -20), new SKPoint(21, -9), 9, coat);
        pencil.Ball(22, -8, 4.5f, 4.5f, Skin);
        pencil.Ball(2, -42, 15, 14, Snow);
        pencil.Ball(6, -41, 10, 10, Skin);
        pencil.Mark(Colour.Ink, 2.6f, 8, -43, 8, -41);
        pencil.Mark(Colour.Ink, 2.6f, 13, -43, 13, -41);
        pencil.Hard(Bone, -11, -50, -20, -61, -5, -54);
        pencil.Hard(Bone, 9, -54, 19, -64, 14, -50);
        pencil.Soft(scarf, -13, -32, 13, -33, 16, -26, 0, -23, -14, -26);
    }

    private static void Lying(Pencil pencil)
    {
        pencil.At(3, 6, 0, () => pencil.Shadow(0, 56, 14));
        pencil.Part(Shapes.Soft(-48, 6, -46, -14, -24, -26, 14, -27, 38, -18, 42, 4, 0, 11), Pelt);
        pencil.Hard(Snow, 14, -26, 26, -30, 32, -22, 42, -20, 40, -4, 30, 2, 20, -8);
        pencil.Limb(new SKPoint(24, 4), new SKPoint(52, 7), 10, Pelt);
        pencil.Limb(new SKPoint(-30, 6), new SKPoint(-12, 8), 10, Pelt);
    }

    private static void Tail(Pencil pencil) => pencil.Soft(Snow, 4, -8, -18, -10, -28, 2, -16, 10, 6, 8);

    private static void Head(Pencil pencil)
    {
        pencil.Hard(Pelt.Far, -10, -9, -10, -28, 1, -13);
        pencil.Soft(Pelt, -16, -8, 0, -17, 16, -9, 32, -4, 32, 4, 16, 7, 0, 11, -16, 8);
        pencil.Hard(Pelt, -5, -10, 0, -29, 9, -11);
        pencil.Ball(31, -3, 4, 3.5f, Night);
        pencil.Mark(Colour.Ink, 2.8f, 4, -4, 12, -3); // asleep
    }

    private static void Jaw(Pencil pencil)
    {
        pencil.Hard(Snow, -6, -4, 20, -3, 17, 4, -4, 6);
        pencil.Inlay(Shapes.Hard(-2, -3, 17, -2, 14, 1, -1, 2), mouth);
    }
}
