using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Zud Arud's dragons of light, his auras and his energy.</summary>
internal static class ZudArudEffects
{
    private const float Height = 64; // the height of a dragon that rises from the ground

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("hero_zudarud_bolt", 34, static brush =>
        {
            brush.Glow(0, 0, 18, Light.Cyan, .7f);
            brush.Streak(new SKPoint(-30, 0), new SKPoint(12, 0), 8, Light.Cyan);
        }),
        new("hero_zudarud_energy", 9, 2, 90, static (brush, time) => Energy(brush, time)),
        new("hero_zudarud_illusion_flash", 7, 2, 52, static (brush, time) =>
        {
            brush.Column(0, 34 * (1 - time), 48, Light.Cyan, .9f - time);
            brush.Ring(0, 0, 34 * Ease(time), 4 * (1 - time), Light.Ice);
        }),
        new("hero_zudarud_illusion_sparks", 8, 2, 50, static (brush, time) => brush.At(0, -20, () => brush.Sparks(time, 9, 6, 34, 24, 3.4f, Light.Ice))),
        new("hero_zudarud_trail", 7, 2, 50, static (brush, time) => Trail(brush, time)),

        Effect.Loop("hero_zudarud_aura_clones", 8, 3, 66, static (brush, time) => Aura(brush, time, Light.Cyan)),
        Effect.Loop("hero_zudarud_aura_dragons", 8, 3, 66, static (brush, time) => Aura(brush, time, Light.Gold)),
        Effect.Loop("hero_zudarud_circle", 12, 3, 70, static (brush, time) => brush.Among(0, 0, 0, 1, Brush.Slant, () => Circle(brush, time))),

