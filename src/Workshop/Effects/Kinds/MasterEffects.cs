using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The light that the army's masters leave behind, wear and turn into.</summary>
internal static class MasterEffects
{
    private const float SpiritReach = 75;

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("master_guardian_dash_trace", 7, 2, 46, static (brush, time) => Trace(brush, time)),
        new("master_guardian_spirit_arrival", 12, 2, 110, static (brush, time) => Arrival(brush, time)),
        Effect.Still("master_guardian_spirit_ring", SpiritReach + 12, static brush => Ring(brush)),

        // The left half, starting at the middle. The game mirrors it for the right half.
        Effect.Loop("master_diplomat_shield_half", 8, 3, 84, static (brush, time) => HalfShield(brush, time)),
    ];

    /// <summary>Where he was a moment ago, facing right.</summary>
    private static void Trace(Brush brush, float time)
    {
        var power = 1 - Ease(time);
        brush.Glow(0, -20, 26, Light.Cyan, .5f * power);
        for (var i = 0; i < 5; i++)
        {
            float y = -5 - i * 8, length = (20 + 12 * Chance(i, 3)) * (1 - time * .5f);
            brush.Streak(new SKPoint(-length, y), new SKPoint(length * .55f, y), 5 * power, i % 2 == 0 ? Light.Cyan : Light.White, .8f);
        }
    }

    private static void Arrival(Brush brush, float time)
    {
        var swell = Swell(Part(time, 0, .95f));
        brush.Column(0, 44 * swell, 100, Light.Gold, .8f * swell);
        brush.Ring(0, 0, 46 * Ease(time * 1.3f), 4 * (1 - time), Light.Gold);
        for (var i = 0; i < 6; i++)
        {
            var risen = Fraction(time * 1.4f + i / 6f);
            var x = Sin(i * 2.2f + risen * 3) * 20 * (1 - risen * .5f);
            brush.Streak(new SKPoint(x, -risen * 84 + 12), new SKPoint(x, -risen * 84), 4.5f * Swell(risen) * swell, Light.White);
        }
    }

    private static void Ring(Brush brush)
    {
        brush.Ring(0, 0, SpiritReach, 5, Light.Gold);
        for (var i = 0; i < 12; i++)
        {
            var angle = i * Tau / 12;
            SKPoint outer = Brush.Polar(0, 0, SpiritReach - 5, angle), inner = Brush.Polar(0, 0, SpiritReach - (i % 3 == 0 ? 20 : 12), angle);
            brush.Beam(new SKPoint(outer.X, outer.Y * Brush.Slant), new SKPoint(inner.X, inner.Y * Brush.Slant), 2.4f, Light.Gold);
        }
    }

    private static void HalfShield(Brush brush, float time)
    {
        const float height = 36, belly = 17;
        var middle = -height;
        var shine = .8f + .2f * Sin(time * Tau);
        using (var plate = Curve(belly, .2f))
        using (var fill = Colour.Fill(Light.Cyan.Rim, .24f * shine))
            brush.Canvas.DrawPath(plate, fill);
        brush.Glint(Curve(belly, null), 3, Light.Cyan, shine);
        var run = -.8f + 1.6f * Fraction(time);
        brush.Glow(-belly * Cos(run * 1.1f) + 4, middle + height * Sin(run), 11, Light.White, .7f * Swell(time));

        SKPath Curve(float depth, float? back)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(8, middle - height);
            path.CubicTo(-depth, middle - height * .7f, -depth, middle + height * .7f, 8, middle + height);
            if (back is { } inner)
            {
                path.CubicTo(-depth * inner, middle + height * .5f, -depth * inner, middle - height * .5f, 8, middle - height);
                path.Close();
            }
            return path.Detach();
        }
    }
}
