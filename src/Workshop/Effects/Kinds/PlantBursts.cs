using Quellmarch.Workshop.Drawing;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The explosion of a plant. Its size depends on how much the plant was charged.</summary>
internal static class PlantBursts
{
    private static readonly Tone pollen = new(0xb98ae0, 0xf0dcff, 0x7a4aa8);

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("borealis_plant_burst_small", 9, 2, 80, static (brush, time) => Burst(brush, time, .6f)),
        new("borealis_plant_burst_medium", 10, 2, 110, static (brush, time) => Burst(brush, time, .85f)),
        new("borealis_plant_burst_huge", 11, 2, 150, static (brush, time) => Burst(brush, time, 1.15f))
    ];

    private static void Burst(Brush brush, float time, float size)
    {
        brush.Glow(0, -16, 80 * size, Light.Violet, .8f * (1 - time));
        brush.Ring(0, 0, 84 * size * Ease(time), 7 * (1 - time), Light.Ice, 1 - time);
        if (time < .3f) brush.Star(0, -18, 56 * size * (1 - time), 11, Light.Violet, time);
        brush.Cloud(Enumerable.Range(0, 9).Select(i =>
        {
            var far = 58 * size * Ease(time);
            return new Brush.Puff(Cos(i * .7f) * far, Sin(i * .7f) * far * .5f - 14 - 16 * time, size * (13 + i % 3 * 6) * Swell(.25f + time * .75f));
        }), pollen, .85f * (1 - Part(time, .5f, 1)));
        brush.Sparks(time, 14, 5, 74 * size, 60 * size, 2.6f, Light.Ice);
    }
}
