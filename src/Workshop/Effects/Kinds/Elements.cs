using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Fire, poison, ice and electricity: on the ground, where they stay for a while, and on bodies.</summary>
internal static class Elements
{
    public static readonly Tone Slime = new(0x9be03c, 0xe9ffa8, 0x4f9a2a);
    private static readonly Tone frost = new(0xbdeaff, 0xffffff, 0x6db8ec);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("fire_ground", 8, 3, 64, static (brush, time) => Fire(brush, time, 46, Light.Fire)),
        Effect.Loop("fire_ground_small", 8, 3, 36, static (brush, time) => Fire(brush, time, 24, Light.Fire)),
        Effect.Loop("fire_body", 8, 3, 40, static (brush, time) => Burning(brush, time)),
        Effect.Loop("poison_ground", 8, 4, 56, static (brush, time) => brush.Faded(.7f, () => Pool(brush, time, 68, Slime, Light.Green))),
        Effect.Loop("poison_body", 8, 3, 34, static (brush, time) => Bubbles(brush, time)),
        Effect.Loop("poison_cloud", 10, 4, 60, static (brush, time) => Gas(brush, time)),
        new("ice_burst", 12, 2, 56, static (brush, time) => Crystals(brush, time, 26)),
        Effect.Loop("ice_block", 1, 1, 56, static (brush, _) => Block(brush)),
        Effect.Loop("ice_body", 8, 3, 34, static (brush, time) => Flakes(brush, time)),
        Effect.Loop("electric_body", 6, 2, 46, static (brush, time) => Charged(brush, time, Light.Cyan)),
        new("electric_hit", 6, 2, 34, static (brush, time) => Shock(brush, time, Light.Cyan)),
        new("lightning_strike", 9, 2, 150, static (brush, time) => Strike(brush, time, Light.Cyan)),
        Effect.Loop("electric_ground", 6, 2, 56, static (brush, time) => Field(brush, time, 42, Light.Cyan)),

