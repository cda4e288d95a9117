using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>His drones, from the capsule to their end, and the shots that he and they fire.</summary>
internal static class DrDiradEffects
{
    private const float FlyingHeight = 40;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("hero_drdirad_drones_idle_green", 6, 3, 64, static (brush, time) => Flying(brush, time, Light.Green)),
        Effect.Loop("hero_drdirad_drones_idle_red", 6, 3, 64, static (brush, time) => Flying(brush, time, Light.Red)),
        Effect.Loop("hero_drdirad_drones_charge", 6, 2, 70, static (brush, time) =>
        {
            Flying(brush, time, Light.Cyan);
            brush.At(0, -FlyingHeight + 16, () => Elements.Charged(brush, time, Light.Cyan));
        }),
        new("hero_drdirad_drones_overcharge", 14, 2, 190, static (brush, time) => Overcharge(brush, time)),
        new("hero_drdirad_drones_deploy_green", 8, 2, 64, static (brush, time) => Hatch(brush, time, Light.Green)),
        new("hero_drdirad_drones_deploy_red", 8, 2, 64, static (brush, time) => Hatch(brush, time, Light.Red)),
        new("hero_drdirad_drones_suicide_start", 8, 2, 84, static (brush, time) =>
        {
            brush.Glow(0, -FlyingHeight, 16 + 28 * time, Light.Cyan, .4f + .6f * time);
            brush.Ring(0, -FlyingHeight, 36 * (1 - time), 4 * time, Light.Cyan, 1, 1);
            Flying(brush, time * 3, Light.Cyan, 1 + .12f * Sin(time * 40));
        }),
        new("hero_drdirad_drones_heal", 10, 2, 74, static (brush, time) => Heal(brush, time)) { Events = [new ClipEvent(4, "heal")] },
        new("hero_drdirad_drones_death", 9, 2, 74, static (brush, time) => FallApart(brush, time)),
        Effect.Loop("hero_drdirad_drones_mark_green", 6, 3, 64, static (brush, time) => Mark(brush, time, Light.Green)),
        Effect.Loop("hero_drdirad_drones_mark_red", 6, 3, 64, static (brush, time) => Mark(brush, time, Light.Red)),

