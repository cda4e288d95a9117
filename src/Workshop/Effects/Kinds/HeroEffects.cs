/*
 * Collects the clips of single heroes, masters and player powers. Entries in All bind a clip name
 * to a drawing method, often with just a colour to tell them apart, so a change to Pierced, Vanish
 * or Slash shows in several heroes at once. The methods redraw the whole picture from time and
 * keep nothing between frames. The orbital strike is split into a ray, a burnt place and a
 * crosshair, which are separate clips; the first two have the same length and the same power
 * curve, so that they can play together.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Effects that belong to one hero, one squad of masters or one power of the player.</summary>
internal static class HeroEffects
{
    /// <summary>
    /// Serves both as the size given to the ray's clip and as the height at which Ray cuts the
    /// beam, so the two change together.
    /// </summary>
    private const float OrbitalRay = 250;

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("hero_marine_power_enemy_hit", 7, 2, 40, static (brush, time) => Pierced(brush, time, Light.Cyan)),
        new("hero_marine_power_shot_light", 7, 2, 56, static (brush, time) => brush.Glow(0, 0, 52, Light.Cyan, .9f * (1 - time))),
        new("hero_marine_power_shot_body_flash", 6, 1, 44, static (brush, time) => brush.Flash(0, 0, .05f + time, 20, Light.Cyan)),
        new("hero_marine_power_hit_floor", 8, 2, 42, static (brush, time) => Furrow(brush, time)),
        new("hero_mercenary_ray_impact", 6, 2, 40, static (brush, time) => Pierced(brush, time, Light.Red)),
        new("hero_mercenary_ray_impact_invisible", 6, 2, 40, static (brush, time) => Pierced(brush, time, Light.White)),
        new("hero_mercenary_short_range_impact", 6, 2, 40, static (brush, time) => Pierced(brush, time, Light.Amber)),
        new("hero_mercenary_instakill_death", 12, 2, 66, static (brush, time) => Vanish(brush, time, Light.Red)),
        new("master_channeler_instakill_explosion", 12, 2, 66, static (brush, time) => Vanish(brush, time, Light.Violet)),
        new("hero_rizerar_bullet_hit", 6, 1, 40, static (brush, time) => Pierced(brush, time, Light.Green)),
        new("hero_paragon_attack_slash", 7, 1, 40, static (brush, time) => Slash(brush, time, Light.Gold)),
        new("hero_mecha_spin_hit", 7, 1, 34, static (brush, time) => Slash(brush, time, Light.Amber)),
        new("hero_zudarud_dragon_hit", 8, 2, 40, static (brush, time) => Bite(brush, time)),

        // The orbital strike. Its ray is above the place that it burns, and may be stretched upward.
        new("orbital_strike_ray", 12, 4, OrbitalRay, static (brush, time) => Ray(brush, Swell(Part(time, -.12f, 1.05f)), time)),
        new("orbital_strike_ground", 12, 4, 84, static (brush, time) => Burnt(brush, Swell(Part(time, -.12f, 1.05f)), time)),
        Effect.Loop("orbital_strike_crosshair", 8, 3, 64, static (brush, time) => Crosshair(brush, time)),

        new("vozovadu_collection_effect1", 10, 2, 48, static (brush, time) => Collected(brush, time, 1)),
        new("vozovadu_collection_effect2", 10, 2, 48, static (brush, time) => Collected(brush, time, 2)),
        new("power_proximity_bollard_shock", 7, 2, 34, static (brush, time) => Elements.Shock(brush, time, Light.Cyan)),
        Effect.Still("special_army_cannon_flash", 110, static brush =>
        {
            brush.Glow(0, 0, 104, Light.Amber);
            brush.Star(0, 0, 50, 10, Light.Amber);
        }),
    ];

    /// <summary>
    /// The tail stays at -6 and the tip runs from 8 toward 28 along positive x, the way the shot
    /// flies. Width falls with time, so the streak is gone at the end.
    /// </summary>
    private static void Pierced(Brush brush, float time, Light light)
    {
        brush.Flash(0, 0, .04f + time, 14, light);
        brush.Streak(new SKPoint(-6, 0), new SKPoint(8 + 20 * Ease(time), 0), 7 * (1 - time), light);
        brush.Sparks(time, 6, 4, 24, 14, 3, light);
    }

    private static void Furrow(Brush brush, float time)
    {
        // Five puffs stand 9 apart, from -18 to 18, and rise at different speeds through Chance.
        // The dust starts to fade at time .5, about when the cyan glow below reaches 0, at .8 /
        // 1.5 = .53.
        brush.Cloud(Enumerable.Range(0, 5).Select(i => new Brush.Puff((i - 2) * 9, -3 - 8 * time * (1 + Chance(i)), 6 * Swell(.1f + time * .9f))),
            new Tone(0x9f8263, 0xcdb08c, 0x745a45), .9f * (1 - Part(time, .5f, 1)));
        brush.Debris(time, 6, 4, 30, 22, 3.4f, Tones.Wood);
        brush.Glow(0, 0, 30, Light.Cyan, .8f - time * 1.5f);
    }

    /// <summary>A body dissolves into rising light.</summary>
    private static void Vanish(Brush brush, float time, Light light)
    {
        brush.Glow(0, -18, 44, light, .95f - time);
        brush.Column(0, 30 * Swell(Part(time, 0, .7f)), 56, light, .8f);
        brush.Ring(0, 0, 34 * Ease(time), 4 * (1 - time), light);
        for (var i = 0; i < 10; i++)
        {
            // Both ends of a streak rise together and stay 11 apart. The upper end lies a tenth
            // farther from the middle, so the streaks lean outward.
            float risen = Ease(time) * (26 + 26 * Chance(i, 2)), x = (Chance(i) - .5f) * 34;
            brush.Streak(new SKPoint(x, -risen + 5), new SKPoint(x * 1.1f, -risen - 6), 4.4f * (1 - time), light);
        }
    }

    private static void Slash(Brush brush, float time, Light light)
    {
        // The input to Ease reaches 1 at time .56, so the cut has its full length of 27 to either
        // side while it is still thinning.
        var sweep = Ease(time * 1.8f);
        brush.Glow(0, 0, 26, light, .7f * (1 - time));
        brush.At(0, 0, () =>
        {
            foreach (var layer in light.Layers)
            {
                // The crescent is painted once per layer of the light, with a thickness that
                // follows the layer's size. At time 1 the thickness is 0, and the lower and upper
                // edges meet at y 4.
                float half = 27 * sweep, thick = 8 * layer.Size * (1 - time);
                using var shape =
                    Shapes.Soft(-half, -8, -half * .3f, 4 + thick, half * .3f, 4 + thick, half, -8, half * .3f, 4 - thick * .4f, -half * .3f, 4 - thick * .4f);
                using var fill = Colour.Fill(layer.Colour, layer.Alpha);
                brush.Canvas.DrawPath(shape, fill);
            }
        }, -35);
        brush.Sparks(time, 4, 4, 26, 10, 3, light);
    }

    private static void Bite(Brush brush, float time)
    {
        // The jaws close in the first half of the clip: the tips go from 12 away to the middle,
        // and the roots from 28 to 20. From time .4 the teeth also get thinner, so they vanish
        // after the bite.
        var closed = Ease(time * 2);
        brush.Glow(0, 0, 28, Light.Fire, .8f * (1 - time));
        for (var jaw = -1; jaw < 2; jaw += 2)
            for (var tooth = -1; tooth < 2; tooth++)
                brush.Streak(new SKPoint(tooth * 10, jaw * (28 - 8 * closed)),
                    new SKPoint(tooth * 8, jaw * 12 * (1 - closed)), 10 * (1 - Part(time, .4f, 1)), Light.Fire);
    }

    /// <summary>
    /// Power sets the width, and a ray below .04 is not drawn at all. The beam runs 60 past the
    /// clip at both ends, so its ends are cut off straight; that lets the picture meet the ground
    /// and be stretched upward without showing a tip.
    /// </summary>
    private static void Ray(Brush brush, float power, float time)
    {
        if (power < .04f)
            return;
        brush.Canvas.Save();
        brush.Canvas.ClipRect(new SKRect(-80, -OrbitalRay, 80, 0));
        brush.Beam(new SKPoint(0, -OrbitalRay - 60), new SKPoint(0, 60), (24 + 2 * Sin(time * 40)) * power, Light.Cyan);
        brush.Canvas.Restore();
    }

    private static void Burnt(Brush brush, float power, float time)
    {
        brush.Glow(0, 0, 76 * power, Light.Cyan, .9f);
        brush.Ring(0, 0, 36 * power, 4, Light.Cyan);
        // The white ring runs outward three times per clip. At time .5 the fraction of 1.5 is .5,
        // which gives a radius of 30 and half the starting width.
        brush.Ring(0, 0, 60 * Fraction(time * 3), 3 * power * (1 - Fraction(time * 3)), Light.White);
        brush.Star(0, 0, 24 * power, 9, Light.Cyan, time * 3);
        brush.Sparks(Fraction(time * 3 + .2f), 9, (int)(time * 3), 56, 44, 4 * power, Light.Cyan);
    }

    private static void Crosshair(Brush brush, float time) => brush.Among(0, 0, 0, 1, .75f, () =>
    {
        brush.Ring(0, 0, 42 + 2 * Sin(time * Tau), 2.4f, Light.Red, 1, 1);
        // The four lines turn by a quarter of a circle per loop, after which each lies where its
        // neighbour was, so the loop has no visible seam.
        for (var i = 0; i < 4; i++)
            brush.Beam(Brush.Polar(0, 0, 24, i * PI / 2 + time * PI / 2), Brush.Polar(0, 0, 54, i * PI / 2 + time * PI / 2), 2.4f, Light.Red);
        brush.Dot(0, 0, 2.6f, Colour.White);
    });

    private static void Collected(Brush brush, float time, int seed)
    {
        for (var i = 0; i < 6; i++)
        {
            // Streaks start .06 apart and take .7 each, so the sixth runs from .3 to 1 and ends
            // with the clip. Steps of 1.05 radians spread six of them around the circle, and the
            // seed turns the whole set so that the two clips differ.
            float risen = Part(time, i * .06f, .7f + i * .06f), angle = i * 1.05f + seed;
            // Streaks that have not started or have already finished are skipped. The upper end
            // turns twice as far as the lower one, which twists the streak as the circle narrows
            // toward the axis.
            if (risen is > 0 and < 1)
                brush.Streak(new SKPoint(Cos(angle + risen) * 18 * (1 - risen), -risen * 38 + 6),
                    new SKPoint(Cos(angle + risen * 2) * 18 * (1 - risen), -risen * 38 - 5), 4.6f * Swell(risen), Light.Cyan);
        }
    }
}