        // The traces of the minigun's hail of bullets, on bodies and under them.
        new("army_tower_minigun_inferno_on_enemies", 6, 2, 34, static (brush, time) => Inferno(brush, time)),
        new("army_tower_minigun_inferno_on_floor", 6, 2, 34, static (brush, time) => brush.Among(0, 0, 0, 1, .6f, () => Inferno(brush, time))),
    ];

    public static void Fire(Brush brush, float time, float width, Light light)
    {
        brush.Shadow(0, 1, width * .6f, .5f);
        brush.Glow(0, -width * .25f, width * 1.1f, light, .5f + .1f * Sin(time * Tau));
        foreach (var i in (ReadOnlySpan<int>)[0, 4, 1, 3, 2])
        {
            var side = Abs(i - 2);
            brush.Flame((i - 2) * width * .2f, side * -1.5f + 3, width * .34f, width * (.78f - side * .17f) * (.85f + .25f * Sin((time + i * .37f) * Tau)),
                Sin((time + i * .21f) * Tau) * width * .09f, light);
        }
        for (var i = 0; i < 5; i++)
        {
            var risen = Fraction(time + i * .27f);
            brush.Dot((Chance(i) - .5f) * width + Sin(risen * 6 + i) * 3, -risen * width * .95f - 4, 2.2f * (1 - risen), 0xff9a3a);
        }
    }

    /// <summary>The air is charged before the strike, which comes when the clip ends.</summary>
    private static void Strike(Brush brush, float time, Light light)
    {
        var charge = Ease(time * 2);
        brush.Ring(0, 0, 30 - 18 * charge, 2.4f * charge, light);
        brush.Glow(0, 0, 12 + 14 * charge, light, charge * .8f);
        if (time < .5f)
            return;
        var seed = (int)(time * 9) * 5;
        brush.Bolt(new SKPoint(14, -122), new SKPoint(0, 0), 6, 30, seed, light);
        brush.Bolt(new SKPoint(-18, -96), new SKPoint(0, 0), 2.6f, 26, seed + 1, light);
        brush.Star(0, 0, 17, 7, light, time * 3);
    }

    private static void Burning(Brush brush, float time)
    {
        brush.Glow(0, -14, 24, Light.Fire, .5f);
        for (var i = 0; i < 4; i++)
        {
            var risen = Fraction(time + i * .25f);
            brush.Flame((i - 1.5f) * 6, -4 - i % 2 * 7 - risen * 6, 9 * (1 - risen * .6f),
                19 * Swell(.2f + risen * .8f), Sin((time + i * .3f) * Tau) * 3, Light.Fire);
        }
    }

    private static void Pool(Brush brush, float time, float width, Tone tone, Light light)
    {
        brush.Glow(0, 0, width * .7f, light, .35f);
        using (SKPath edge = Edge(1, 0), inner = Edge(.88f, 1.2f))
        using (SKPaint ink = Colour.Line(Colour.Ink, Pencil.InkWidth), dark = Colour.Fill(tone.Dark),
            body = Colour.Fill(tone.Base), gleam = Colour.Fill(tone.Light))
        {
            brush.Canvas.DrawPath(edge, ink);
            brush.Canvas.DrawPath(edge, dark);
            brush.Canvas.DrawPath(inner, body);
            brush.Canvas.DrawOval(-width * .17f, -width * .06f, width * .14f, width * .035f, gleam);
            brush.Canvas.DrawOval(width * .04f, -width * .085f, width * .04f, width * .014f, gleam);
        }
        for (var i = 0; i < 6; i++)
        {
            float age = Fraction(time + i * .381f), angle = i * 2.4f, x = Cos(angle) * width * .3f,
                y = Sin(angle) * width * .1f + 2, radius = width * .08f * Ease(age / .7f);
            if (age < .7f && radius > 1)
                brush.Solid(pencil => pencil.Ball(x, y - radius * .6f, radius, radius, tone));
            for (var drop = -1; drop < 2 && age >= .7f; drop++)
                brush.Dot(x + drop * 6 * age, y - 8 * age - (drop == 0 ? 4 : 0), 5 * (1 - age), tone.Light);
        }

        SKPath Edge(float size, float down)
        {
            Span<float> points = stackalloc float[96];
            for (var i = 0; i < 48; i++)
            {
                float angle = i * Tau / 48, radius = width / 2 * size * (1 + .06f * Sin(angle * 3 + 1) + .035f * Sin(angle * 7 + time * Tau));
                (points[i * 2], points[i * 2 + 1]) = (Cos(angle) * radius, Sin(angle) * radius * Brush.Slant + down);
            }
            return Shapes.Hard(points);
        }
    }

    private static void Bubbles(Brush brush, float time)
    {
        brush.Glow(0, -14, 20, Light.Green, .3f);
        for (var i = 0; i < 4; i++)
        {
            float risen = Fraction(time + i * .4f), radius = 2.6f * Swell(risen), side = (i - 1.5f) * 9; // beside the face, not in front of it
            if (radius > 1)
                brush.Solid(pencil => pencil.Ball(side, -6 - risen * 24, radius, radius, Slime));
        }
    }

    /// <summary>Thin enough to see the units in it.</summary>
    private static void Gas(Brush brush, float time)
    {
        brush.Glow(0, -6, 54, Light.Green, .2f);
        brush.Vapour(time, 42, 17, new Tone(0x8fbf4a, 0xc2e488, 0x6a9a3c), .17f);
    }

    /// <summary>Ice shoots up from the ground, stays for a while, and breaks.</summary>
    private static void Crystals(Brush brush, float time, float radius)
    {
        var up = Ease(.1f + time * 3.5f);
        brush.Ring(0, 0, radius * 1.25f * Ease(time * 1.4f), 3.5f * (1 - Part(time, .1f, .7f)), Light.Ice);
        brush.Glow(0, -radius * .3f, radius * 1.5f, Light.Ice, .8f * (1 - time));
        if (time >= .68f)
        {
            brush.Debris(Part(time, .6f, 1.1f), 9, 4, radius * 1.3f, radius * .9f, radius * .15f, frost);
            brush.Sparks(Part(time, .62f, 1), 6, 9, radius * 1.2f, radius, 3, Light.Ice);
            return;
        }
        foreach (var i in (ReadOnlySpan<int>)[3, 2, 4, 1, 5, 0, 6])
        {
            float aside = (i - 3) / 3f, x = aside * radius * .62f, y = (1 - Abs(aside)) * radius * -.12f + Abs(aside) * 3 + i % 2 * 3;
            var height = radius * (1.15f - Abs(aside) * .6f) * up;
            brush.Solid(pencil => pencil.Gem(x, y, radius * .2f, height, frost, aside * 26));
        }
    }

    /// <summary>Around a frozen soldier.</summary>
    private static void Block(Brush brush)
    {
        brush.Faded(.74f, () => brush.Solid(static pencil =>
            pencil.Part(Shapes.Hard(-16, 3, -19, -14, -13, -40, -2, -47, 11, -42, 18, -20, 16, 2, 4, 7, -8, 6),
                new Tone(frost.Base, frost.Base, frost.Base), () =>
            {
                using SKPath lit = Shapes.Hard(-19, -14, -13, -40, -2, -47, -5, -36, -9, -12, -8, 6, -16, 3),
                    shade = Shapes.Hard(11, -42, 18, -20, 16, 2, 4, 7, 9, -16, 6, -34);
                using SKPaint pale = Colour.Fill(0xe6f8ff), deep = Colour.Fill(frost.Dark);
                pencil.Canvas.DrawPath(lit, pale);
                pencil.Canvas.DrawPath(shade, deep);
                pencil.Mark(Colour.White, 1.8f, -2, -34, -4, -20, 1, -14, 0, -8);
            })));
        brush.Solid(static pencil =>
        {
            pencil.Gem(-15, 6, 3.5f, 15, frost, -20);
            pencil.Gem(15, 5, 4, 18, frost, 16);
        });
    }

    private static void Flakes(Brush brush, float time)
    {
        brush.Glow(0, -14, 24, Light.Ice, .45f);
        for (var i = 0; i < 5; i++)
        {
            float fallen = Fraction(time + i * .4f), size = 4 * Swell(fallen);
            float x = (i - 2) * 7 + Sin((time + i * .2f) * Tau) * 2, y = -32 + fallen * 32;
            for (var arm = 0; arm < 3 && size > 1; arm++)
                brush.Beam(Brush.Polar(x, y, size, arm * PI / 3), Brush.Polar(x, y, -size, arm * PI / 3), 1.1f, Light.Ice);
        }
    }

    public static void Charged(Brush brush, float time, Light light)
    {
        brush.Glow(0, -15, 24, light, .45f);
        var seed = (int)(time * 6 + .5f) * 5;
        for (var i = 0; i < 3; i++)
        {
            float from = Chance(seed + i) * Tau, to = from + 1.6f + Chance(seed + i, 3);
            brush.Bolt(new SKPoint(Cos(from) * 14, -15 + Sin(from) * 17), new SKPoint(Cos(to) * 14, -15 + Sin(to) * 17), 1.7f, 7, seed + i, light);
        }
    }

    public static void Shock(Brush brush, float time, Light light)
    {
        brush.Flash(0, 0, time * 1.3f, 13, light);
        var seed = (int)(time * 6) * 7;
        for (var i = 0; i < 5; i++)
        {
            var angle = i * Tau / 5 + Chance(seed, i);
            brush.Bolt(Brush.Polar(0, 0, 3, angle), Brush.Polar(0, 0, 12 + 14 * Ease(time), angle), 2.2f * (1 - time), 7, seed + i, light);
        }
    }

    public static void Field(Brush brush, float time, float radius, Light light)
    {
        brush.Ring(0, 0, radius, 1.6f, light, .8f);
        brush.Glow(0, 0, radius, light, .35f);
        var seed = (int)(time * 6 + .5f) * 3;
        for (var i = 0; i < 5; i++)
        {
            float from = Chance(seed + i) * Tau, to = from + 1.3f + Chance(seed + i, 4) * 2;
            brush.Bolt(new SKPoint(Cos(from) * radius, Sin(from) * radius * Brush.Slant),
                new SKPoint(Cos(to) * radius * .7f, Sin(to) * radius * .7f * Brush.Slant), 1.9f, 9, seed + i, light);
        }
    }

    private static void Inferno(Brush brush, float time)
    {
        for (var i = 0; i < 4; i++)
        {
            var place = Brush.Polar(0, 0, 5 + 9 * Chance(i, 3), i * 1.7f);
            brush.Flash(place.X, place.Y, Fraction(time + i * .23f) * 1.2f, 8, Light.Fire);
        }
        brush.Sparks(time, 6, 5, 26, 16, 3, Light.Amber);
    }
}
