using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// The beams between two posts, stretched from one to the other, and what happens where they touch a machine. The machines' beams
/// are red, ours are blue.
/// </summary>
internal static class BarrierBeams
{
    private static readonly Light red = new(0xff7a48, 0xe0240c);

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. Of("peripheral_barrier", red), .. Of("peripheral_barrier_blue", new Light(0x4fc4ff, 0x0f48d8)),
        new("peripheral_barrier_spark", 8, 2, 40, static (brush, time) => Spark(brush, time, red))
    ];

    private static IEnumerable<Effect> Of(string name, Light light) =>
    [
        new(name + "_ray_on", 5, 2, Rays.Length, (brush, time) => Beam(brush, light, Ease(time), time)),
        Effect.Loop(name + "_ray_loop", 6, 2, Rays.Length, (brush, time) => Beam(brush, light, 1, time)),
        new(name + "_ray_off", 5, 2, Rays.Length, (brush, time) => Beam(brush, light, 1 - time, time))
    ];

    /// <summary>On a machine that the beam speeds up. Only machines' beams do that.</summary>
    private static void Spark(Brush brush, float time, Light light)
    {
        brush.Glow(0, 0, 30 * (1 - time), light, 1 - time);
        for (var bolt = 0; bolt < 3; bolt++)
            brush.Bolt(default, Brush.Polar(0, 0, 12 + 16 * Ease(time), bolt * 2.1f + time), 3 * (1 - time), 9,
                bolt + (int)(time * 8) * 3, light, 1 - time);
        brush.Flash(0, 0, .1f + .9f * time, 12, Light.White);
        brush.Sparks(time, 7, 5, 28, 22, 2.6f, light);
    }

    /// <summary>Two waves that cross and a straight core, so that it doesn't look like a rope.</summary>
    private static void Beam(Brush brush, Light light, float power, float time) => Rays.Within(brush, b =>
    {
        if (power < .05f) return;
        b.Beam(new SKPoint(-20, 0), new SKPoint(Rays.Length + 20, 0), 2.8f * power, light, power);
        const int steps = 24;
        Span<float> wave = stackalloc float[(steps + 1) * 2];
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i <= steps; i++)
                (wave[i * 2], wave[i * 2 + 1]) = (i * Rays.Length / steps, side * 3.4f * power * Sin((i * 4f / steps - time) * Tau));
            b.Glint(Drawing.Shapes.Open(false, wave), 1.5f, light, .75f * power);
        }
        for (var knot = 0; knot < 3; knot++)
        {
            var x = Fraction(time + knot / 3f) * (Rays.Length + 40) - 20;
            b.Streak(new SKPoint(x - 22, 0), new SKPoint(x + 8, 0), 4 * power, Light.White, power);
        }
    });
}
