/*
 * Draws mecha flames, their burnt-out smoke, opening hatches and drilled ore as pictures worked
 * out from a time value. The entries in All pass that time and fixed measures to the private
 * methods, which keep nothing between calls, so the pictures can be drawn in any order. Gush is
 * built out of Flame. Drilled and Shine have to agree on the spot 27, 2, which Shine writes out as
 * plain numbers. Y grows downwards, so negative values are above the ground point.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// The flames that mechas spray, and parts of them that are only visible while they
/// work. Those parts share the mecha's ground point.
/// </summary>
internal static class MechaEffects
{
    private static readonly Tone ore = new(0x58cfe6, 0xe4fdff, 0x2377a8);
    private static readonly Tone earth = new(0x9f8263, 0xcdb08c, 0x745a45);

    public static IReadOnlyList<Effect> All { get; } =
    [
        // Flying things are centered on their own point; the game raises them.
        Effect.Loop("mecha_flamewalker_flame", 4, 2, 20, static (brush, time) => Flame(brush, time, 0, 0, 8)),
        new("mecha_flamewalker_flame_end", 5, 1, 24, static (brush, time) => BurntOut(brush, time, 9)),
        Effect.Loop("mecha_flamewalker_flames", 4, 2, 34, static (brush, time) => Gush(brush, time)),
        new("mecha_flamewalker_flames_end", 5, 1, 40, static (brush, time) => BurntOut(brush, time, 15)),

        new("mecha_flamewalker_hatch", 9, 2, 90, static (brush, time) => Hatch(brush, time, -17, -49, -14, Tones.Orange, Light.Cyan)),
        new("mecha_shellstorm_hatch", 9, 2, 90, static (brush, time) => Hatch(brush, time, -17, -36, -20, Tones.Crimson, Light.Amber)),

        Effect.Loop("mecha_brawler_ore", 6, 3, 70, static (brush, time) => Drilled(brush, time)),
        Effect.Loop("mecha_brawler_ore_glow", 6, 3, 70, static (brush, time) => Shine(brush, time)),
    ];

    private static void Flame(Brush brush, float time, float x, float y, float size)
    {
        // The glow goes first so that the licks are drawn over it.
        brush.Glow(x, y, size * 2, Light.Fire, .6f);
        for (var i = 0; i < 3; i++)
        {
            // Whole turns of the sine make time 0 and time 1 look alike. The .34 puts the three
            // licks about a third of a turn apart, and their height swings between 1.35 and 2.05
            // times size.
            var lick = Sin((time + i * .34f) * Tau);
            brush.Flame(x + (i - 1) * size * .45f, y + size * .5f, size * 1.1f, size * (1.7f + .35f * lick), lick * size * .35f, Light.Fire);
        }
    }

    private static void Gush(Brush brush, float time)
    {
        brush.Glow(0, 0, 28, Light.Fire, .55f);
        for (var i = 0; i < 5; i++)
        {
            // The square root spreads the flames evenly over the area instead of crowding them in
            // the middle: i = 0 sits 2.7 from the center and i = 4 sits 10.2.
            var place = Brush.Polar(0, 0, 11 * Sqrt((i + .3f) / 5), i * 2.4f + time * 1.5f);
            Flame(brush, Fraction(time + i * .23f), place.X, place.Y * .7f, 7.5f - i * .5f);
        }
    }

    private static void BurntOut(Brush brush, float time, float size)
    {
        // The puffs rise while they shrink to 40 percent, and their opacity reaches 0 at time 1,
        // so the last picture does not cut off visible smoke.
        brush.Cloud(Enumerable.Range(0, 4).Select(i => new Brush.Puff((i - 1.5f) * size * .55f, -time * size * (.4f + .3f * Chance(i)),
            size * (.5f + .2f * Chance(i, 2)) * (1 - time * .6f))), new Tone(0x6a5a5c, 0xa08c86, 0x463a40), .6f * (1 - time));
        brush.Flash(0, 0, .15f + time * .85f, size, Light.Fire);
    }

    /// <summary>A lid that opens, lets something out and falls shut.</summary>
    private static void Hatch(Brush brush, float time, float x, float y, float lean, Tone tone, Light light)
    {
        // The first factor opens the lid and the second shuts it from .72 on. As a product they
        // need no separate state for open and closing.
        var open = Ease(time * 3) * (1 - Ease(Part(time, .72f, 1)));
        brush.At(x, y, () =>
        {
            brush.Solid(static pencil => pencil.Box(0, 0, 15, 6, 2, Tones.Iron));
            brush.Glow(0, -2, 13 * open, light, .9f * open);
            // The pivot is at the left end, because the box is set 7 to the right of it. A full
            // opening turns it by -105 degrees, and it is drawn after the glow to cover it.
            brush.At(-7, -2, () => brush.Solid(pencil => pencil.Box(7, -1, 16, 4, 1.6f, tone)), -105 * open);
            if (time is > .4f and < .85f)
                brush.Sparks(Part(time, .4f, .85f), 4, 3, 10, 15, 2.4f, light);
        }, lean);
    }

    /// <summary>Crystals that come up where the fists are in the ground.</summary>
    private static void Drilled(Brush brush, float time)
    {
        // Shine repeats this point; move both together.
        const float x = 27, y = 2;
        brush.Among(x, y, 0, 1, Brush.Slant, () =>
        {
            using var hole = Colour.Fill(0x2b2230, .75f);
            brush.Canvas.DrawCircle(0, 0, 17, hole);
        });
        brush.Glow(x, y, 30, Light.Cyan, .55f + .2f * Sin(time * Tau));
        for (var i = 0; i < 4; i++)
        {
            // Side runs from -1.5 to 1.5, so the outer crystals lean 24 degrees outwards and the
            // inner ones 8. Only the sine depends on time, which lets a crystal bob by 2 around
            // its own height.
            float side = i - 1.5f, height = 9 + 3 * Chance(i, 4) + 2 * Sin((time + i * .3f) * Tau);
            brush.Solid(pencil => pencil.Gem(x + side * 9, y + 5 - Abs(side) * 2, 5, height, ore, side * 16));
        }
        brush.At(x, y, () => brush.Debris(time, 6, 7, 26, 20, 2.6f, earth));
    }

    private static void Shine(Brush brush, float time)
    {
        brush.Ring(27, 2, 16 + 12 * time, 2.4f * (1 - time), Light.Cyan);
        for (var i = 0; i < 4; i++)
        {
            // Quarter steps keep the four streaks evenly spaced on their way up. Fraction sends a
            // streak back to the ground once it has arrived.
            var risen = Fraction(time + i * .25f);
            // The path leads from the ore at x = 27 to about x = 1 and 44 up, close to the glow at
            // 2, -46 that is drawn last.
            float x = 27 - risen * 26 + 5 * Sin(i * 2.1f), y = -risen * 44;
            brush.Streak(new SKPoint(x + 4, y + 8), new SKPoint(x, y), 4 * Swell(risen), Light.Cyan);
        }
        brush.Glow(2, -46, 20, Light.Cyan, .5f + .3f * Sin(time * Tau));
    }
}
