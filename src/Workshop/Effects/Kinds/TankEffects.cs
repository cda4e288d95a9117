/*
 * Draws the exhaust, the shot and the gas of a tank, one moment per call, for the names in All.
 * Exhaust and gun smoke are sets of puffs that go to brush.Cloud in one call. The gas is split
 * into ground cloud, haze, flakes and wisps, which are clips of their own but share GasRadius and
 * so cover the same area. Haze, flakes and wisps are placed by index and flattened with
 * Brush.Slant to lie on the ground.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The tank's exhaust, cannon and gas. Everything that leaves the muzzle is drawn for a gun that points down.</summary>
internal static class TankEffects
{
    /// <summary>
    /// Resizes all four gas painters together. The 116 and 110 in All are separate numbers and do
    /// not follow it.
    /// </summary>
    private const float GasRadius = 86;

    private static readonly Tone exhaust = new(0x5d5868, 0x8d8797, 0x3d3947);
    private static readonly Tone powder = new(0xb8aca0, 0xece2d4, 0x84786e);
    private static readonly Tone gas = new(0xb9b13e, 0xe9e384, 0x7c7a2a);
    private static readonly Tone rust = new(0xb4602c, 0xf0a060, 0x6e351c);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("hero_tank_exhaust", 6, 3, 26, static (brush, time) => Pipe(brush, time)),
        new("hero_tank_exhaust_trail", 9, 3, 24, static (brush, time) => Trail(brush, time)),

        new("hero_tank_cannon_flash", 6, 2, 84, static (brush, time) => Muzzle(brush, time)),
        new("hero_tank_cannon_smoke", 10, 2, 54, static (brush, time) => Smoke(brush, time)),
        new("hero_tank_cannon_blast", 13, 2, 122, static (brush, time) => Explosions.Burst(brush, time, 44, Light.Amber, exhaust, Tones.Iron, 11)),

        Effect.Loop("hero_tank_gas", 12, 4, 116, static (brush, time) => Cloud(brush, time)),
        Effect.Loop("hero_tank_gas_haze", 12, 4, 116, static (brush, time) => Haze(brush, time)),
        Effect.Loop("hero_tank_gas_rust", 10, 3, 110, static (brush, time) => Flakes(brush, time)),
        Effect.Loop("hero_tank_gas_weakness", 10, 3, 110, static (brush, time) => Wisps(brush, time)),
    ];

    private static void Pipe(Brush brush, float time) => brush.Cloud(Enumerable.Range(0, 4).Select(i =>
    {
        // The puffs are a quarter of the climb apart and return to their places at time 1, so the
        // loop closes. Their sway is multiplied by risen, which lets each one start exactly at the
        // pipe.
        var risen = Fraction(time + i * .25f);
        return new Brush.Puff(Sin(i * 2 + risen * 3) * 3 * risen, -16 * risen, 5.4f * Swell(.15f + risen * .85f));
    }), exhaust, .8f);

    /// <summary>
    /// Three puffs side by side, the middle one 3 higher. Their size goes from 4 to 5.4 halfway and
    /// 4.8 at the end, while the whole trail fades to nothing.
    /// </summary>
    private static void Trail(Brush brush, float time) => brush.Cloud(Enumerable.Range(0, 3).Select(i =>
        new Brush.Puff((i - 1) * 5 * (.5f + time), -9 * time - i % 2 * 3, (4 + 4 * time) * (1 - .4f * time * time))), exhaust, .6f * (1 - time));

    private static void Muzzle(Brush brush, float time)
    {
        var left = 1 - time;
        brush.Glow(0, 14, 62, Light.Amber, left);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            brush.Streak(new SKPoint(0, 2), new SKPoint(side * 30 * Ease(time + .3f), 9), 13 * left, Light.Fire);
        // The head start of .45, like the .3 of the side flames, skips the beginning of the curve,
        // so the flame does not have to grow from there in the first frame.
        brush.Streak(new SKPoint(0, -3), new SKPoint(0, 62 * Ease(time + .45f)), 25 * left, Light.Fire);
        // The star is cut off while still about 11 in size, which keeps it to the first moment of
        // the shot.
        if (time < .4f) brush.Star(0, 4, 19 * left, 8, Light.Amber, time * 3);
    }

    private static void Smoke(Brush brush, float time) => brush.Cloud(Enumerable.Range(0, 7).Select(i =>
    {
        // Later puffs fly farther and are smaller: the first is led to 8 from the muzzle at full
        // size, the last to 35 at 58 percent. The remainder of i by 3 spreads them over three
        // columns.
        var far = Ease(time * 1.3f) * (8 + i * 4.5f);
        return new Brush.Puff((i % 3 - 1) * (3 + 7 * time), far, (4 + 7 * Ease(time)) * (1 - i * .07f) * (1 - .5f * time * time));
    }), powder, .75f * (1 - Part(time, .35f, 1.03f)));

    /// <summary>On the ground, below the units in it. Several may overlap.</summary>
    private static void Cloud(Brush brush, float time)
    {
        // The glow reaches about 99, past the 86 of the vapour, and goes down first so that the
        // vapour covers it.
        brush.Glow(0, 0, GasRadius * 1.15f, Light.Gold, .1f);
        brush.Vapour(time, GasRadius, 30, gas, .3f);
    }

    /// <summary>A few thin clouds in front of the units.</summary>
    private static void Haze(Brush brush, float time)
    {
        for (var i = 0; i < 7; i++)
        {
            // Steps of 2.4 radians are close to the golden angle, so neighbours in the count land
            // far apart and form no visible spokes.
            float risen = Fraction(time + i * .37f), angle = i * 2.4f, far = GasRadius * (.25f + .6f * Chance(i));
            float x = Cos(angle) * far, y = Sin(angle) * far * Brush.Slant - 24 * risen, size = 9 * Swell(risen);
            brush.Cloud([new(x, y, size), new(x + size, y + 2, size * .7f), new(x - size, y + 1, size * .6f)], gas, .4f);
        }
    }

    private static void Flakes(Brush brush, float time)
    {
        for (var i = 0; i < 16; i++)
        {
            // The square root spreads the flakes evenly over the area instead of crowding them in
            // the middle: the first lies at about 13.6, the last at about 84.4.
            float risen = Fraction(time + i * .31f), angle = i * 2.4f, far = GasRadius * Sqrt((i + .4f) / 16);
            // A flake falls from 28 to 8 above its place on the ground and sways by up to 5.
            float x = Cos(angle) * far + 5 * Sin(risen * 6 + i), y = Sin(angle) * far * Brush.Slant - 8 - 20 * (1 - risen), size = 4.6f * Swell(risen);
            if (size > 1) brush.At(x, y, () => brush.Piled(Brush.Piece.Plate, size, i, i * 40 + risen * 200, rust));
        }
    }

    private static void Wisps(Brush brush, float time)
    {
        for (var i = 0; i < 9; i++)
        {
            // The same even spread as in Flakes, for nine wisps. The added 1 turns the pattern, so
            // wisps and flakes with the same index don't share an angle.
            float risen = Fraction(time + i * .23f), angle = i * 2.4f + 1, far = GasRadius * Sqrt((i + .3f) / 9);
            float x = Cos(angle) * far, y = Sin(angle) * far * Brush.Slant - 30 + 26 * risen; // they sink, because strength goes down
            brush.Streak(new SKPoint(x, y - 13), new SKPoint(x, y + 5), 6.5f * Swell(risen), Light.Violet);
        }
    }
}
