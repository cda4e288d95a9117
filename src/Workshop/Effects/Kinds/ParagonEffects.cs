/*
 * Draws the light of the Paragon's sword strokes and pictures of him as a glowing ghost. Sweep
 * builds the crescent for the blade and its fainter echo, Wind adds dust along the same front, and
 * Cut is a straight stroke. InLight takes another path: it draws the real unit in a fixed pose and
 * recolours it with a matrix, so changes to the unit show up in the ghosts too.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Figures.Units;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The Paragon: the sweeps of his sword, and himself in light.</summary>
internal static class ParagonEffects
{
    private static readonly Light blade = new(0xfff0b8, 0xf0a83a);

    // How much of a picture's light and dark is left in a ghost: its outlines vanish, and its white shines.
    private static readonly float[] ghostly =
    [
        .16f, .30f, .06f, 0, .04f,
        .26f, .52f, .10f, 0, .10f,
        .30f, .58f, .12f, 0, .22f,
        0, 0, 0, .82f, 0
    ];

    /// <summary>
    /// Four rows for red, green, blue and opacity, with five numbers per row, the last being added
    /// on top. Equal weights in the first three rows drop the original hues, and the added .55, .6
    /// and .7 turn even black into a bright blue. The opacity row adds 0, so empty places stay
    /// empty.
    /// </summary>
    private static readonly float[] shining =
    [
        .2f, .3f, .1f, 0, .55f,
        .2f, .3f, .1f, 0, .6f,
        .2f, .3f, .1f, 0, .7f,
        0, 0, 0, .9f, 0
    ];

    /// <summary>
    /// The plain ghost and the shining one both use this pose, so they cover each other exactly
    /// when laid together.
    /// </summary>
    private static readonly Pose charging = new() { Go = 1, Ground = 30, Phase = .12f, Wind = .85f };
    private static readonly Pose struck = new() { Go = 1, Ground = 30, Phase = .6f, Hit = 1 };

    /// <summary>
    /// The echo starts at .12 and runs on a smaller radius, so it trails the blade. The critical
    /// hit crosses two streaks, tilted by -38 and 38 degrees.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        // His strike: the blade's light, its echo, the wind on the ground, sparks.
        new("hero_paragon_sweep", 7, 2, 130, static (brush, time) => Sweep(brush, time, 96, 17, blade)),
        new("hero_paragon_sweep_echo", 8, 2, 130, static (brush, time) => Sweep(brush, Part(time, .12f, 1), 78, 8, Light.Ice)),
        new("hero_paragon_sweep_ground", 9, 2, 130, static (brush, time) => Wind(brush, time)),
        new("hero_paragon_sweep_sparks", 8, 2, 150, static (brush, time) => brush.At(58, 6, () => brush.Sparks(time, 9, 6, 78, 30, 4.5f, blade))),
        new("hero_paragon_critical", 8, 2, 70, static (brush, time) =>
        {
            brush.Flash(0, 0, .03f + time, 34, Light.Gold);
            var reach = 46 * Ease(time * 2);
            for (var cut = -1; cut < 2; cut += 2)
                brush.At(0, 0, () => brush.Streak(new SKPoint(-reach, 0), new SKPoint(reach, 0), 9 * (1 - time), Light.Gold), cut * 38);
            brush.Sparks(time, 8, 3, 46, 26, 4, Light.Gold);
        }),

        Effect.Still("hero_paragon_ghost", 110, static brush => InLight(brush, charging, ghostly)),
        Effect.Still("hero_paragon_ghost_struck", 110, static brush => InLight(brush, struck, ghostly)),
        Effect.Still("hero_paragon_ghost_shine", 110, static brush => InLight(brush, charging, shining)),
        new("hero_paragon_ghost_release", 8, 2, 70, static (brush, time) =>
        {
            brush.Flash(0, 0, .04f + time, 36, Light.Ice);
            // Flat is 1 because this ring faces the viewer and does not lie on the ground.
            brush.Ring(0, 0, 56 * Ease(time), 5 * (1 - time), Light.Ice, flat: 1);
        }),

        // From left to right through the enemy; the game rotates it.
        new("hero_paragon_cut", 8, 2, 96, static (brush, time) => Cut(brush, time))
    ];

    private static void InLight(Brush brush, Pose pose, float[] colours)
    {
        using var filter = SKColorFilter.CreateColorMatrix(colours);
        using var paint = new SKPaint { ColorFilter = filter, Blender = Additive.Blender };
        brush.Glow(0, -28, 52, Light.Ice, .3f);
        // The figure is gathered in a layer, and recolouring and additive light apply to it as a
        // whole at Restore. Painted directly, overlapping parts would add up to bright patches.
        // The shadow is turned off on a copy, or it would shine as well.
        brush.Canvas.SaveLayer(paint);
        (HeroUnits.Paragon with { CastsShadow = false }).Draw(brush.Canvas, pose);
        brush.Canvas.Restore();
    }

    /// <summary>A crescent that runs from behind his back around his front, and thins out behind the blade.</summary>
    private static void Sweep(Brush brush, float time, float radius, float width, Light light)
    {
        const int pieces = 22;
        // Angles in radians. The head covers its 3.5, about 200 degrees, by two thirds of the
        // time; the tail sets off at .2 and is still slightly behind at the end.
        float head = -1.9f + 3.5f * Ease(time * 1.5f), tail = -1.9f + 3.5f * Part(time, .2f, 1.05f);
        // Also covers the very start, when head and tail are at the same angle and there is no
        // area to fill.
        if (head - tail < .05f)
            return;
        brush.Among(0, 8, 0, 1, .62f, () =>
        {
            // Room for 23 outer and 23 inner points of two numbers. It is taken once, outside the
            // loop, and overwritten in full for the next layer.
            Span<float> points = stackalloc float[(pieces + 1) * 4];
            foreach (var layer in light.Layers)
            {
                for (var i = 0; i <= pieces; i++)
                {
                    var part = i / (float)pieces;
                    var angle = tail + (head - tail) * part;
                    // Thickness is 0 at the tail, about .7 of the width halfway and .19 at the
                    // head, so the crescent ends in a point behind and a narrow edge in front.
                    var thick = width * layer.Size * Sin(Min(1, part * 1.12f) * PI * .94f) * (.4f + .6f * part);
                    // Most of the thickness goes inwards, so the outer edge stays close to the
                    // radius.
                    var (outer, inner) = (Brush.Polar(0, 0, radius + thick * .5f, angle), Brush.Polar(0, 0, radius - thick * 1.1f, angle));
                    (points[i * 2], points[i * 2 + 1]) = (outer.X, outer.Y);
                    // Inner points are stored backwards to make one closed outline: i = 22 lands
                    // at index 46, right after the last outer point, and i = 0 at 90.
                    var back = (pieces * 2 + 1 - i) * 2;
                    (points[back], points[back + 1]) = (inner.X, inner.Y);
                }
                using var shape = Shapes.Hard(points);
                using var fill = Colour.Fill(layer.Colour, layer.Alpha * (1 - Part(time, .6f, 1)));
                if (layer.Size == 1)
                    fill.Blender = Additive.Blender;
                brush.Canvas.DrawPath(shape, fill);
            }
        });
    }

    private static void Wind(Brush brush, float time)
    {
        brush.Among(18, 0, 0, 1, Brush.Slant, () =>
        {
            for (var i = 0; i < 5; i++)
            {
                // The front runs from 46 to 104 over an arc of 1.1 to either side, and the streaks
                // behind it shorten to nothing.
                float angle = -1.1f + i * .55f, far = 46 + 58 * Ease(time);
                brush.Streak(Brush.Polar(0, 0, far - 20 * (1 - time), angle), Brush.Polar(0, 0, far, angle), 6 * (1 - time), Light.White, .7f);
            }
        });
        brush.Cloud(Enumerable.Range(0, 15).Select(i =>
        {
            var place = Brush.Polar(18, 0, 44 + 50 * Ease(time), -1.2f + i * .17f);
            // Puffs are flattened by position only, outside the slanted canvas, so they stay
            // round.
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 4 * time, (6 + 5 * Swell(time)) * (.8f + .4f * Chance(i)));
        }), new Tone(0xb89a7a, 0xe0c8a6, 0x8a6e55), .5f * (1 - Part(time, .2f, .95f)));
    }

    private static void Cut(Brush brush, float time)
    {
        // The stroke begins partly drawn, is complete at time .375 and thins out from .2 on.
        float reach = 84 * Ease(.25f + time * 2), thin = 1 - Part(time, .2f, 1);
        brush.Glow(0, 0, 34, Light.Ice, .8f * thin);
        brush.Streak(new SKPoint(-reach, 0), new SKPoint(reach, 0), 11 * thin, Light.Ice);
        // The white core reaches further forward than back, which gives the cut its direction to
        // the right.
        brush.Streak(new SKPoint(-reach * .5f, 0), new SKPoint(reach * .8f, 0), 5 * thin, Light.White);
        brush.Sparks(time, 6, 2, 44, 18, 3.4f, Light.Ice);
    }
}
