/*
 * Draws what Karst's missiles leave and do on landing: a rock that stays, its breaking, the dust
 * of its fall, and violet fire. The clips in All are mostly written in place, layering flashes,
 * rings, debris and flames that run on the same time; the lasting ground fires are left to
 * Elements.Fire in two sizes. Rock is the one picture that needs a method of its own.
 */
using Quellmarch.Workshop.Drawing;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Where Karst's missiles come down: pieces of himself, and his cold fire.</summary>
internal static class KarstBombs
{
    private static readonly Tone deep = new(0x3c3050, 0x7a68a0, 0x221a30);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("karst_fallen_rock", 84, static brush => Rock(brush)),
        new("karst_rock_break", 9, 2, 110, static (brush, time) =>
        {
            // The three layers end one after another: the flash at half of the clip, the sparks at
            // .7, and the debris with the clip itself.
            brush.Flash(0, -20, Part(time, 0, .5f), 44, Light.Violet);
            brush.Debris(time, 10, 31, 66, 54, 11, deep);
            brush.Sparks(Part(time, 0, .7f), 8, 5, 70, 50, 3, Light.Violet);
        }),
        new("karst_rock_lands", 10, 2, 130, static (brush, time) =>
        {
            brush.Ring(0, 0, 20 + 60 * Ease(time), 5 * (1 - time), Light.Violet, 1 - time);
            // Nine puffs spread over an ellipse of 62 by 30 and drift up by 12. Their sizes start
            // at 17, 14 or 11 and shrink to half.
            brush.Cloud(Enumerable.Range(0, 9).Select(i => new Brush.Puff(Cos(i * .7f) * 62 * Ease(time), Sin(i * .7f) * 30 * Ease(time) - 12 * time,
                (17 - i % 3 * 3) * (1 - .5f * time))), Tones.Pelt, .8f * (1 - Part(time, .5f, 1)));
            brush.Debris(time, 8, 12, 70, 46, 7, deep);
        }),

        Effect.Loop("karst_flame_ground", 8, 3, 64, static (brush, time) => Elements.Fire(brush, time, 46, Light.Violet)),
        Effect.Loop("karst_flame_ground_small", 8, 3, 36, static (brush, time) => Elements.Fire(brush, time, 24, Light.Violet)),
        new("karst_flame_burst", 10, 2, 150, static (brush, time) =>
        {
            brush.Flash(0, -10, time * 1.1f, 60, Light.Violet);
            brush.Ring(0, 0, 24 + 60 * Ease(time), 7 * (1 - time), Light.Violet, 1 - time);
            for (var i = 0; i < 8; i++)
            {
                // Eight flames, 45 degrees apart, move out at the same distance. Width falls to 0
                // at time 1, so none is left standing.
                var far = 54 * Ease(time);
                brush.Flame(Cos(i * PI / 4) * far, Sin(i * PI / 4) * far * Brush.Slant, 22 * (1 - time), 50 * Swell(.2f + .8f * time), 0, Light.Violet);
            }
        }),

        // The light that gathers before a piece leaves.
        new("karst_glow", 6, 1, 70, static (brush, time) =>
        {
            brush.Glow(0, 0, 52 * Swell(.2f + .8f * time), Light.Violet);
            brush.Star(0, 0, 34 * Swell(.15f + .85f * time), 6, Light.Violet, time * 2);
        }),
    ];

    /// <summary>Half buried in the ground where it fell.</summary>
    private static void Rock(Brush brush)
    {
        brush.Shadow(2, 2, 40, .4f);
        brush.Solid(static pencil =>
        {
            // Painted from back to front: a dark piece, the tall slab, then a dark piece that
            // overlaps its right foot. The veins must follow the slab, or it would cover them.
            pencil.Hard(deep, -36, 4, -40, -8, -30, -20, -18, -14, -14, 6);
            pencil.Hard(Tones.Slate, -24, 8, -28, -30, -14, -56, 8, -62, 26, -38, 30, 4, 6, 12);
            pencil.Hard(deep, 16, 10, 18, -12, 32, -20, 42, -4, 36, 8);
            pencil.Vein(Tones.Pale, 4, -10, -46, 2, -30, -6, -12, 4, 2);
            pencil.Vein(Tones.Pale, 3, 2, -30, 18, -34);
        });
        brush.Glow(0, -26, 30, Light.Violet, .3f);
    }
}
