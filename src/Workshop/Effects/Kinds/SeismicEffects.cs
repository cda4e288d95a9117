/*
 * Draws a ground strike as two separate effects of equal length, a spreading wave and flying lumps
 * of ice, which can lie over each other because their times match.
 */
using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Effects.Course;
using static System.MathF;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The effects of a strike on the ground: a wave through the snow, and lumps of ice.</summary>
internal static class SeismicEffects
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("raad_seismic_wave", 12, 2, 150, static (brush, time) => Wave(brush, time)),
        new("raad_seismic_lumps", 12, 2, 96, static (brush, time) => brush.Faded(1 - Part(time, .7f, 1), () => brush.Debris(time, 11, 3, 74, 52, 6, Tones.Ice)))
    ];

    private static void Wave(Brush brush, float time)
    {
        // One distance drives both rings and the snow, so they travel together, while rest thins
        // and dims them to nothing at the end.
        float far = 134 * Ease(time), rest = 1 - time;
        brush.Glow(0, 0, 90 * rest, Light.Cyan, .8f * rest);
        brush.Ring(0, 0, far, 10 * rest, Light.Cyan, rest);
        brush.Ring(0, 0, far * .66f, 5 * rest, Light.White, .6f * rest);
        const int puffs = 38;
        brush.Faded(rest, () => brush.Cloud(Enumerable.Range(0, puffs).Select(i =>
        {
            // Chance moves each puff off its even place by its number alone, so the snow looks
            // uneven but doesn't flicker between pictures.
            var place = Brush.Polar(0, 0, far * (.8f + .17f * Chance(i)), (i + .5f * Chance(i, 5)) * Tau / puffs);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 7 * Swell(time) * Chance(i, 7), 4 + 6 * Swell(time) * Chance(i, 3));
        }), Tones.Snow, .85f));
    }
}
