using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Effects that only the enemies' units, bosses and traps show.</summary>
internal static class EnemyEffects
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        // Fellwright
        Effect.Loop("fellwright_boss_bomb_smoke", 12, 3, 44, static (brush, time) => Spores(brush, time)),
        Effect.Still("fellwright_boss_claw_attack_arm_decal", 62, static brush => Burrow(brush, 46, 1)),
        new("fellwright_boss_claw_decal_prepare", 10, 3, 52, static (brush, time) => Burrow(brush, 34 * Ease(.15f + time), time)),
        new("fellwright_boss_claw_decal_end", 8, 2, 52, static (brush, time) => brush.Faded(1 - time * .8f, () => Burrow(brush, 34, 1))),
        new("fellwright_spawn", 10, 2, 50, static (brush, time) => Hatch(brush, time)),

        // Peripheral
        Effect.Loop("peripherals_walk_electricity_small", 6, 2, 26, static (brush, time) => Elements.Field(brush, time, 13, Light.Cyan)),
        Effect.Loop("peripherals_walk_electricity_medium", 6, 2, 36, static (brush, time) => Elements.Field(brush, time, 21, Light.Cyan)),
        Effect.Loop("peripherals_walk_electricity_big", 6, 2, 52, static (brush, time) => Elements.Field(brush, time, 34, Light.Cyan)),
        Effect.Loop("peripherals_speedline_boost_little_under", 6, 2, 42, static (brush, time) => Boost(brush, time, 18)),
        Effect.Loop("peripherals_speedline_boost_big_under", 6, 2, 68, static (brush, time) => Boost(brush, time, 30)),
        new("peripherals_taskmaster_lightning_lightning", 7, 2, 112, static (brush, time) => Lightning(brush, time)),
        new("peripherals_taskmaster_hit_hit", 6, 2, 34, static (brush, time) => Elements.Shock(brush, time, Light.Red)),
        Effect.Loop("peripherals_supressor_sight", 8, 3, 30, static (brush, time) => Sight(brush, 12 + 2 * Sin(time * Tau), .8f)),
        new("peripherals_supressor_sight_final", 8, 1, 40, static (brush, time) => Sight(brush, 18 - 10 * Ease(time), 1)),
        new("peripherals_supressor_sight_time", 32, 1, 52, static (brush, time) => Closing(brush, 48 - 32 * time)), // the game colors it
        new("army_cannon_cable_shock", 7, 2, 34, static (brush, time) => Elements.Shock(brush, time, Light.Cyan)),

        // Raad
        new("raad_beam", 10, 2, 74, static (brush, time) => Beamed(brush, time)),
    ];

    private static void Spores(Brush brush, float time)
    {
        brush.Glow(0, -8, 34, Light.Green, .3f);
        brush.Vapour(time, 24, 9, new Tone(0x7a9a3c, 0xb4d66a, 0x4c6a2c), .7f);
    }

    /// <summary>The earth bulges before a claw comes out of it.</summary>
    private static void Burrow(Brush brush, float radius, float time)
    {
        brush.Among(0, 0, 0, 1, Brush.Slant + .06f, () =>
        {
            var rough = new Rough(31);
            using SKPath hole = rough.Blob(0, 0, radius, radius, 11, .16f), heart = rough.Blob(0, 0, radius * .62f, radius * .62f, 9, .16f);
            using SKPaint earth = Colour.Fill(0x3a2b2c, .75f), dark = Colour.Fill(0x1c1420, .85f), ink = Colour.Line(Colour.Ink, 2, .7f);
            brush.Canvas.DrawPath(hole, earth);
            brush.Canvas.DrawPath(hole, ink);
            brush.Canvas.DrawPath(heart, dark);
            brush.Glint(Shapes.Oval(0, 0, radius * .62f, radius * .62f), 1.8f, Light.Violet, .8f);
        });
        for (var i = 0; i < 7; i++)
        {
            float angle = i * .9f + .3f, x = Cos(angle) * radius * 1.02f, y = Sin(angle) * radius * Brush.Slant, size = radius * .13f * (.7f + .5f * Chance(i));
            brush.Solid(pencil => pencil.Stone(x, y - size * .4f - Abs(Sin(time * 9 + i)) * 2, size * 2, size * 1.6f, Tones.Wood));
        }
    }

    private static void Hatch(Brush brush, float time)
    {
        brush.Ring(0, 0, 28 * Ease(time * 1.4f), 4 * (1 - time), Light.Violet);
        brush.Glow(0, -10, 32, Light.Violet, 1 - time);
        brush.Debris(time, 7, 3, 30, 26, 5, Tones.Flesh, Brush.Piece.Splinter);
        brush.Sparks(time, 6, 4, 30, 24, 3, Light.Green);
    }

    private static void Boost(Brush brush, float time, float radius)
    {
        brush.Ring(0, 0, radius, 2.4f, Light.Cyan, .9f);
        for (var i = 0; i < 5; i++)
        {
            var back = Fraction(time + i * .4f);
            brush.Streak(new SKPoint(-radius * (.6f + back * 1.4f), (i - 2) * radius * .2f),
                new SKPoint(radius * (.6f - back), (i - 2) * radius * .2f), 3.4f * (1 - back * .6f), Light.Cyan);
        }
    }

    /// <summary>Strikes from above. The clip's place is the point that it hits.</summary>
    private static void Lightning(Brush brush, float time)
    {
        var power = 1 - Part(time, .45f, 1.05f);
        var seed = (int)(time * 7) * 3;
        brush.Bolt(new SKPoint(12, -92), new SKPoint(0, 0), 5 * power, 26, seed, Light.Red);
        brush.Bolt(new SKPoint(-10, -70), new SKPoint(0, 0), 2.4f * power, 20, seed + 1, Light.Red);
        brush.Flash(0, 0, .05f + time * .95f, 15, Light.Red);
        brush.Ring(0, 0, 20 * Ease(time), 3 * (1 - time), Light.Red);
    }

    private static void Sight(Brush brush, float radius, float power)
    {
        brush.Ring(0, 0, radius, 1.8f, Light.Red, power, 1);
        for (var i = 0; i < 4; i++)
            brush.Beam(Brush.Polar(0, 0, radius * .6f, i * PI / 2), Brush.Polar(0, 0, radius * 1.45f, i * PI / 2), 1.8f, Light.Red, power);
        brush.Dot(0, 0, 1.8f, Colour.White);
    }

    private static void Closing(Brush brush, float radius)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 6, .7f), line = Colour.Line(Colour.White, 3.4f);
        brush.Canvas.DrawCircle(0, 0, radius, ink);
        brush.Canvas.DrawCircle(0, 0, radius, line);
    }

    /// <summary>Someone turns into light, or back: for a moment there is a column of light.</summary>
    private static void Beamed(Brush brush, float time) => brush.At(0, 14, () => // the place is at chest height
    {
        var power = Sin(time * PI);
        brush.Column(0, 8 + 20 * power, 62, Light.Violet, power);
        brush.Ring(0, 0, 10 + 26 * time, 3 * (1 - time) + .6f, Light.Violet, 1 - time);
        brush.Sparks(time, 9, 5, 26, 52, 1.6f, Light.Violet);
    });

}
