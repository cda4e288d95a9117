using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>How the Raad get from place to place without taking a step.</summary>
internal static class RaadTravel
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("raad_blink", 9, 2, 70, static (brush, time) => Blink(brush, time)),
        new("raad_step", 9, 2, 64, static (brush, time) => Step(brush, time)),
        new("raad_tear", 14, 3, 104, static (brush, time) => brush.Faded(1 - Part(time, .75f, 1), () => Tear(brush, time))),
    ];

    /// <summary>Someone has disappeared: a splinter of light that gets thinner and thinner.</summary>
    private static void Blink(Brush brush, float time)
    {
        var left = 1 - Ease(time);
        brush.Glow(0, -26, 44 * left + 8, Light.Violet, .9f * left);
        brush.Among(0, -28, 0, left, 1 + .5f * time, () => brush.Star(0, 0, 34, 4, Light.Violet, PI / 2, .16f));
        brush.Ring(0, 0, 8 + 22 * Ease(time), 3.4f * (1 - time), Light.Violet);
        brush.Sparks(time, 7, 11, 26, 30, 2.6f, Light.Violet);
    }

    /// <summary>Someone steps out of the light and takes some of it along.</summary>
    private static void Step(Brush brush, float time)
    {
        var left = 1 - Ease(time);
        brush.Glow(0, 0, 34 + 10 * time, Light.Violet, .95f * left);
        brush.Among(0, 0, 0, .7f, 1, () => brush.Ring(0, 0, 10 + 22 * Ease(time), 5 * (1 - time), Light.Violet, flat: 1));
        brush.Sparks(time, 9, 7, 30, 16, 2.8f, Light.Violet);
    }

    /// <summary>The air tears where a portal will open.</summary>
    private static void Tear(Brush brush, float time)
    {
        float length = 52 * Ease(time * 1.6f), wide = 1.4f + 5 * time * time;
        brush.Glow(0, -42, 20 + 44 * time, Light.Violet, .35f + .5f * time);
        if (time < .35f) brush.Flash(0, -16, time / .35f, 34, Light.Violet);
        brush.Ring(0, 0, 40 * Ease(time), 4 * (1 - time), Light.Violet);
        for (var i = 0; i < 5; i++)
        {
            float angle = i * 1.3f + time * 2, far = 46 * (1 - Fraction(time * 2 + i * .21f));
            brush.Dot(Cos(angle) * far, -42 + Sin(angle) * far, 2.4f, 0xe6c8ff);
        }
        brush.Bolt(new SKPoint(0, -42 - length), new SKPoint(0, -42 + length * .8f), wide, 9, 4 + (int)(time * 5), Light.Violet);
    }
}