        // Flying things are centered on their own point; the game raises them.
        Effect.Loop("hero_drdirad_drones_suicide", 4, 2, 56, static (brush, time) => Kamikaze(brush, time)),
        new("hero_drdirad_drones_trail", 9, 2, 20, static (brush, time) => brush.Flash(0, 0, .1f + .9f * time, 8, Light.Cyan)),
        new("hero_drdirad_drones_blast", 13, 2, 118, static (brush, time) =>
        {
            Explosions.Burst(brush, time, 36, Light.Cyan, Tones.Steel, Tones.Enamel, 6);
            brush.Ring(0, 0, 70 * Ease(time * 1.4f), 7 * (1 - Part(time, .1f, .8f)), Light.Cyan);
        }),
        Effect.Loop("hero_drdirad_capsule", 8, 2, 24, static (brush, time) => Capsule(brush, time)),
        Effect.Still("hero_drdirad_splash", 24, static brush => Drop(brush, 5, Light.Green)),
        Effect.Still("hero_drdirad_heavy_shot", 44, static brush => Drop(brush, 9, Light.Red)),
    ];

    private static void Flying(Brush brush, float time, Light light, float size = 1)
    {
        var height = FlyingHeight - Sin(time * Tau) * 1.5f;
        brush.Glow(0, -height, 17 * size, light, .5f);
        brush.At(0, -height, () => Body(brush, light), scale: size);
    }

    private static void Body(Brush brush, Light light) => brush.At(0, 0, () => brush.Solid(pencil =>
    {
        pencil.Limb(new SKPoint(-12, -5), new SKPoint(12, -5), 2.6f, Tones.Steel);
        var rotors = light == Light.Red ? Tones.Crimson : light == Light.Green ? Tones.Mint : Tones.Blue;
        pencil.Ball(-12, -6.5f, 6, 2.4f, rotors);
        pencil.Ball(12, -6.5f, 6, 2.4f, rotors);
        pencil.Ball(0, 0, 9, 8, Tones.Enamel);
        pencil.Box(2.4f, -.5f, 10, 6, 2.8f, pencil.Lit(light.Colour));
    }), scale: .78f);

    /// <summary>It rises from where its capsule broke open.</summary>
    private static void Hatch(Brush brush, float time, Light light)
    {
        var risen = Ease(time);
        brush.Ring(0, 0, 22 * risen, 4 * (1 - time), light);
        brush.Debris(time, 5, 3, 24, 16, 3, Tones.Enamel);
        brush.At(0, -FlyingHeight * risen, () => Body(brush, light), scale: .3f + .7f * risen);
        brush.Glow(0, -FlyingHeight * risen, 24, light, .9f * (1 - time) + .3f);
    }

    /// <summary>Lightning strikes the drone from above. It stays visible where the drone was, because most fly off immediately.</summary>
    private static void Overcharge(Brush brush, float time)
    {
        float wide = Ease(time * 1.5f), weak = 1 - Part(time, .35f, 1);
        brush.Glow(0, -FlyingHeight, 46, Light.Cyan, weak);
        brush.Ring(0, -FlyingHeight, 12 + 34 * wide, 6 * weak, Light.Cyan, 1, .9f);
        brush.Ring(0, 0, 12 + 30 * wide, 4 * weak, Light.Cyan);
        if (time < .55f)
            brush.Bolt(new SKPoint(8, -FlyingHeight - 100), new SKPoint(0, -FlyingHeight), 6 * weak, 16, (int)(time * 14) / 2, Light.Cyan);
        if (time < .3f)
            brush.Star(0, -FlyingHeight, 34, 6, Light.Cyan, time);
    }

    private static void Heal(Brush brush, float time)
    {
        Flying(brush, time, Light.Green, 1 + .14f * Swell(time));
        for (var i = 0; i < 2; i++)
        {
            var grown = Part(time, .3f + i * .18f, .8f + i * .2f);
            if (grown is > 0 and < 1)
                brush.Ring(0, -FlyingHeight, 10 + 26 * grown, 5 * (1 - grown), Light.Green, 1, .8f);
        }
    }

    private static void FallApart(Brush brush, float time)
    {
        var fallen = time * time * 24;
        if (time < .35f)
            brush.At(0, -FlyingHeight + fallen, () => Body(brush, Light.Amber), turn: 90 * time);
        brush.At(0, -FlyingHeight + fallen, () =>
        {
            brush.Flash(0, 0, .1f + .9f * time, 20, Light.Fire);
            brush.Debris(time, 7, 8, 34, 18, 3.4f, Tones.Enamel);
        });
    }

    /// <summary>A golden ring with lights that circle the prototype.</summary>
    private static void Mark(Brush brush, float time, Light light) => brush.At(0, -FlyingHeight, () =>
    {
        brush.Ring(0, 0, 16, 2, Light.Gold, .9f, .45f);
        for (var i = 0; i < 3; i++)
        {
            var angle = (time / 3 + i / 3f) * Tau;
            brush.Star(Cos(angle) * 16, Sin(angle) * 16 * .45f, 4.6f, 4, light);
        }
    });

    private static void Kamikaze(Brush brush, float time)
    {
        brush.Streak(new SKPoint(-44, 0), new SKPoint(-2, 0), 15 + 3 * Sin(time * Tau), Light.Cyan);
        brush.Glow(0, 0, 26, Light.Cyan, .8f);
        brush.At(0, 0, () => Body(brush, Light.Cyan), 18 * Sin(time * Tau));
        brush.Sparks(time, 4, 9, 24, 10, 2.6f, Light.Cyan);
    }

    private static void Capsule(Brush brush, float time) => brush.At(0, 0, () =>
    {
        brush.Glow(0, 0, 14, Light.Green, .5f);
        brush.Solid(static pencil =>
        {
            pencil.Box(0, 0, 19, 11, 5.5f, Tones.Enamel);
            pencil.Box(0, 0, 6, 11.5f, 1, Tones.Mint);
        });
    }, time * 360);

    private static void Drop(Brush brush, float size, Light light)
    {
        brush.Glow(0, 0, size * 2.2f, light, .7f);
        brush.Streak(new SKPoint(-size * 3, 0), new SKPoint(size, 0), size * 1.5f, light);
        brush.Dot(size * .3f, 0, size * .45f, Colour.White);
    }
}
