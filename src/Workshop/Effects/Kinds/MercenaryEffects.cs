/*
 * Draws the mercenary's sights and rays, his vanishing and the gas around his bombs. Sights and
 * rays come from SquadEffects and Rays, which get only colours and measures here, while the
 * private methods draw the rest straight from the time. The looping methods use periods that fit
 * into one run of time, so that the end meets the beginning. The figure is assumed to stand on 0,
 * 0 with its middle 24 above.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The mercenary: his aiming aids, how he vanishes, and the gas of his bombs.</summary>
internal static class MercenaryEffects
{
    /// <summary>
    /// Shared by the invisible sight, laser and ray and by the three effects of his vanishing, so a
    /// change here recolours them together.
    /// </summary>
    private static readonly Light unseen = new(0xb8ffd8, 0x2fd08a);
    private static readonly Tone smog = new(0xbfae48, 0xece28c, 0x8c7c30);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("hero_mercenary_sight", 12, 2, 28, static (brush, time) => SquadEffects.Sight(brush, time, Light.Red, 4, 15)),
        Effect.Loop("hero_mercenary_sight_invisible", 12, 2, 28, static (brush, time) => SquadEffects.Sight(brush, time, unseen, 3, 15)),
        Effect.Loop("hero_mercenary_sight_deadly", 12, 2, 36, static (brush, time) =>
        {
            SquadEffects.Sight(brush, time, Light.Red, 6, 19);
            // Over one loop the star makes a quarter turn, which brings its four points back onto
            // each other.
            brush.Star(0, 0, 8 + 2 * Sin(time * Tau), 4, Light.Red, time * Tau / 4);
        }),
        Rays.Pointer("hero_mercenary_laser_ray", Light.Red),
        Rays.Pointer("hero_mercenary_laser_ray_invisible", unseen),
        Rays.Flash("hero_mercenary_ray", 7, Light.Red),
        Rays.Flash("hero_mercenary_ray_invisible", 8, unseen),

        new("hero_mercenary_invisible_rays", 10, 2, 70, static (brush, time) => Vanish(brush, time)),
        Effect.Loop("hero_mercenary_invisible_glow", 12, 3, 52, static (brush, time) => Shimmer(brush, time)),
        Effect.Loop("hero_mercenary_invisible_shadow", 12, 3, 40, static (brush, time) => Footing(brush, time)),

        Effect.Loop("hero_mercenary_gas", 12, 4, 50, static (brush, time) => Gas(brush, time)),
        Effect.Loop("hero_mercenary_gas_ground", 8, 5, 120, static (brush, time) => Stain(brush, time))
    ];

    /// <summary>Light closes around him from all sides, and runs off over the ground.</summary>
    private static void Vanish(Brush brush, float time)
    {
        // The fading starts at .3, while the streaks are still closing in, so the two movements
        // overlap.
        var gone = Part(time, .3f, .92f);
        brush.Glow(0, -24, 46 * (1 - gone) + 8, unseen, .9f * (1 - gone));
        for (var i = 0; i < 12; i++)
        {
            // Far shrinks from 62 to 4 and gets there at about time .56, where time * 1.8 reaches
            // 1. The 4 keeps the heads from meeting in a single point.
            float angle = i * Tau / 12 + .2f * Chance(i), far = 58 * (1 - Ease(time * 1.8f)) + 4;
            var head = Brush.Polar(0, -24, far, angle);
            // The tail lies up to 16 further out than the head and catches up with it as time
            // nears 1.
            brush.Streak(Brush.Polar(0, -24, far + 16 * (1 - time), angle), head, 4.5f * (1 - gone), unseen);
        }
        brush.Ring(0, 0, 56 * Ease(gone), 4 * (1 - gone), unseen);
    }

    /// <summary>A band of light that climbs along his outline, with glints next to it.</summary>
    private static void Shimmer(Brush brush, float time)
    {
        brush.Glow(0, -24, 34, unseen, .3f + .08f * Sin(time * Tau));
        // The band climbs from 4 to 50 above the ground and narrows from 17 to 12.
        brush.Ring(0, -4 - time * 46, 17 - 5 * time, 1.6f * Swell(time), unseen, .6f, .32f);
        for (var i = 0; i < 6; i++)
        {
            // Time * 2 lights a glint twice per loop. The factor has to stay a whole number, or
            // the glints would jump when the loop restarts.
            var lit = Swell(Fraction(time * 2 + i * .37f));
            brush.Star((Chance(i) - .5f) * 42, -8 - 40 * Chance(i, 3), 4.2f * lit, 4, unseen, inner: .25f);
        }
    }

    private static void Footing(Brush brush, float time)
    {
        brush.Ring(0, 0, 21 + Sin(time * Tau), 2, unseen, .8f);
        for (var i = 0; i < 3; i++)
        {
            // In one loop a streak moves a third of a turn, exactly to where the next one began,
            // so three streaks seem to circle without end.
            float angle = (time + i) * Tau / 3;
            brush.At(0, 0, () => brush.Among(0, 0, 0, 1, Brush.Slant, () =>
                brush.Streak(Brush.Polar(0, 0, 27, angle - .35f), Brush.Polar(0, 0, 27, angle), 3, unseen)));
        }
    }

    private static void Gas(Brush brush, float time)
    {
        brush.Glow(0, -8, 36, Light.Amber, .16f);
        brush.Vapour(time, 38, 12, smog, .36f);
    }

    private static void Stain(Brush brush, float time)
    {
        brush.Among(0, 0, 0, 1, Brush.Slant, () =>
        {
            // The gradient ends at the circle's own radius of 104 with opacity 0, so the stain has
            // no hard edge. It stays fairly dense up to .72, about 75 from the middle. Change both
            // radii together.
            using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 104,
                [Colour.Of(0x7a6a1c, .5f), Colour.Of(0x7a6a1c, .34f), Colour.Of(0x7a6a1c, 0)], [0, .72f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            brush.Canvas.DrawCircle(0, 0, 104, paint);
        });
        // The rim breathes between 98 and 100, just inside the faded edge of the stain.
        brush.Ring(0, 0, 99 + Sin(time * Tau), 1.8f, Light.Amber, .45f);
    }
}
