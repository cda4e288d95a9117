using Quellmarch.Workshop.Drawing;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Salva's missiles, in her colors, and their explosions.</summary>
internal static class PowerGirlEffects
{
    private static readonly Light rose = new(0xffb0d8, 0xf0408a);
    private static readonly Tone smoke = new(0x7a5c74, 0xb08ca8, 0x513c50);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("hero_power_girl_missile", 4, 2, 30, static (brush, time) => Shots.Missile(brush, time, .7f, Tones.Pink)),
        Effect.Loop("hero_power_girl_far_missile", 4, 2, 44, static (brush, time) =>
        {
            brush.Glow(0, 0, 22, Light.Cyan, .7f);
            Shots.Missile(brush, time, .95f, Tones.Aqua);
        }),
        Effect.Loop("hero_power_girl_bomblet", 8, 2, 20, static (brush, time) => Bomblet(brush, time)),
        new("hero_power_girl_blast", 8, 2, 48, static (brush, time) => Explosions.Burst(brush, time, 13, rose, smoke, Tones.Iron, 3, grounded: false)),
        new("hero_power_girl_whirl_blast", 11, 2, 84, static (brush, time) =>
        {
            Explosions.Burst(brush, time, 24, rose, smoke, Tones.Iron, 5);
            brush.Ring(0, 0, 46 * Ease(time * 1.3f), 5 * (1 - Part(time, 0, .6f)), rose);
        }),

        // Around her feet while her range is increased.
        Effect.Loop("hero_power_girl_reach", 10, 3, 56, static (brush, time) => Reach(brush, time))
    ];

    private static void Bomblet(Brush brush, float time)
    {
        brush.Glow(0, 0, 13, rose, time < .5f ? .9f : .4f);
        brush.At(0, 0, () => brush.Solid(pencil =>
        {
            pencil.Ball(0, 0, 5.5f, 5.5f, Tones.Pink);
            pencil.Box(0, 0, 11, 3, 1, Tones.Enamel);
            pencil.Ball(0, -5.5f, 2, 2, time < .5f ? pencil.Lit(Tones.Amber) : Tones.Iron);
        }), time * 360);
    }

    /// <summary>Arrowheads that run outward.</summary>
    private static void Reach(Brush brush, float time) => brush.Among(0, 0, 0, 1, Brush.Slant, () =>
    {
        brush.Ring(0, 0, 25, 2.4f, Light.Cyan, .85f, 1);
        for (var i = 0; i < 6; i++)
        {
            var run = Fraction(time + i % 2 * .5f);
            float angle = (i + .5f) * Tau / 6, far = 34 + 12 * run, power = Swell(run);
            var tip = Brush.Polar(0, 0, far + 7, angle);
            for (var side = -1; side < 2; side += 2)
                brush.Streak(Brush.Polar(0, 0, far - 6, angle + side * .22f), tip, 5.5f * power, Light.Cyan, power);
        }
    });
}
