using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The shockers' strikes, the earth that they stir up on their way below the ground, and their flight there.</summary>
internal static class ShockerEffects
{
    private static readonly Tone earth = new(0x6d675f, 0x948c7f, 0x463f3a);

    public static IReadOnlyList<Effect> All { get; } =
    [
        // Stretched to its target, like all rays.
        new("peripherals_shocker_ray", 7, 2, Rays.Length, static (brush, time) => Rays.Within(brush, b => Ray(b, time))),
        new("peripherals_shocker_furrow", 12, 3, 26, static (brush, time) => Furrow(brush, time)),
        Effect.Loop("peripherals_shocker_ball", 8, 2, 30, static (brush, time) => Ball(brush, time)),
    ];

    private static void Ray(Brush brush, float time)
    {
        SKPoint from = new(0, 0), to = new(Rays.Length, 0);
        var power = 1 - Part(time, .45f, 1);
        var seed = (int)(time * 7) * 2;
        brush.Bolt(from, to, 7 * (1 - time * .8f), 8, seed, Light.Cyan, power);
        brush.Bolt(from, to, 3.4f * (1 - time * .8f), 13, seed + 1, Light.Cyan, power * .8f);
    }

    /// <summary>Clods break open, electricity flickers in the crack, and the earth settles again.</summary>
    private static void Furrow(Brush brush, float time)
    {
        var up = Ease(time * 4) * (1 - Part(time, .55f, 1));
        brush.Faded(1 - Part(time, .7f, 1), () =>
        {
            brush.Shadow(0, 1, 16, .35f);
            for (var i = 0; i < 6; i++)
            {
                var angle = i * Tau / 6 + .4f;
                var (clod, radius) = (i, (3.4f + 2.2f * Chance(i, 8)) * (.5f + .5f * up));
                brush.At(Cos(angle) * 11, Sin(angle) * 11 * Brush.Slant - 3 * up, () => brush.Piled(Brush.Piece.Rock, radius, clod, clod * 40, earth));
            }
        });
        if (time < .4f)
            brush.Bolt(new SKPoint(-9, 1), new SKPoint(9, -2), 2.2f * (1 - time * 2), 7, (int)(time * 12), Light.Cyan);
    }

    /// <summary>Rolled up in its shell, it tumbles through the air.</summary>
    private static void Ball(Brush brush, float time)
    {
        brush.Glow(0, 0, 25, Light.Cyan, .45f);
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Ball(0, 0, 13, 13, Tones.Shell);
            pencil.Plate(-6, -7, 10, 6, 2, Tones.Teal);
            pencil.Plate(-6, 7, 10, 6, 2, Tones.Teal);
            pencil.Hard(Tones.Night, -13, -2, 13, -2, 13, 2, -13, 2);
            pencil.Ball(7, 0, 4.2f, 4.2f, Tones.Crimson);
        }), time * 360);
        for (var i = 0; i < 3; i++)
        {
            var angle = i * Tau / 3 + time * Tau;
            brush.Bolt(Brush.Polar(0, 0, 12, angle), Brush.Polar(0, 0, 21, angle + .5f), 1.8f, 5, i + (int)(time * 8) * 3, Light.Cyan);
        }
    }
}
