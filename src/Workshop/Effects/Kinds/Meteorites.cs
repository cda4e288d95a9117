/*
 * Draws burning rocks in two sizes through one set of methods that take the size and scale nearly
 * every measure by it. Falling and Broken move with time, while Rock, Hot and Cracks make still
 * pictures. Hot and Cracks draw light only and no stone, so they need a rock beneath them, and
 * their measures follow the one that Rock draws. Shapes that look random come from fixed seeds,
 * which makes them the same on every drawing.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Burning rocks: how they fall, rest, glow and break. They come from the upper right.</summary>
internal static class Meteorites
{
    /// <summary>
    /// The picture sizes in All are written out separately, so they need a look too when one of
    /// these changes.
    /// </summary>
    private const float Big = 34, Small = 14;

    private static readonly Tone crust = new(0x5a4a4e, 0x9a8078, 0x332a34);

    /// <summary>
    /// The range yields the glows 1 to 3, and the same number serves as the kind that picks the
    /// pattern in Cracks.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("meteorite_big_fall", 6, 2, 170, static (brush, time) => Falling(brush, time, Big)),
        Effect.Loop("meteorite_small_fall", 6, 2, 76, static (brush, time) => Falling(brush, time, Small)),
        Effect.Still("meteorite_big", 56, static brush => Rock(brush, Big)),
        Effect.Still("meteorite_small", 26, static brush => Rock(brush, Small)),
        Effect.Still("meteorite_big_hot", 80, static brush => Hot(brush, Big)),
        Effect.Still("meteorite_small_hot", 36, static brush => Hot(brush, Small)),
        .. Enumerable.Range(1, 3).Select(static i => Effect.Still($"meteorite_big_glow_{i}", 60, brush => Cracks(brush, Big, i))),
        new("meteorite_big_break", 9, 2, 110, static (brush, time) => Broken(brush, time, Big)),
        new("meteorite_small_break", 8, 2, 52, static (brush, time) => Broken(brush, time, Small)),
    ];

    private static void Falling(Brush brush, float time, float size)
    {
        // Its length is almost exactly 1, so multiplying it by a distance gives that distance
        // along the trail.
        SKPoint up = new(.36f, -.93f); // opposite to its direction of flight
        brush.Glow(up.X * size, up.Y * size, size * 2.4f, Light.Fire, .8f);
        for (var i = 0; i < 5; i++)
        {
            // The middle flame is longest, at 3.8 times size, and the outer two reach 2.2; the
            // swing adds or takes away up to half a size.
            float swing = Sin((time + i * .37f) * Tau) * .25f, aside = (i - 2) * .36f * size, length = size * (3.8f - Abs(i - 2) * .8f + swing * 2);
            // Only .4 of the sideways offset is left at the far end, so the flames draw together
            // into a tail.
            brush.Streak(new SKPoint(up.X * length + aside * .4f, up.Y * length), new SKPoint(aside, size * .15f), size * (.9f - .1f * Abs(i - 2)), Light.Fire);
        }
        for (var i = 0; i < 5; i++)
        {
            // Embers run from 1 to 4.4 sizes behind the rock and then start over; steps of .21
            // spread the five almost evenly.
            var far = size * (1 + 3.4f * Fraction(time + i * .21f));
            brush.Dot(up.X * far + (Chance(i) - .5f) * size * 1.4f, up.Y * far, size * .11f, Light.Fire.Colour);
        }
        // The stone is set lower by .36 of size so that it turns about a point within its body and
        // not about its foot. It comes after the trail to cover the flames' near ends.
        brush.At(0, 0, () => brush.Solid(pencil => pencil.Boulder(0, size * .36f, size * .8f, crust, 5)), time * 120);
        brush.Glow(-size * .25f, size * .35f, size * .9f, Light.Amber, .9f);
    }

    private static void Rock(Brush brush, float size)
    {
        brush.Shadow(size * .1f, 0, size * 1.15f, .4f);
        brush.Solid(pencil =>
        {
            // Order gives depth: this one is behind the large boulder, and the last one lies lower
            // and in front.
            pencil.Boulder(-size * .72f, size * .12f, size * .3f, crust, 8);
            pencil.Boulder(0, 0, size, crust, 4);
            pencil.Boulder(size * .7f, size * .22f, size * .36f, crust, 9);
        });
    }

    /// <summary>Fresh from the sky: it shines all over.</summary>
    private static void Hot(Brush brush, float size)
    {
        brush.Glow(0, -size * .5f, size * 1.7f, Light.Fire, 1);
        // Uses the same seed, 4, as the large boulder in Rock, and is centered half a size above
        // the ground to cover it.
        using var shape = new Rough(4).Blob(0, -size * .5f, size, size * .72f, 9, .2f);
        using var heat = Colour.Fill(0xff7a2a, .75f);
        brush.Canvas.DrawPath(shape, heat);
        brush.Glow(-size * .2f, -size * .7f, size * .8f, Light.Amber, 1);
    }

    private static void Cracks(Brush brush, float size, int kind)
    {
        // The numbers are taken in sequence, so another call to Between would alter the cracks
        // that follow it.
        var rough = new Rough(kind * 7);
        for (var i = 0; i < 3; i++)
        {
            float x = size * rough.Between(-.6f, .6f), y = -size * rough.Between(.15f, .95f), turn = rough.Between(-.8f, .8f);
            // Min stops a crack at the ground. With size 34, y = -6.8 and a turn of .8 it would
            // otherwise end about 5 below it.
            SKPoint end = new(x + Cos(turn) * size * .5f, Min(0, y + Sin(turn) * size * .5f));
            brush.Bolt(new SKPoint(x, y), end, size * .07f, size * .22f, kind * 3 + i, Light.Fire);
        }
        brush.Glow(0, -size * .5f, size * 1.1f, Light.Fire, .3f);
    }

    /// <summary>It bursts, and its pieces stay where they fall.</summary>
    private static void Broken(Brush brush, float time, float size)
    {
        var parted = Ease(time * 1.2f);
        brush.Shadow(0, 0, size * (1.1f + .4f * parted), .35f);
        brush.Flash(0, -size * .4f, .02f + time * 1.5f, size * 1.3f, Light.Fire);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 8; i++)
            {
                float angle = i * 2.4f, far = size * (.3f + .85f * parted * (.5f + .5f * Chance(i, 4)));
                // An arc that is 0 at both ends and highest when parted is .5. Min keeps the
                // height from turning negative should parted pass 1.
                var jump = size * (.9f + Chance(i, 6)) * 4 * Min(parted, 1) * (1 - Min(parted, 1));
                pencil.Boulder(Cos(angle) * far, Sin(angle) * far * Brush.Slant - jump * .4f, size * (.28f + .16f * Chance(i, 5)), crust, i + 20);
            }
        });
        brush.Sparks(time, 10, 6, size * 2, size * 1.5f, size * .1f + 1, Light.Amber);
    }
}
