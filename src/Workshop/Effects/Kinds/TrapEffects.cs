/*
 * Draws a column of fire, a ball of flame that turns to smoke, and a still glow for the floor. Jet
 * serves the start, loop and end clips: power sets how high the fire stands, while time keeps it
 * flickering at any height. Top draws smoke and fire on separate schedules that overlap, so one
 * passes into the other.
 */
using Quellmarch.Workshop.Drawing;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The fire of the machines' traps: columns in a row, the flames that leap out above them, and their light on the floor.</summary>
internal static class TrapEffects
{
    private static readonly Tone soot = new(0x4a4048, 0x75656a, 0x2e2830);

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("peripherals_special_trap_fire_string_start", 6, 2, 90, static (brush, time) => Jet(brush, Ease(time), time)),
        Effect.Loop("peripherals_special_trap_fire_string_loop", 6, 2, 90, static (brush, time) => Jet(brush, 1, time)),
        new("peripherals_special_trap_fire_string_end", 6, 2, 90, static (brush, time) => Jet(brush, 1 - time, time)),
        new("peripherals_special_trap_fire_top", 9, 2, 64, static (brush, time) => Top(brush, time)),
        Effect.Still("peripherals_special_trap_fire_glow", 170, static brush =>
            brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, 166, Light.Fire, .8f)))
    ];

    private static void Jet(Brush brush, float power, float time)
    {
        if (power < .05f)
            return;
        brush.Glow(0, -36 * power, 46, Light.Fire, .6f * power);
        // The middle flame is 78 high and the outer two 66, each give or take 6. Height and sway
        // run through one full wave per clip with different offsets, so the flames don't move as
        // one and the loop still closes.
        for (var i = 0; i < 3; i++)
            brush.Flame((i - 1) * 6, 2, 21, (66 + i % 2 * 12 + 6 * Sin((time + i * .3f) * Tau)) * power, Sin((time + i * .2f) * Tau) * 4, Light.Fire);
        for (var i = 0; i < 4; i++)
        {
            // A spark shrinks to nothing at the top, which hides its jump back to the bottom.
            var risen = Fraction(time + i * .25f);
            brush.Dot((Chance(i) - .5f) * 26, -risen * 78 * power, 2.6f * (1 - risen), 0xffb04a);
        }
    }

    /// <summary>A ball of fire that breaks away and turns into smoke.</summary>
    private static void Top(Brush brush, float time)
    {
        float rise = 34 * Ease(time), fire = 1 - Part(time, .45f, .85f);
        // The smoke stays at the origin, outside the block that rises with the fire. Its two
        // factors bring it in from .2, while the fire still burns, and take it away from .7.
        brush.Vapour(time, 9 + 14 * Ease(time), 6, soot, .8f * Part(time, .2f, .5f) * (1 - Part(time, .7f, 1.05f)));
        // This has to come after the smoke, which outlasts the fire.
        if (fire <= 0) return;
        brush.At(0, -rise, () =>
        {
            brush.Glow(0, 0, 30 * fire, Light.Fire, .8f * fire);
            for (var tongue = 0; tongue < 3; tongue++)
                brush.Flame((tongue - 1) * 9, 8, 17 * fire, (26 + tongue % 2 * 10) * fire, (tongue - 1) * 5 + 4 * Sin(time * 9 + tongue), Light.Fire);
        });
        brush.Sparks(time, 6, 8, 30, 40, 2.4f, Light.Fire);
    }
}
