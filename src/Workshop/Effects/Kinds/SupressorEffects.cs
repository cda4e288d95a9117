/*
 * Supplies the clips of a hatch, a gleam, a ray and an impact under the names in All. Rays.Flash
 * builds the ray, and each of the others has a painter here that draws one moment. Hatch takes an
 * amount of opening instead of the time, so its entry in All sets the pace of the doors.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The machines' sniper: its hatch in the ground, the gleam that gives it away, its beam.</summary>
internal static class SupressorEffects
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("peripherals_supressor_hatch", 6, 2, 52, static (brush, time) => brush.At(0, 0, () => Hatch(brush, Ease(time * 1.1f)), scale: .78f)),
        new("peripherals_supressor_gleam", 7, 1, 60, static (brush, time) => Gleam(brush, time)),
        Rays.Flash("peripherals_supressor_ray", 15, Light.Red),
        new("peripherals_supressor_impact", 9, 2, 62, static (brush, time) => Impact(brush, time)),
    ];

    /// <summary>Two steel doors slide apart.</summary>
    private static void Hatch(Brush brush, float open)
    {
        brush.Shadow(0, 2, 40 + 14 * open, .3f);
        brush.Solid(pencil =>
        {
            pencil.Ball(0, 0, 38, 15, Tones.Steel);
            pencil.Ball(0, 0, 32, 11.5f, Tones.Night);
            // With side at -1 and then 1, the same formulas give two mirrored doors.
            for (var side = -1; side < 2; side += 2)
            {
                // Closed, the doors meet at 0 and reach 31 to each side. Fully open they run from
                // 27 to 56, which leaves a gap of 54 over the dark disc.
                float inner = side * 27 * open, outer = side * (31 + 25 * open), edge = side * (20 + 25 * open);
                pencil.Hard(Tones.Steel, inner, -11, edge, -11, outer, -4, outer, 7, edge, 14, inner, 14);
                pencil.Hard(Tones.Teal, inner, -12, edge, -12, outer, -5, outer, 4, edge, 11, inner, 11);
                (inner, edge, outer) = (inner + side * 5, edge - side * 3, outer - side * 6);
                // The values were just pulled inward, so a rim of teal stays visible around the
                // shell. The lamp below uses the moved edge too: fully open on the right, edge is
                // 45 - 3 = 42 and the lamp sits at 40.
                pencil.Hard(Tones.Shell, inner, -8, edge, -8, outer, -3, outer, 2, edge, 7, inner, 7);
                pencil.Ball(edge - side * 2, -.5f, 2.4f, 2.4f, Tones.Crimson);
            }
        });
    }

    /// <summary>A star with one long horizontal ray: light on a lens.</summary>
    private static void Gleam(Brush brush, float time)
    {
        var power = Swell(time);
        brush.Glow(0, 0, 34 * power, Light.Red, .9f);
        for (var i = 0; i < 4; i++)
        {
            // Opposite rays get the same length: 50 for even i, 20 for odd.
            var reach = (i % 2 == 0 ? 50 : 20) * power;
            brush.Streak(new SKPoint(0, 0), Brush.Polar(0, 0, reach, i * PI / 2 + PI / 2), 6 * power, Light.White);
        }
        brush.Star(0, 0, 13 * power, 4, Light.White, PI / 4, .3f);
    }

    private static void Impact(Brush brush, float time)
    {
        // The flash starts at .05 and runs a fifth faster than the clip, so its time passes 1 at
        // about .79.
        brush.Flash(0, 0, time * 1.2f + .05f, 30, Light.Red);
        brush.Ring(0, 0, 44 * Ease(time), 6 * (1 - time), Light.Red, 1, 1);
        brush.Sparks(time, 12, 6, 50, 34, 3.4f, Light.Red);
    }
}