        new("hero_zudarud_dragon_in", 9, 2, 112, static (brush, time) => Standing(brush, time * .5f, Ease(time))),
        Effect.Loop("hero_zudarud_dragon", 12, 3, 112, static (brush, time) => Standing(brush, .5f + time, 1)),
        new("hero_zudarud_dragon_out", 8, 2, 112, static (brush, time) => Standing(brush, .5f + time * .4f, 1 - Ease(Part(time, .1f, 1)))),
        new("hero_zudarud_dragon_air", 11, 2, 170, static (brush, time) => Diving(brush, time)),
    ];

    private static void Energy(Brush brush, float time)
    {
        brush.Flash(0, -8, .05f + time, 44, Light.Cyan);
        brush.Ring(0, 0, 62 * Ease(time), 8 * (1 - time), Light.Cyan);
        for (var i = 0; i < 6; i++)
        {
            var angle = i * Tau / 6 + .4f;
            brush.Bolt(new SKPoint(0, -6), Brush.Polar(0, -6, 58 * Ease(time * 1.6f), angle), 3.6f * (1 - time), 12, i + (int)(time * 5), Light.Ice);
        }
        brush.Sparks(time, 8, 3, 64, 30, 4, Light.White);
    }

    /// <summary>Lines that hang in the air where he was.</summary>
    private static void Trail(Brush brush, float time)
    {
        brush.Glow(0, -22, 30, Light.Cyan, .5f * (1 - time));
        for (var i = 0; i < 5; i++)
        {
            float y = -6 - i * 9, half = (26 - 3 * Abs(i - 2)) * (1 - time * .5f);
            brush.Streak(new SKPoint(-half, y), new SKPoint(half * .8f, y), 3.4f * (1 - time), Light.Ice);
        }
    }

    /// <summary>Sparks that rise from a ring at his feet. He must stay visible.</summary>
    private static void Aura(Brush brush, float time, Light light)
    {
        const int sparks = 9;
        brush.Glow(0, 0, 34, light, .4f);
        brush.Ring(0, 0, 28 + Sin(time * Tau), 3, light);
        brush.Ring(0, 0, 28 + 14 * time, 2.4f * (1 - time), light);
        for (var i = 0; i < sparks; i++)
        {
            float risen = Fraction(time + i * .37f), angle = i * Tau / sparks;
            SKPoint foot = new(Cos(angle) * 30, Sin(angle) * 30 * Brush.Slant - (24 - 14 * Sin(angle)) * risen);
            brush.Streak(foot, new SKPoint(foot.X, foot.Y - 11), 3.6f * Swell(risen), light);
        }
    }

    /// <summary>Two dragons chase each other around him.</summary>
    private static void Circle(Brush brush, float time)
    {
        brush.Ring(0, 0, 54, 3, Light.Gold, .9f, 1);
        brush.Ring(0, 0, 40, 2, Light.Cyan, .7f, 1);
        for (var dragon = 0; dragon < 2; dragon++)
        {
            var turn = (time / 2 + dragon * .5f) * Tau; // after half a turn it looks the same as at the start
            Dragon(brush, part => Brush.Polar(0, 0, 47 + 3 * Sin(part * Tau * 2), turn + part * 2), 9, Light.Gold, .55f);
        }
    }

    /// <summary>It winds its way out of the ground, bites in all directions, and sinks back.</summary>
    private static void Standing(Brush brush, float time, float grown)
    {
        brush.Glow(0, 0, 46, Light.Cyan, .55f * grown);
        brush.Ring(0, 0, 30 + 4 * Sin(time * Tau), 4 * grown, Light.Cyan);
        brush.Ring(0, 0, 20 * Fraction(time * 2) + 20, 3 * grown * (1 - Fraction(time * 2)), Light.Ice);
        if (grown > .08f)
            Dragon(brush, part =>
            {
                float turn = part * Tau * 1.15f - 1.2f + .5f * Sin(time * Tau), width = 25 * (1 - part * .45f);
                return new SKPoint(Cos(turn) * width + 6 * part, -Height * part * grown + Sin(turn) * width * .3f);
            }, 15 * grown, Light.Cyan, .95f * grown, -.25f + .35f * Sin(time * Tau));
        brush.Sparks(Fraction(time * 2), 6, 4, 44, 34, 3 * grown, Light.Ice);
    }

    /// <summary>Down from the left, through its prey after a fifth of the time, and up again.</summary>
    private static void Diving(Brush brush, float time)
    {
        const float length = .5f;
        float head = .22f + time * 1.35f, there = 1 - Part(time, .7f, 1);
        if (time is > .1f and < .7f)
            brush.Flash(0, 0, Part(time, .1f, .7f), 34, Light.Cyan);
        Dragon(brush, part =>
        {
            var way = Math.Clamp(head - length * (1 - part), 0, 1);
            return new SKPoint(-130 + 260 * way, -112 * Pow(2 * way - 1, 2) + 8 * Sin(way * 22));
        }, 15 * there, Light.Cyan, 1.05f * there);
    }

    /// <summary>
    /// A snake of light from its tail (0) to its head (1), with spines, horns and open jaws. It looks straight ahead unless a
    /// direction is given (in radians).
    /// </summary>
    private static void Dragon(Brush brush, Func<float, SKPoint> body, float width, Light light, float size, float? look = null)
    {
        const int joints = 44;
        if (width < .8f)
            return;
        SKPoint head = body(1), neck = body(.93f);
        for (var i = 4; i < joints; i += 4)
        {
            SKPoint at = body(i / (float)joints), before = body((i - 2) / (float)joints);
            var way = at - before;
            var thick = Thickness(i / (float)joints) * width;
            brush.Streak(at, new SKPoint(at.X - way.Y * .6f - way.X, at.Y + way.X * .6f - way.Y - thick * .5f), thick * .5f, Light.Gold); // spines
        }
        foreach (var layer in light.Layers)
            for (var i = 0; i <= joints; i++)
            {
                var at = body(i / (float)joints);
                brush.Dot(at.X, at.Y, Thickness(i / (float)joints) * width * layer.Size / 2, layer.Colour, layer.Alpha);
            }
        brush.Glow(head.X, head.Y, width * 2.2f, light, .6f);
        var turn = look ?? Atan2(head.Y - neck.Y, head.X - neck.X);
        var looksLeft = Cos(turn) < 0;
        brush.Among(head.X, head.Y, turn * 180 / PI, size, looksLeft ? -size : size, () =>
        {
            brush.Streak(new SKPoint(-2, -6), new SKPoint(-20, -17), 5, Light.Gold);
            brush.Streak(new SKPoint(2, -7), new SKPoint(-12, -22), 5, Light.Gold);
            foreach (var layer in light.Layers)
            {
                var s = .45f + .55f * layer.Size;
                using SKPath upper = Shapes.Soft(-10 * s, 2 * s, -9 * s, -9 * s, 4 * s, -10 * s, 21 * s, -5 * s, 24 * s, 0, 8 * s, 1 * s),
                    lower = Shapes.Soft(-9 * s, 1 * s, 6 * s, 3 * s, 18 * s, 9 * s, 14 * s, 12 * s, -4 * s, 9 * s);
                using var fill = Colour.Fill(layer.Colour, layer.Alpha);
                brush.Canvas.DrawPath(upper, fill);
                brush.Canvas.DrawPath(lower, fill);
            }
            brush.Dot(5, -5, 2.2f, Colour.Ink);
        });
    }

    private static float Thickness(float part) => .25f + .75f * Sin(Min(1, part * 1.25f) * PI / 2);
}
