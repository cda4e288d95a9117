using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// Devices that the player's powers leave to work on their own: the accumulator, mines
/// on legs, and crystals that fly into the counter.
/// </summary>
internal static class PowerDevices
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("power_accumulator_idle", 8, 3, 76, static (brush, time) => Accumulator(brush, 1, time)),
        new("power_accumulator_spawn", 8, 3, 92, static (brush, time) => Unfolding(brush, time)),
        new("power_accumulator_death", 8, 3, 104, static (brush, time) => Discharged(brush, time)),

        Effect.Loop("replicant_mine_walk", 6, 2, 26, static (brush, time) => Walker(brush, time)),
        new("replicant_mine_dig", 10, 2, 30, static (brush, time) => Digging(brush, time)),
        new("replicant_mine_clone", 12, 2, 58, static (brush, time) => Cloning(brush, time)) { Events = [new(8, "launch")] },
        Effect.Loop("replicant_mine_thrown", 8, 2, 26, static (brush, time) => Thrown(brush, time)),

        new("surge_burst", 9, 3, 104, static (brush, time) => Burst(brush, time)),
        new("surge_ray", 7, 3, 112, static (brush, time) => Ray(brush, time)),
        .. Enumerable.Range(1, 3).Select(static i => Effect.Loop($"surge_rock_{i}", 6, 2, 44, (brush, time) => Crystal(brush, time, i))),
    ];

    /// <summary>A caged crystal. The fuller it is, the brighter it shines.</summary>
    private static void Accumulator(Brush brush, float power, float time)
    {
        brush.Shadow(2, 1, 32);
        brush.Glow(0, -30, 42 + 4 * Sin(time * Tau), Light.Green, .55f * power);
        brush.Solid(pencil =>
        {
            pencil.Drum(0, 0, 27, 9, Tones.Steel);
            pencil.Limb(new SKPoint(-19, -12), new SKPoint(-15, -50), 5, Tones.Iron);
            pencil.Limb(new SKPoint(19, -12), new SKPoint(15, -50), 5, Tones.Iron);
            pencil.Power = power;
            pencil.Diamond(0, -33, 12, 21, pencil.Lit(Tones.Green));
            pencil.Power = 1;
            pencil.Drum(0, -50, 19, 7, Tones.Blue);
            pencil.Limb(new SKPoint(-9, -2), new SKPoint(-11, -46), 4, Tones.Steel);
            pencil.Limb(new SKPoint(9, -2), new SKPoint(11, -46), 4, Tones.Steel);
        });
        for (var i = 0; i < 3; i++)
        {
            var height = Fraction(time + i / 3f);
            brush.Ring(0, -14 - 34 * height, 17, 2.4f * Swell(height) * power, Light.Green);
        }
    }

    private static void Unfolding(Brush brush, float time)
    {
        var grown = Ease(time * 1.3f);
        brush.Ring(0, 0, 84 * Ease(time), 6 * (1 - time), Light.Green);
        brush.Among(0, 0, 0, 1 + .3f * (1 - grown), .35f + .65f * grown, () => Accumulator(brush, Part(time, .5f, 1), time));
        brush.Sparks(time, 9, 4, 70, 50, 4, Light.Green);
    }

    private static void Discharged(Brush brush, float time)
    {
        Explosions.Burst(brush, time, 36, Light.Green, new Tone(0x4d6858, 0x84a592, 0x31443a), Tones.Steel, 17);
        var seed = (int)(time * 7) * 5;
        for (var i = 0; i < 6 && time < .6f; i++)
        {
            var end = Brush.Polar(0, -10, 84 * Ease(time * 1.5f), i * Tau / 6 + Chance(seed, i));
            brush.Bolt(new SKPoint(0, -20), end, 4 * (1 - time), 16, seed + i, Light.Green);
        }
    }

    private static void Body(Brush brush, float y, float size, bool lit) => brush.At(0, y, () =>
    {
        if (lit)
            brush.Glow(0, -5, 14, Light.Red, .7f);
        brush.Solid(pencil =>
        {
            pencil.Part(Shapes.Soft(-11, 1, -10, -9, 0, -11, 10, -9, 11, 1, 6, 4, -6, 4), Tones.Iron);
            pencil.Mark(Tones.Gold.Base, 2.4f, -8, -2, 8, -2);
            pencil.Ball(0, -8, 3.4f, 3, lit ? pencil.Lit(Tones.Lens) : Tones.Crimson);
        });
    }, scale: size);

    private static void Walker(Brush brush, float time)
    {
        brush.Shadow(0, 1, 13);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 4; i++)
            {
                float side = i < 2 ? -1 : 1, phase = (time + i * .25f) * Tau;
                SKPoint knee = new(side * 12, -9 - 2 * Sin(phase)), foot = new(side * (14 + i % 2 * 3) + 3 * Cos(phase), -Max(0, 3.5f * Sin(phase)));
                pencil.Limb(new SKPoint(side * 6, -5), knee, 2.6f, Tones.Steel);
                pencil.Limb(knee, foot, 2.4f, Tones.Steel);
            }
        });
        Body(brush, -4 + Sin(time * Tau * 2), .82f, time < .5f);
    }

    /// <summary>Its legs fold, earth flies, and a low disc is left.</summary>
    private static void Digging(Brush brush, float time)
    {
        brush.Shadow(0, 0, 13);
        Body(brush, -4 * (1 - time) + Sin(time * 50) * (1 - time), .82f + .08f * time, time > .8f);
        brush.Debris(Fraction(time * 2), 6, 4 + (int)(time * 2), 22, 12, 2.6f, Tones.Wood);
        brush.Cloud(Enumerable.Range(0, 6).Select(i => new Brush.Puff((i - 2.5f) * 6, -1 + i % 2 * 3, 4.4f * Swell(time))),
            new Tone(0x9f8263, 0xcdb08c, 0x745a45), .85f);
    }

    /// <summary>It swells until its double jumps off.</summary>
    private static void Cloning(Brush brush, float time)
    {
        float swollen = Swell(Part(time, 0, .8f)), off = Part(time, .66f, 1);
        brush.Shadow(0, 0, 11 + 5 * swollen);
        brush.Glow(0, -8, 14 + 26 * swollen, Light.Red, .9f * swollen);
        brush.Ring(0, 0, 16 + 24 * Ease(off), 4 * (1 - off), Light.Red);
        Body(brush, 0, .9f + .4f * swollen, (int)(time * 12) % 2 == 0);
        if (off is > 0 and < .7f)
            Body(brush, -14 - 24 * off, .8f, true);
    }

    private static void Thrown(Brush brush, float time)
    {
        brush.Glow(0, 0, 22, Light.Red, .8f);
        brush.At(0, 0, () => Body(brush, 4, .85f, true), time * 360);
    }

    private static void Burst(Brush brush, float time)
    {
        brush.Glow(0, 0, 96, Light.Cyan, .95f - time);
        brush.Flash(0, 0, .03f + time * 1.4f, 60, Light.Cyan);
        brush.Ring(0, 0, 92 * Ease(time), 9 * (1 - time), Light.Cyan);
        brush.Ring(0, 0, 70 * Ease(time * 1.5f), 5 * (1 - Part(time, 0, .7f)), Light.White);
        brush.Sparks(time, 16, 3, 94, 56, 5, Light.Cyan);
    }

    private static void Ray(Brush brush, float time)
    {
        var power = Swell(Part(time, -.1f, 1.05f));
        brush.Column(0, 20 * power, 104 * Ease(time * 2.5f), Light.Cyan, power);
        brush.Ring(0, 0, 22 * power, 3, Light.Cyan, power);
    }

    private static void Crystal(Brush brush, float time, int kind)
    {
        brush.Glow(0, 0, 34, Light.Cyan, .8f);
        brush.At(0, 0, () => brush.Solid(pencil => pencil.Diamond(0, 0, 7 + kind, 13 + 2 * kind, pencil.Lit(Tones.Cyan))), Sin(time * Tau) * 24 + kind * 40);
    }
}
