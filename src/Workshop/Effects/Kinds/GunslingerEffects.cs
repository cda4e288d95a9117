/*
 * Draws the flashes where the gunslinger's bullets strike, his spinning-free bottle pictures and
 * the fire when a bottle bursts. The three bullet clips share Hit and differ in colour and size,
 * and the heavier two add a ring or bits of armor on top. Bottle clips are generated from
 * GunslingerBottles.Count, so a new mixture there gets its clip here; their names count from 1
 * while Draw counts from 0.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Units;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The gunslinger's hits, and his bottles in flight.</summary>
internal static class GunslingerEffects
{
    private static readonly Tone shards = new(0xbfe0d8, 0xffffff, 0x6a9c96);

    public static IReadOnlyList<Effect> All { get; } =
    [
        // They are rotated to the direction of the shot.
        new("hero_gunslinger_bullet_hit", 6, 1, 30, static (brush, time) => Hit(brush, time, Light.Amber, 10)),
        new("hero_gunslinger_bullet_hit_strong", 8, 2, 52, static (brush, time) =>
        {
            Hit(brush, time, Light.Red, 19);
            brush.Ring(8, 0, 13 * Ease(time), 4 * (1 - time), Light.Fire, flat: 2.4f);
        }),
        new("hero_gunslinger_bullet_hit_crushing", 9, 2, 60, static (brush, time) =>
        {
            Hit(brush, time, Light.Violet, 21);
            brush.Debris(time, 7, 5, 40, 20, 4.4f, Tones.Steel, Brush.Piece.Plate); // pieces of armor
        }),

        .. Enumerable.Range(0, GunslingerBottles.Count).Select(static mixture => Effect.Loop($"hero_gunslinger_bottle_{mixture + 1}", 2, 2, 26,
            (brush, time) => brush.At(0, 0, () => brush.Solid(pencil => GunslingerBottles.Draw(pencil, mixture)), scale: 1 + .06f * time))),
        new("hero_gunslinger_bottle_burst", 10, 2, 74, static (brush, time) => Burst(brush, time)),
    ];

    /// <summary>
    /// The shot travels along positive x. With a size of 10 the tail stays at -6 while the tip runs
    /// from 6 toward 19, and the streak thins to nothing at time 1.
    /// </summary>
    private static void Hit(Brush brush, float time, Light light, float size)
    {
        brush.Flash(0, 0, .04f + time, size, light);
        brush.Streak(new SKPoint(-size * .6f, 0), new SKPoint(size * (.6f + 1.3f * Ease(time)), 0), size * .55f * (1 - time), light);
        brush.Sparks(time, 5, 4, size * 1.9f, size, size * .25f, light);
    }

    /// <summary>Glass breaks, and its contents catch fire.</summary>
    private static void Burst(Brush brush, float time)
    {
        brush.Glow(0, -6, 66, Light.Fire, .95f - time);
        brush.Ring(0, 0, 54 * Ease(time), 6 * (1 - time), Light.Fire);
        for (var i = 0; i < 7; i++)
        {
            // Seven flames stand evenly around the center and move outward together. Their y is
            // multiplied by Brush.Slant so that the circle lies on the ground, and their strength
            // drops over the last part of the clip, from time .6.
            float angle = i * Tau / 7, far = 34 * Ease(time), height = 44 * Swell(.25f + time * .75f) * (.7f + .5f * Chance(i));
            brush.Flame(Cos(angle) * far, Sin(angle) * far * Brush.Slant, 19 * (1 - time * .7f), height, Cos(angle) * 10, Light.Fire, 1 - Part(time, .6f, 1));
        }
        brush.Debris(time, 8, 3, 58, 34, 3, shards, Brush.Piece.Splinter);
    }
}
