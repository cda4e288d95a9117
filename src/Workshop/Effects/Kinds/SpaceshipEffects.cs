using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The spaceship's weapons, robot and cockpit.</summary>
internal static class SpaceshipEffects
{
    private static readonly Tone smoke = new(0x5d5868, 0x8d8797, 0x3d3947);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("hero_spaceship_bullet", 16, static brush => brush.Streak(new SKPoint(-13, 0), new SKPoint(9, 0), 4.6f, Light.Gold)),

        Rays.Flash("hero_spaceship_ray", 15, Light.Gold),
        Rays.Flash("hero_spaceship_ray_deadly", 24, Light.Red),
        new("hero_spaceship_ray_start", 7, 2, 44, static (brush, time) => brush.Flash(0, 0, .04f + time * .95f, 21, Light.Gold)),
        new("hero_spaceship_ray_start_deadly", 7, 2, 60, static (brush, time) => brush.Flash(0, 0, .04f + time * .95f, 30, Light.Red)),
        new("hero_spaceship_heavy_hit", 12, 2, 112, static (brush, time) => Explosions.Burst(brush, time, 40, Light.Gold, smoke, Tones.Steel, 8)),
        new("hero_spaceship_deadly_hit", 14, 2, 150, static (brush, time) => Annihilate(brush, time)),

        // Marks the big gun's target: it closes in, turns, and opens again.
        new("hero_spaceship_target", 8, 2, 74, static (brush, time) => Sight(brush, 1 + 1.1f * (1 - Ease(time)), Ease(time * 2), time * .5f)),
        Effect.Loop("hero_spaceship_target_loop", 12, 3, 48, static (brush, time) => Sight(brush, 1 + .06f * Sin(time * Tau), 1, .5f + time * .25f)),
        new("hero_spaceship_target_end", 5, 2, 66, static (brush, time) => Sight(brush, 1 + .6f * time, 1 - time, .5f)),

        new("hero_spaceship_robot_spawn", 6, 2, 34, static (brush, time) => Robot(brush, time, Ease(time), 0)),
        Effect.Loop("hero_spaceship_robot_idle", 6, 3, 34, static (brush, time) => Robot(brush, time, 1, 0)),
        Effect.Loop("hero_spaceship_robot_repair", 6, 2, 34, static (brush, time) => Robot(brush, time, 1, .6f + .4f * Sin(time * Tau * 2))),
        Effect.Loop("hero_spaceship_robot_electric", 6, 2, 44, static (brush, time) =>
        {
            brush.Glow(0, -8, 26, Light.Cyan, .8f);
            Robot(brush, time, 1, 1);
            for (var i = 0; i < 3; i++)
                brush.Bolt(new SKPoint(0, -8), Brush.Polar(0, -8, 22, time * Tau + i * 2.1f), 1.8f, 9, i + (int)(time * 6) * 3, Light.Cyan);
        }),
        new("hero_spaceship_robot_hide", 6, 2, 34, static (brush, time) => Robot(brush, time, 1 - Ease(time), 0)),
        Effect.Loop("hero_spaceship_robot_sparks", 8, 2, 34, static (brush, time) =>
        {
            brush.Glow(0, 0, 17, Light.Fire, .5f + .3f * Sin(time * Tau * 3));
            brush.Star(0, 0, 5 + 3 * Chance((int)(time * 8)), 6, Light.Amber, time * 9);
            brush.Sparks(Fraction(time * 2 + .1f), 6, (int)(time * 2) + 3, 22, 18, 2.4f, Light.Fire);
        }),
        Effect.Loop("hero_spaceship_repair_ray", 4, 2, Rays.Length, static (brush, time) =>
            Rays.Within(brush, b => b.Beam(new SKPoint(-9, 0), new SKPoint(Rays.Length + 9, 0), 5 + Sin(time * Tau), Light.Cyan))),

        new("hero_spaceship_cockpit_open", 6, 2, 26, static (brush, time) => Cockpit(brush, Ease(time))),
        new("hero_spaceship_cockpit_close", 6, 2, 26, static (brush, time) => Cockpit(brush, 1 - Ease(time))),
        Effect.Loop("hero_spaceship_pilot_jet", 4, 2, 34, static (brush, time) =>
        {
            brush.Glow(0, 8, 26, Light.Fire, .7f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                brush.Streak(new SKPoint(side * 4, 21 + 5 * Sin(time * Tau + side)), new SKPoint(side * 4, -2), 7, Light.Fire);
        }),
        Effect.Still("hero_spaceship_shine", 78, static brush =>
        {
            brush.Glow(0, 0, 74, Light.White, .9f);
            brush.Star(0, 0, 34, 4, Light.White, .3f, .16f);
        }),
    ];

    private static void Sight(Brush brush, float size, float power, float turn)
    {
        if (power < .05f) return;
        brush.Ring(0, 0, 21 * size, 2.4f, Light.Red, power, flat: 1);
        for (var i = 0; i < 4; i++)
        {
            var angle = (i + turn) * PI / 2;
            brush.Streak(Brush.Polar(0, 0, 31 * size, angle), Brush.Polar(0, 0, 15 * size, angle), 7, Light.Red, power);
        }
        brush.Dot(0, 0, 1.8f, Colour.White, power);
    }

    /// <summary>A ball with one eye, a propeller and two arms. It appears out of thin air.</summary>
    private static void Robot(Brush brush, float time, float size, float works)
    {
        if (size < .05f) return;
        brush.At(0, -8, () => brush.Solid(pencil =>
        {
            var blade = 4 + 9 * Abs(Sin(time * Tau * 2));
            pencil.Limb(new SKPoint(0, -8), new SKPoint(0, -13), 1.6f, Tones.Steel);
            pencil.Ball(-blade / 2, -13.5f, blade / 2, 1.5f, Tones.Blue);
            pencil.Ball(blade / 2, -13.5f, blade / 2, 1.5f, Tones.Blue);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Bones(new SKPoint(side * 7, 2), new SKPoint(side * (9 - 3 * works), 11 + 2 * works * side), 5, side, 2.6f, 2.4f, Tones.Steel);
            pencil.Ball(0, 0, 8.4f, 8, Tones.Enamel);
            pencil.Box(0, 5, 10, 3, 1.4f, Tones.Gold);
            pencil.Ball(2, -1, 3.6f, 3.6f, pencil.Lit(Tones.Cyan));
        }), scale: size);
    }

    /// <summary>The glass over the pilot's seat, on a ship that faces the lower right.</summary>
    private static void Cockpit(Brush brush, float open) => brush.Solid(pencil =>
    {
        pencil.Ball(0, 0, 4.6f, 6.4f, new Tone(0x2b2f44, 0x3a405a, Colour.Ink));
        pencil.At(-3, -5, -105 * open, () => pencil.Ball(3, 5, 4.6f, 6.4f, pencil.Lit(Tones.Amber)));
    });

    private static void Annihilate(Brush brush, float time)
    {
        brush.Column(0, 46 * Swell(.2f + time * .8f), 130, Light.Red, 1 - time);
        Explosions.Burst(brush, time, 50, Light.Red, smoke, Tones.Iron, 13);
        brush.Ring(0, 0, 92 * Ease(time), 8 * (1 - time), Light.Red);
    }
}
