using SkiaSharp;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Short-lived traces of the first heroes' attacks: bright lines behind shots, a ring around a stamping foot.</summary>
internal static class HeroTraces
{
    private const float TracerLength = 100;

    public static IReadOnlyList<Effect> All { get; } =
    [
        // It ends at the shot, and is stretched back to the gun.
        Effect.Still("hero_marine_tracer", 2 * TracerLength, static brush => Tracer(brush, Light.Cyan, 5)),
        Effect.Still("hero_marine_tracer_overheated", 2 * TracerLength, static brush => Tracer(brush, Light.Fire, 8)),
        Effect.Still("hero_marine_mega_bullet", 20, static brush => Bullet(brush, Light.Cyan)),
        Effect.Still("hero_marine_mega_bullet_overheated", 24, static brush => Bullet(brush, Light.Fire)),
        Effect.Still("hero_mecha_stomp_ring", 130, static brush =>
        {
            brush.Ring(0, 0, 84, 11, Light.Amber);
            brush.Ring(0, 0, 70, 4, Light.White, .6f);
        }),
        Effect.Loop("hero_mecha_spin_floor", 6, 2, 92, static (brush, time) => brush.Among(0, 0, 0, 1, Brush.Slant, () => Sweep(brush, time))),

        // The officer: units that he calls hit harder, and are marked. The call is shown three times as large.
        Effect.Still("call_of_valor_mark", 44, static brush => brush.Among(0, 0, 0, 1, Brush.Slant, () => Mark(brush))),
        new("call_of_valor", 6, 4, 64, static (brush, time) => brush.Among(0, 0, 0, 1, Brush.Slant, () => Call(brush, time))),
    ];

    /// <summary>A ring with four points that face outward.</summary>
    private static void Mark(Brush brush)
    {
        brush.Glow(0, 0, 36, Light.Gold, .45f);
        brush.Ring(0, 0, 28, 4, Light.Gold);
        for (var point = 0; point < 4; point++)
        {
            var angle = (point + .5f) * MathF.Tau / 4;
            brush.Streak(Brush.Polar(0, 0, 26, angle), Brush.Polar(0, 0, 40, angle), 7, Light.Gold);
        }
    }

    private static void Call(Brush brush, float time)
    {
        brush.Glow(0, 0, 57 * time, Light.Gold, .6f * (1 - time));
        brush.Ring(0, 0, 7 + 52 * time, 4 * (1 - time), Light.Gold);
        brush.Ring(0, 0, 3 + 37 * time, 2 * (1 - time), Light.White);
    }

    private static void Tracer(Brush brush, Light light, float width)
    {
        brush.Beam(new SKPoint(-TracerLength, 0), new SKPoint(0, 0), width * .6f, light);
        brush.Streak(new SKPoint(-TracerLength * .6f, 0), new SKPoint(0, 0), width, light);
    }

    /// <summary>Three blades turn by a third of a circle, and then look the same as at the start.</summary>
    private static void Sweep(Brush brush, float time)
    {
        const float radius = 74;
        const int pieces = 9;
        brush.Glow(0, 0, 80, Light.Amber, .3f);
        for (var piece = 0; piece < 3 * pieces; piece++)
        {
            var angle = (time + piece / pieces) * MathF.Tau / 3 + piece % pieces * .12f;
            brush.Streak(Brush.Polar(0, 0, radius, angle - .1f), Brush.Polar(0, 0, radius, angle + .1f), 2 + piece % pieces * .8f, Light.Amber);
        }
    }

    private static void Bullet(Brush brush, Light light)
    {
        brush.Glow(0, 0, 18, light, .8f);
        brush.Streak(new SKPoint(-12, 0), new SKPoint(5, 0), 7, light);
    }
}
