using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// Explosions, distinguished by shape: metal is a ball of fire with plates and smoke, earth shoots up in tongues, energy is all
/// light, slime splashes.
/// </summary>
internal static class Explosions
{
    private static readonly Tone smokeTone = new(0x5d5868, 0x8d8797, 0x3d3947);
    private static readonly Tone dust = new(0x9f8263, 0xcdb08c, 0x745a45);
    private static readonly Tone soil = new(0x7c583b, 0xa9805a, 0x553a28);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Blast("army_structure_explosion_tiny", 12, 8, Light.Fire, 1),
        Blast("army_structure_explosion_small", 19, 10, Light.Fire, 2),
        Blast("army_structure_explosion_medium", 28, 11, Light.Fire, 3),
        Blast("army_structure_explosion_big", 42, 12, Light.Fire, 4),
        Blast("army_structure_explosion_huge", 62, 14, Light.Fire, 5),
        Blast("army_cannon_tower_explosion", 48, 12, Light.Amber, 7),
        new("explosion_air", 9, 2, 58, static (brush, time) => Burst(brush, time, 22, Light.Fire, smokeTone, Tones.Iron, 6, grounded: false)),
        new("explosion_earth_small", 10, 2, 50, static (brush, time) => Earth(brush, time, 19, 3)),
        new("explosion_earth_medium", 11, 2, 74, static (brush, time) => Earth(brush, time, 28, 5)),
        new("explosion_earth_huge", 14, 2, 152, static (brush, time) => Earth(brush, time, 58, 6)),
        new("explosion_energy", 10, 2, 70, static (brush, time) => Energy(brush, time, 26, Light.Cyan)),
        new("explosion_toxic", 10, 2, 70, static (brush, time) => Slime(brush, time, 26, Light.Green)),
        new("shock_wave", 10, 2, 62, static (brush, time) => Wave(brush, time, 50, Light.Amber)),
        new("dust_landing", 10, 2, 72, static (brush, time) => Landing(brush, time)),
        new("effects_fx_smoke", 10, 3, 20, static (brush, time) => Puff(brush, time, smokeTone)),
        new("smoke_white", 9, 2, 14, static (brush, time) => Puff(brush, time * .9f + .1f, new Tone(0xcfcad6, 0xffffff, 0x918b9c), .62f)),
        Effect.Loop("smoke_column", 12, 4, 74, static (brush, time) => Column(brush, time)),
    ];

    private static Effect Blast(string name, float radius, int drawings, Light light, int seed) =>
        new(name, drawings, 2, radius * 2.35f + 6, (brush, time) => Burst(brush, time, radius, light, smokeTone, Tones.Iron, seed));

    public static void Burst(Brush brush, float time, float radius, Light light, Tone smoke, Tone pieces, int seed, bool grounded = true)
    {
        var balls = 6 + (int)(radius / 9);
        float old = Part(time, .3f, 1), grown = .66f + .5f * Ease(time * 2), middle = grounded ? .35f : 0;
        if (grounded)
        {
            brush.Shadow(0, 0, radius * .8f * Ease(time * 3), .45f * (1 - old * old));
            brush.Ring(0, 0, radius * 1.6f * Ease(time * 1.8f), radius * .16f * (1 - Part(time, .05f, .45f)), light);
        }
        if (time > .14f)
            brush.Cloud(Balls(grown * (1 - old * .6f) * 1.04f), smoke, .95f * (1 - Part(time, .42f, 1)));
        brush.Glow(0, -radius * middle, radius * 1.9f, light, 1 - Part(time, .05f, .6f));
        Heat();
        brush.Debris(time, balls / 2 + 3, seed, radius * 1.7f, radius * 1.4f, radius * .12f + 1, pieces, Brush.Piece.Plate);
        brush.Sparks(time, balls + 3, seed + 7, radius * 1.9f, radius * 1.2f, radius * .1f + 1, light);
        if (time < .12f)
            brush.Star(0, -radius * middle, radius * 1.3f, 9, light, seed);

        IEnumerable<Brush.Puff> Balls(float size) => Enumerable.Range(0, balls).Select(i =>
        {
            float angle = i * 2.4f + .6f * Chance(i, seed), far = i == 0 ? 0 : radius * (.32f + .26f * Chance(i, seed + 1)) * Ease(.25f + time * 1.5f);
            return new Brush.Puff(Cos(angle) * far * 1.1f, Sin(angle) * far * .65f - radius * (middle + .75f * time),
                size * radius * (.32f + .2f * Chance(i, seed + 2)));
        });

        // The white cools first and the rim last, and each ball at its own pace.
        void Heat()
        {
            foreach (var layer in light.Layers)
            {
                var i = 0;
                foreach (var ball in Balls(grown * layer.Size))
                {
                    var hot = ball.Radius * (1 - Part(time, .12f + .1f * Chance(i, 9), .3f + layer.Size * .16f + .1f * Chance(i, 9)));
                    i++;
                    if (hot > radius * .09f)
                        brush.Dot(ball.X, ball.Y + ball.Radius * .2f, hot, layer.Colour, Min(1, layer.Alpha * 1.25f));
                }
            }
        }
    }

    /// <summary>A shell hits the ground: little fire, a lot of soil, and dust that creeps away.</summary>
    private static void Earth(Brush brush, float time, float radius, int seed)
    {
        var left = 1 - Part(time, .4f, 1);
        brush.Shadow(0, 0, radius * .9f * Ease(time * 3), .45f * left);
        brush.Glow(0, -radius * .2f, radius * 1.6f, Light.Amber, 1 - time * 3.4f);
        brush.Cloud(Enumerable.Range(0, 18).Select(i =>
        {
            float angle = i * Tau / 18, far = radius * (.45f + .75f * Ease(time * 1.3f)) * (.85f + .25f * Chance(i, seed + 2));
            return new Brush.Puff(Cos(angle) * far, Sin(angle) * far * Brush.Slant - 2, radius * (.17f + .13f * Chance(i, seed)) * (1 - time * .4f));
        }), dust, .6f * left);
        brush.Fountain(time, radius, radius * 2, soil, seed, alpha: 1 - Part(time, .5f, .95f));
        brush.Debris(time, 9, seed, radius * 1.8f, radius * 1.9f, radius * .1f + 1, soil);
        if (time < .06f)
            brush.Among(0, 0, 0, 1.3f, .6f, () => brush.Star(0, 0, radius, 7, Light.Amber, seed));
    }

    /// <summary>Nothing but light: a ball that bursts into a bubble and arcs.</summary>
    private static void Energy(Brush brush, float time, float radius, Light light)
    {
        float wide = Ease(time * 1.6f), weak = 1 - Part(time, .1f, .8f), heart = radius * .8f * (1 - Part(time, .05f, .45f)), up = -radius * .4f;
        brush.Glow(0, up, radius * 2, light, 1 - time * 1.2f);
        brush.Ring(0, 0, radius * 1.9f * wide, radius * .14f * weak, light);
        brush.Ring(0, up, radius * (.5f + .75f * wide), radius * .2f * weak * weak, light, weak, flat: .92f);
        for (var i = 0; i < 6 && time > .1f; i++)
        {
            var angle = i * Tau / 6 + Chance((int)(time * 10), i);
            brush.Bolt(Brush.Polar(0, up, heart * .6f, angle), Brush.Polar(0, up, radius * (.6f + 1.1f * wide), angle),
                3 * weak, 10, (int)(time * 10) + i, light);
        }
        foreach (var layer in light.Layers)
            brush.Dot(0, up, heart * layer.Size * 1.2f, layer.Colour, layer.Alpha);
        if (time < .12f)
            brush.Star(0, up, radius * 1.5f, 4, light, .3f, .2f);
    }

    /// <summary>It bursts like a bladder: a crown of slime, drops far around, and a puddle.</summary>
    private static void Slime(Brush brush, float time, float radius, Light light)
    {
        float left = 1 - Part(time, .6f, 1), wide = Ease(time * 2.5f);
        var tone = Elements.Slime;
        brush.Glow(0, -radius * .2f, radius * 1.8f, light, .9f - time);
        using (SKPaint dark = Colour.Fill(tone.Dark, .85f * left), body = Colour.Fill(tone.Base, .85f * left))
        {
            brush.Canvas.DrawOval(0, 0, radius * 1.25f * wide, radius * 1.25f * wide * Brush.Slant, dark);
            brush.Canvas.DrawOval(-radius * .05f, -1, radius * 1.1f * wide, radius * 1.05f * wide * Brush.Slant, body);
        }
        brush.Fountain(time * 1.2f, radius * 1.1f, radius * 1.5f, tone, 2, liquid: true, 1 - Part(time, .45f, .8f));
        brush.Spray(time, 16, 5, radius * 2.2f, radius * 1.3f, radius * .2f, tone);
        for (var i = 0; i < 3 && time < .06f; i++) // the bladder, just before it bursts
            brush.Dot(0, -radius * .4f, radius * (.75f - i * .2f), i == 0 ? tone.Dark : i == 1 ? tone.Base : tone.Light);
    }

    private static void Wave(Brush brush, float time, float radius, Light light)
    {
        brush.Ring(0, 0, radius * Ease(time), 9 * (1 - time), light);
        brush.Ring(0, 0, radius * .7f * Ease(time), 4 * (1 - Part(time, 0, .7f)), light);
        brush.Debris(time, 8, 3, radius, 16, 4, dust);
        brush.Glow(0, 0, radius * .9f, light, .8f - time * 1.6f);
    }

    private static void Landing(Brush brush, float time)
    {
        for (var side = -1; side < 2; side += 2)
            brush.Cloud(Enumerable.Range(0, 8).Select(i =>
            {
                var own = Part(time, i * .03f, 1);
                var size = 13 * (1 - i * .06f) * (.55f + .45f * Chance(i, 5)) * Min(1, .45f + own * 3) * (1 - own * own * .35f);
                return new Brush.Puff(side * 62 * (.2f + Ease(own) * (.2f + i * .075f)),
                    -size * .4f - (i % 3 * .4f + .5f * Chance(i, 3)) * 13 * Ease(own), size);
            }), dust, .95f * (1 - Part(time, .6f, 1.03f)));
    }

    /// <summary>One cloud of smoke that swells, rises and thins out.</summary>
    private static void Puff(Brush brush, float time, Tone tone, float size = 1)
    {
        var grown = size * (.45f + .55f * Ease(time * 1.6f)) * (1 - .5f * time * time);
        brush.Cloud(
        [
            new(0, -4 * time * size, 8.5f * grown), new(-7 * grown, -1 - 3 * time, 6 * grown), new(7 * grown, 1 - 5 * time, 5.5f * grown),
            new(2 * grown, -6 * grown - 5 * time, 6 * grown)
        ], tone, .9f * (1 - Part(time, .45f, 1.05f)));
    }

    private static void Column(Brush brush, float time)
    {
        for (var i = 7; i >= 0; i--)
        {
            var risen = Fraction(time + i / 8f);
            var radius = 4 + 9 * risen;
            brush.Cloud([new(Sin(risen * 5 + i) * 5 * risen, -risen * 46 - 4, radius),
                new(Sin(risen * 4 + i * 2) * 8 * risen - radius * .5f, -risen * 43 - 3, radius * .7f)],
                smokeTone, .85f * Min(1, risen * 8) * (1 - Part(risen, .5f, 1)));
        }
    }
}
