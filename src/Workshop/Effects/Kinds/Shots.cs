using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Muzzle flashes, projectiles and hits. All of them point to the right; a muzzle flash begins at its muzzle.</summary>
internal static class Shots
{
    /// <summary>It ends at the bullet; the game makes it grow backward.</summary>
    private const float TailLength = 90;

    private static readonly Tone smokeTone = new(0x5d5868, 0x8d8797, 0x3d3947);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Muzzle("muzzle_rifle", 17, Light.Amber, 1),
        Muzzle("muzzle_minigun", 21, Light.Amber, 4),
        Muzzle("muzzle_cannon", 29, Light.Fire, 2),
        Muzzle("muzzle_energy", 18, Light.Cyan, 3),
        Muzzle("muzzle_enemy", 18, Light.Red, 5),

        // By kind of damage: normal, true, fire. Armor that stops the hit shows its own sign.
        Hit("hit_normal", 14, Light.Amber, 3),
        Hit("hit_true", 16, Light.Cyan, 4),
        Hit("hit_fire", 16, Light.Fire, 5),
        Hit("hit_enemy", 14, Light.Red, 7),
        new("resist_impact_feedback_icon", 9, 2, 20, static (brush, time) => Resisted(brush, time)),

        Bullet("bullet_small", 22, 5, Light.Amber),
        Bullet("bullet_big", 28, 7.5f, Light.Fire),
        Bullet("bullet_energy", 24, 6.5f, Light.Cyan),
        Bullet("bullet_enemy", 22, 6, Light.Red),
        Effect.Still("bullet_trail", 34, static brush => brush.Streak(new SKPoint(-30, 0), new SKPoint(30, 0), 3, Light.White, .5f)),
        Effect.Still("bullet_tail", TailLength + 2, static brush => brush.Streak(new SKPoint(-TailLength, 0), new SKPoint(2, 0), 3.2f, Light.Cyan, .75f)),
        Effect.Still("casing", 6, static brush => brush.Solid(static pencil => pencil.Box(0, 0, 5, 2, .5f, Tones.Gold))),

