/*
 * Draws wrecks in five sizes with the light that wakes them, and the discharges, bursts and surge
 * balls of machines. Wrecks makes a pair of still pictures for a size, the wreck and the glow to
 * lay over it, and both must get the same seed and scale to fit. Glow also repeats points and a
 * tilt from Wreck, so the two methods have to be changed together. The moving effects work from
 * time alone and share their cyan light.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Everything that machines leave, charge, wake up and throw.</summary>
internal static class PeripheralEffects
{
    private static readonly Tone soot = new(0x4a4658, 0x77728a, 0x2e2a3a);

    /// <summary>
    /// The five seeds differ, so the sizes also differ in the tilt of the hull and in how the
    /// scraps lie.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        .. Wrecks("tiny", .7f, 3), .. Wrecks("small", 1, 0), .. Wrecks("medium", 1.25f, 1), .. Wrecks("big", 1.5f, 2), .. Wrecks("huge", 1.8f, 4),

        new("peripherals_charge_explosion", 14, 2, 120, static (brush, time) => Discharge(brush, time)),
        new("peripherals_wake_contact", 8, 2, 40, static (brush, time) => Elements.Shock(brush, time, Light.Cyan)),
        new("peripherals_wake_burst", 10, 2, 84, static (brush, time) => Wake(brush, time)),
        Effect.Loop("peripherals_surge_ball", 6, 2, 26, static (brush, time) => Ball(brush, time)),
    ];

    private static IEnumerable<Effect> Wrecks(string name, float size, int seed)
    {
        // Drawing is done at one size and scaled as a whole, and the picture's size of 44 grows
        // with it: 30.8 for tiny, 79.2 for huge.
        yield return Effect.Still($"peripheral_wreck_{name}", 44 * size, brush => brush.At(0, 0, () => Wreck(brush, seed), scale: size));
        yield return Effect.Still($"peripheral_wreck_{name}_glow", 44 * size, brush => brush.At(0, 0, () => Glow(brush, seed), scale: size));
    }

    /// <summary>A hull on its side with a hole in it, a leg in the air, a dead eye beside it.</summary>
    private static void Wreck(Brush brush, int seed)
    {
        brush.Shadow(0, 0, 27, .4f);
        for (var i = 0; i < 5; i++)
        {
            // Scraps lie 1.3 radians apart, and the seed turns the whole set around the hull.
            var place = Brush.Polar(0, 0, 22 + 4 * Chance(i, seed), i * 1.3f + seed);
            var (radius, tone) = (2.6f + 1.6f * Chance(i, seed + 3), i % 2 == 0 ? Tones.Shell : Tones.Teal);
            // A for loop has a single i for all its turns; the copy gives the callback a value
            // that no longer changes.
            var piece = i;
            brush.At(place.X, place.Y * Brush.Slant, () => brush.Piled(Brush.Piece.Plate, radius, piece, piece * 50, tone));
        }
        brush.Solid(pencil =>
        {
            // Parts are drawn from back to front, so the far leg, in its darker tones, has to come
            // before the hull.
            pencil.Limb(new SKPoint(-10, -8), new SKPoint(-21, -13), 3.6f, Tones.Steel.Far);
            pencil.Limb(new SKPoint(-21, -13), new SKPoint(-25, -3), 3.2f, Tones.Steel.Far);
            pencil.Plate(-26, -2, 9, 4.4f, 1.4f, Tones.Teal.Far);
            // The remainder is taken from 5 * seed before it is added, so seeds 0 to 4 tilt the
            // hull by -13, -8, -3, -9 and -4 degrees. Glow repeats this expression.
            pencil.At(-2, -9, -13 + 5 * seed % 11, () =>
            {
                pencil.Plate(0, 0, 32, 18, 5, Tones.Shell);
                pencil.Plate(-9, 5, 13, 5, 1.5f, Tones.Teal);
                // The dark hole is painted over the plates, and the strut after it seems to hang
                // inside.
                pencil.Hard(Tones.Night, -4, -9, 1, -4, 4, -7, 8, -1, 13, -3, 11, 4, 5, 3, 2, 7, -2, 2, -7, 1);
                pencil.Limb(new SKPoint(1, 1), new SKPoint(8, 2), 1.6f, Tones.Iron);
            });
            pencil.Limb(new SKPoint(6, -14), new SKPoint(13, -27), 3.8f, Tones.Steel);
            pencil.Limb(new SKPoint(13, -27), new SKPoint(22, -23), 3.4f, Tones.Steel);
            pencil.Plate(24, -22, 5, 9, 1.6f, Tones.Teal);
            pencil.Cable(new SKPoint(6, -6), new SKPoint(14, -15), new SKPoint(17, -5), 1.8f, Tones.Iron);
            pencil.At(18, -3, 28, () =>
            {
                pencil.Plate(0, 0, 14, 11, 3, Tones.Shell);
                pencil.Ball(2, 0, 3.8f, 3.8f, Tones.Night);
                pencil.Ball(2, 0, 1.6f, 1.6f, Tones.Crimson.Far);
            });
        });
        brush.Cloud([new(-6, -21, 2.6f), new(-4, -25, 3.4f), new(-7, -30, 2.4f)], soot, .55f);
    }

    /// <summary>Drawn over the wreck: power runs through it again.</summary>
    private static void Glow(Brush brush, int seed)
    {
        brush.Glow(0, -9, 34, Light.Cyan, .8f);
        brush.Ring(0, 0, 27, 2.2f, Light.Cyan);
        // Same place and tilt as the hull in Wreck; if they differ, the outline slides off it.
        brush.At(-2, -9, () => brush.Glint(Shapes.Oval(0, 0, 16, 9), 1.8f, Light.Cyan), -13 + 5 * seed % 11);
        // The two bolts join at 4, -12 and lead from the foot of the far leg to the end of the
        // raised one, so their outer ends must follow the limbs in Wreck.
        brush.Bolt(new SKPoint(-25, -3), new SKPoint(4, -12), 2.4f, 7, seed, Light.Cyan);
        brush.Bolt(new SKPoint(4, -12), new SKPoint(22, -23), 2.4f, 7, seed + 1, Light.Cyan);
        // Sits on the dead eye. The picture is still, so the flash is held at a fixed .2 of its
        // course.
        brush.Flash(20, -3, .2f, 7, Light.Red);
    }

    private static void Discharge(Brush brush, float time)
    {
        Explosions.Burst(brush, time, 40, Light.Cyan, soot, Tones.Shell, 6);
        for (var i = 0; i < 8; i++)
        {
            float angle = i * Tau / 8 + .2f, far = 62 * Ease(time * 1.5f);
            // The bolts get new seeds at the 14 steps given in All, and times 8 keeps the sets
            // apart: at time .5 they are 56 to 63. They are thinned from .1 to .7, before the
            // explosion is over.
            brush.Bolt(new SKPoint(Cos(angle) * far * .4f, Sin(angle) * far * .4f * Brush.Slant),
                new SKPoint(Cos(angle) * far, Sin(angle) * far * Brush.Slant), 3.4f * (1 - Part(time, .1f, .7f)), 10, i + (int)(time * 14) * 8, Light.Cyan);
        }
    }

    private static void Wake(Brush brush, float time)
    {
        // The column is at full height by half the time, while it narrows and fades to nothing at
        // the end.
        brush.Column(0, 22 * (1 - time), 62 * Ease(time * 2), Light.Cyan, .8f * (1 - time));
        brush.Ring(0, 0, 36 * Ease(time), 5 * (1 - time), Light.Cyan);
        brush.Flash(0, -12, time, 22, Light.Cyan);
        brush.Sparks(time, 9, 5, 34, 30, 2.6f, Light.Cyan);
    }

    private static void Ball(Brush brush, float time)
    {
        brush.Glow(0, 0, 19, Light.Cyan, .8f);
        brush.Dot(0, 0, 6.4f, 0x6ff0ff);
        brush.Dot(0, 0, 4, Colour.White);
        for (var i = 0; i < 4; i++)
        {
            var angle = i * Tau / 4 + time * 2;
            // Bolts start on the rim of the white core, radius 4, and change shape six times per
            // loop, matching the 6 in All.
            brush.Bolt(Brush.Polar(0, 0, 4, angle), Brush.Polar(0, 0, 14, angle), 1.8f, 6, i + (int)(time * 6) * 4, Light.Cyan);
        }
    }
}
