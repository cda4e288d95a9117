using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Karst's missiles, going up and coming down, and how they burst.</summary>
internal static class KarstMissiles
{
    private const float Reach = 60;

    private static readonly (string Name, Light Light)[] loads = [("rock", Light.Amber), ("fire", Light.Fire), ("wave", Light.Gold)];

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. loads.SelectMany(static load => (Effect[])
        [
            Effect.Still($"karst_missile_{load.Name}_up", Reach, brush => Draw(brush, load.Name, load.Light, 180)),
            Effect.Still($"karst_missile_{load.Name}_down", Reach, brush => Draw(brush, load.Name, load.Light, 0)),
        ]),
        new("karst_wave_shot", 7, 2, 110, static (brush, time) =>
        {
            brush.Flash(0, 0, Part(time, 0, .8f), 52, Light.Gold);
            brush.Ring(0, 0, 24 + 60 * Ease(time), 7 * (1 - time), Light.Amber, 1 - time, 1);
        }),
        new("karst_wave_burst", 14, 2, 230, static (brush, time) => Wave(brush, time)),
        Effect.Loop("karst_sparks", 12, 2, 60, static (brush, time) =>
        {
            brush.Glow(0, 0, 30, Light.Cyan, .3f);
            for (var i = 0; i < 4; i++)
            {
                var seed = (int)(time * 12) / 2 * 5 + i;
                var root = Brush.Polar(0, 0, 30 * Chance(i, seed), seed * 2.1f);
                var tip = Brush.Polar(root.X, root.Y, 22 + 14 * Chance(i, seed + 1), seed * 1.3f + i);
                (root.Y, tip.Y) = (root.Y * Brush.Slant, tip.Y * Brush.Slant - 9 * Chance(i, seed + 2));
                brush.Bolt(root, tip, 2.6f, 9, seed, Light.Cyan);
            }
        }),
    ];

    /// <summary>The tail points away from its direction of flight; a flame's tongue points upward.</summary>
    private static void Draw(Brush brush, string load, Light light, float turn)
    {
        brush.At(0, 0, () =>
        {
            brush.Flame(0, 8, 40, 54, 3, light, .75f);
            brush.Flame(-9, 4, 18, 36, -5, light, .6f);
        }, turn);
        if (load == "wave")
        {
            brush.Glow(0, 0, 30, light);
            brush.Star(0, 0, 19, 8, light, turn, .7f);
            return;
        }
        foreach (var part in Karst.Powers.Where(part => part.Name == load)) brush.At(0, 0, () => brush.Solid(part.Draw), turn, .4f);
    }

    /// <summary>A wall of air that sweeps everyone away, together with whatever was on the ground.</summary>
    private static void Wave(Brush brush, float time)
    {
        brush.Flash(0, -8, Part(time, 0, .5f), 80, Light.Gold);
        brush.Ring(0, 0, 30 + 170 * Ease(time), 16 * (1 - time), Light.Amber, 1 - time);
        brush.Ring(0, 0, 10 + 130 * Ease(Part(time, .1f, 1)), 8 * (1 - time), Light.Gold, 1 - time);
        for (var i = 0; i < 20; i++)
        {
            var (angle, far) = (i * Tau / 20, 30 + (130 + 40 * Chance(i, 4)) * Ease(time));
            SKPoint tail = Brush.Polar(0, 0, far * .72f, angle), head = Brush.Polar(0, 0, far, angle + .12f);
            brush.Streak(tail with { Y = tail.Y * Brush.Slant }, head with { Y = head.Y * Brush.Slant }, 7 * (1 - time), Light.White, .8f * (1 - time));
        }
        brush.Debris(time, 12, 33, 170, 44, 8, Tones.Slate);
    }
}