        Effect.Still("missile_cold", 18, static brush => Rocket(brush, Tones.Crimson)),
        Effect.Loop("missile_small", 4, 2, 34, static (brush, time) => Missile(brush, time, .8f, Tones.Crimson)),
        Effect.Loop("missile_big", 4, 2, 46, static (brush, time) => Missile(brush, time, 1.35f, Tones.Crimson)),
        Effect.Loop("missile_enemy", 4, 2, 36, static (brush, time) => Missile(brush, time, 1, Tones.Teal)),
        // For the rocket tower: a rocket that bursts, what comes out of it, and fire in a can.
        Effect.Still("missile_cluster_cold", 20, static brush => ClusterRocket(brush)),
        Effect.Loop("missile_cluster", 4, 2, 44, static (brush, time) => Burning(brush, time, 1.15f, static b => ClusterRocket(b))),
        Effect.Loop("cluster_bomb", 8, 2, 16, static (brush, time) => Bomblet(brush, time)),
        Effect.Loop("napalm_bomb", 8, 2, 30, static (brush, time) => Napalm(brush, time)),
        Effect.Loop("grenade", 8, 2, 12, static (brush, time) => Grenade(brush, time, Tones.Olive, Light.Red)),
        Effect.Loop("flashbang", 8, 2, 12, static (brush, time) => Grenade(brush, time, Tones.Steel, Light.Cyan)),
        Effect.Loop("toxic_barrel", 8, 2, 16, static (brush, time) => Barrel(brush, time)),
        Effect.Loop("mortar_shell", 4, 2, 28, static (brush, time) => Shell(brush, time)),
        Effect.Loop("acid_ball", 6, 2, 20, static (brush, time) => Ball(brush, time, new Tone(0x9be03c, 0xe9ffa8, 0x4f9a2a), Light.Green)),
        Effect.Loop("energy_ball", 6, 2, 24, static (brush, time) => Energy(brush, time, Light.Violet)),
        Effect.Loop("thrown_boulder", 10, 2, 66, static (brush, time) => Boulder(brush, time)),
        Effect.Loop("gaar_ice_ball", 8, 2, 26, static (brush, time) => IceBall(brush, time)),
    ];

    private static Effect Muzzle(string name, float size, Light light, int seed) => new(name, 6, 1, size * 2.6f, (brush, time) =>
    {
        float fire = 1 - Part(time, 0, .62f), smoke = Part(time, .2f, 1);
        brush.Cloud(Enumerable.Range(0, 5).Select(i => new Brush.Puff(size * (.35f + i * .16f + smoke * .3f),
            -smoke * size * (.25f + .3f * Chance(i)) - i % 2 * 2, size * (.24f - .02f * i) * Min(1, smoke * 4))), smokeTone, .75f * (1 - smoke * smoke));
        if (fire <= 0)
            return;
        brush.Glow(size * .4f, 0, size * 1.5f, light, fire * .8f);
        for (var i = -1; i < 2; i++)
            brush.Streak(new SKPoint(0, 0), new SKPoint(size * (i == 0 ? 1.7f : .85f) * (.5f + fire / 2), i * size * .55f), size * .55f * fire, light);
        brush.Star(size * .12f, 0, size * .5f * fire, 6, light, seed);
    });

    /// <summary>A short flash that bursts into needles of light, so that the body behind it is visible again almost immediately.</summary>
    private static Effect Hit(string name, float size, Light light, int seed) => new(name, 6, 1, size * 2.2f, (brush, time) =>
    {
        brush.Flash(0, 0, time * 1.7f, size, light);
        for (var i = 0; i < 7; i++)
        {
            float angle = i * Tau / 7 + Chance(i, seed), from = size * (.2f + 1.1f * Ease(time)) * (.7f + .5f * Chance(i, seed + 1));
            brush.Streak(Brush.Polar(0, 0, from, angle), Brush.Polar(0, 0, from + size * .9f * (1 - time), angle),
                size * .22f * (1 - time * time), light);
        }
    });

    private static Effect Bullet(string name, float length, float width, Light light) => Effect.Still(name, length + width * 2 + 4, brush =>
    {
        brush.Glow(length * .25f, 0, width * 2.4f, light, .7f);
        brush.Streak(new SKPoint(-length, 0), new SKPoint(length * .5f, 0), width, light);
    });

    /// <summary>A small shield that pops up where armor stopped the hit.</summary>
    private static void Resisted(Brush brush, float time)
    {
        var size = Ease(time * 3 + .25f) * (1 - Part(time, .75f, 1.1f));
        brush.Flash(0, 0, time * 2, 8, Light.White);
        if (size > .15f)
            brush.At(0, -6 * Ease(time), () => brush.Solid(static pencil =>
            {
                pencil.Part(Shapes.Soft(0, -7, 3, -6, 7, -5, 7, 1, 5, 6, 0, 9, -5, 6, -7, 1, -7, -5, -3, -6), Tones.Steel);
                pencil.Mark(0xd8e0f4, 1.2f, -3, -2, 0, 1, 0, 1, 3, -2);
            }), scale: size);
    }

    internal static void Missile(Brush brush, float time, float size, Tone tone) => Burning(brush, time, size, b => Rocket(b, tone));

    private static void Burning(Brush brush, float time, float size, Action<Brush> rocket) => brush.At(0, 0, () =>
    {
        var fire = .8f + .35f * Sin(time * Tau);
        brush.Glow(-11, 0, 13, Light.Fire, .8f);
        brush.Streak(new SKPoint(-7, 0), new SKPoint(-13 - 8 * fire, 0), 6, Light.Fire);
        rocket(brush);
    }, scale: size);

    /// <summary>Its bombs are visible through the nose.</summary>
    private static void ClusterRocket(Brush brush) => brush.Solid(static pencil =>
    {
        pencil.Hard(Tones.Orange, -10, -6, -4, -3, -4, 3, -10, 6);
        pencil.Box(1, 0, 15, 8, 2.4f, Tones.Cloth);
        pencil.Soft(Tones.Steel, 7, -4, 11, -3.4f, 15, 0, 11, 3.4f, 7, 4);
        foreach (var x in (ReadOnlySpan<float>)[-3, 1, 5])
            pencil.Ball(x, 0, 1.7f, 2.4f, Tones.Orange);
    });

    private static void Bomblet(Brush brush, float time)
    {
        brush.Glow(0, 0, 11, Light.Amber, time < .5f ? .9f : .4f);
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Steel, -8, -3, -4, -1.4f, -4, 1.4f, -8, 3);
            pencil.Ball(0, 0, 5.4f, 4.8f, Tones.Orange);
            pencil.Mark(Colour.Ink, 1, 1.6f, -4.4f, 1.6f, 4.4f);
        }), time * 360);
    }

    private static void Napalm(Brush brush, float time)
    {
        brush.Glow(0, 0, 24, Light.Fire, .7f + .2f * Sin(time * Tau));
        for (var i = 0; i < 3; i++)
            brush.Flame((i - 1) * 4, -3, 7, 15 + 4 * Sin((time + i * .3f) * Tau), Sin((time + i * .4f) * Tau) * 3, Light.Fire, .9f);
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Box(0, 0, 19, 11, 4, Tones.Crimson);
            pencil.Mark(Tones.Amber, 2, -3.5f, -5, -3.5f, 5);
            pencil.Mark(Tones.Amber, 2, 3.5f, -5, 3.5f, 5);
        }), time * 360);
    }

    private static void Rocket(Brush brush, Tone tone) => brush.Solid(pencil =>
    {
        pencil.Hard(tone, -9, -5, -3, -2, -3, 2, -9, 5);
        pencil.Box(-1, 0, 14, 5, 2, Tones.Cloth);
        pencil.Soft(tone, 4, -3, 8, -2.6f, 12.5f, 0, 8, 2.6f, 4, 3);
    });

    private static void Grenade(Brush brush, float time, Tone tone, Light light)
    {
        brush.At(0, 0, () => brush.Solid(pencil =>
        {
            pencil.Box(0, -4.5f, 3, 3, .6f, Tones.Steel);
            pencil.Ball(0, 0, 4.6f, 4.6f, tone);
        }), time * 360);
        brush.Glow(0, 0, 9, light, time < .5f ? .8f : 0);
    }

    private static void Barrel(Brush brush, float time) => brush.At(0, 0, () =>
    {
        brush.Glow(0, 0, 14, Light.Green, .5f);
        brush.Solid(static pencil =>
        {
            pencil.Box(0, 0, 17, 11, 2.5f, Tones.Olive);
            pencil.Mark(Colour.Ink, 1, -4.5f, -5, -4.5f, 5);
            pencil.Mark(Colour.Ink, 1, 4.5f, -5, 4.5f, 5);
            pencil.Ball(0, 0, 2.6f, 2.6f, pencil.Lit(Tones.Green));
        });
    }, time * 360);

    private static void Shell(Brush brush, float time)
    {
        brush.Streak(new SKPoint(-4, 0), new SKPoint(-17 - 4 * Sin(time * Tau), 0), 5, Light.Amber);
        brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Steel, -9, -4.5f, -4, -2, -4, 2, -9, 4.5f);
            pencil.Soft(Tones.Iron, -6, -4, 2, -4.4f, 9, -2, 10, 0, 9, 2, 2, 4.4f, -6, 4);
        });
    }

    private static void Ball(Brush brush, float time, Tone tone, Light light)
    {
        var swing = Sin(time * Tau) * .12f;
        brush.Glow(0, 0, 17, light, .5f);
        brush.Cloud([new(0, 0, 6), new(-6 - swing * 10, 1, 4), new(-10, -1 + swing * 12, 2.4f)], tone);
    }

    private static void Energy(Brush brush, float time, Light light)
    {
        brush.Glow(0, 0, 21, light, .9f);
        for (var i = 0; i < 3; i++)
            brush.Streak(Brush.Polar(0, 0, 4, time * Tau + i * 2.1f), Brush.Polar(0, 0, 12, time * Tau + i * 2.1f + .7f), 3, light);
        foreach (var layer in light.Layers)
            brush.Dot(0, 0, 8 * layer.Size, layer.Colour, layer.Alpha);
    }

    /// <summary>The boulder that the king of the Gaar tears out of the ground.</summary>
    private static void Boulder(Brush brush, float time) => brush.At(0, 0, () => brush.Solid(static pencil =>
    {
        pencil.Stone(0, 0, 48, 39, Tones.Pelt);
        pencil.Mark(Tones.Pelt.Dark, 1.7f, -5, -8, 2, -2, 2, -2, -2, 7, 2, -2, 11, 2);
        pencil.Inlay(Shapes.Soft(-18, -12, -13, -20, 8, -20, 20, -11, 10, -13, 2, -9, -8, -13), Tones.Snow);
    }), time * 360);

    /// <summary>Snow pressed around splinters, the size of a head.</summary>
    private static void IceBall(Brush brush, float time)
    {
        brush.Glow(0, 0, 16, Light.Cyan, .55f);
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            foreach (var turn in (ReadOnlySpan<float>)[20, 75, 190, 265])
                pencil.At(0, 0, turn, () => pencil.Gem(0, -4, 3, turn % 50 > 20 ? 8 : 5, Tones.Ice));
            pencil.Ball(0, 0, 9, 8.5f, Tones.Snow);
            pencil.Mark(Tones.Ice.Dark, 1.6f, -4, 3, 0, 5, 4, 2);
        }), time * 360);
    }
}
