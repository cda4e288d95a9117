using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Things that help or hinder a body: shields, healing, rage, stun. Each is drawn around a soldier's ground point.</summary>
internal static class Aids
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("shield_idle", 8, 4, 58, static (brush, time) => Shield(brush, 28, Light.Cyan, .85f + .15f * Sin(time * Tau))),
        new("shield_on", 7, 2, 58, static (brush, time) => Shield(brush, 28 * (.5f + .5f * Ease(time * 1.4f)), Light.Cyan, Part(time, 0, .4f))),
        new("shield_break", 9, 2, 76, static (brush, time) => Broken(brush, time, 28, Light.Cyan)),
        Effect.Loop("shield_structure_idle", 8, 4, 116, static (brush, time) => Shield(brush, 60, Light.Cyan, .8f + .2f * Sin(time * Tau))),
        Effect.Loop("shield_structure_ring", 1, 1, 72, static (brush, _) => brush.Ring(0, 0, 62, 3, Light.Cyan, .8f)),
        Effect.Loop("shield_structure_ring_off", 1, 1, 72, static (brush, _) => brush.Ring(0, 0, 62, 2, Light.Red, .6f)),
        Effect.Loop("shield_structure_hit", 1, 1, 116, static (brush, _) => Shield(brush, 60, Light.White, 1)),

        Effect.Loop("heal_body", 10, 3, 56, static (brush, time) => Healing(brush, time)),
        Effect.Loop("buff_body", 9, 3, 48, static (brush, time) => Aura(brush, time, Light.Gold, up: true)),
        Effect.Loop("debuff_body", 9, 3, 48, static (brush, time) => Aura(brush, time, Light.Violet, up: false)),
        Effect.Loop("army_marine_stun_fx", 9, 2, 24, static (brush, time) => Stars(brush, time)),
    ];

    public static void Shield(Brush brush, float radius, Light light, float power)
    {
        var middle = -radius * .75f;
        using (var shader = SKShader.CreateRadialGradient(new SKPoint(0, middle), radius,
            [Colour.Of(light.Rim, .05f * power), Colour.Of(light.Rim, .16f * power), Colour.Of(light.Colour, .6f * power)],
                [0, .7f, 1], SKShaderTileMode.Clamp))
        using (var ball = new SKPaint { IsAntialias = true, Shader = shader })
            brush.Canvas.DrawCircle(0, middle, radius, ball);
        brush.Ring(0, middle, radius, 1.7f, light, .9f * power, 1);
        using var gleam = Colour.Line(Colour.White, 2.2f, .85f * power);
        brush.Canvas.DrawArc(new SKRect(-radius * .78f, middle - radius * .78f, radius * .78f, middle + radius * .78f), 195, 55, false, gleam);
    }

    public static void Broken(Brush brush, float time, float radius, Light light)
    {
        var middle = -radius * .75f;
        brush.Glow(0, middle, radius * 1.3f, light, .9f - time * 1.4f);
        brush.Ring(0, middle, radius * (1 + .5f * Ease(time)), 4 * (1 - time), light, 1 - time, 1);
        for (var i = 0; i < 12; i++)
        {
            float angle = i * Tau / 12 + .2f * Chance(i), far = radius * (1 + .7f * Ease(time)), size = 6 * (1 - time);
            var place = Brush.Polar(0, middle + 16 * time * time, far, angle);
            if (size > 1)
                brush.At(place.X, place.Y,
                    () => brush.Glint(Shapes.Hard(-size, size * .5f, 0, -size, size * .9f, size * .6f), 1.2f, light), i * 50 + time * 200);
        }
    }

    private static void Healing(Brush brush, float time)
    {
        brush.Glow(0, -12, 30, Light.Green, .35f);
        brush.Ring(0, 0, 17, 2.4f, Light.Green);
        for (var i = 0; i < 5; i++)
        {
            float risen = Fraction(time + i * .4f), size = Min(1, Swell(risen) * 1.5f);
            if (size > .3f)
                Cross(brush, (i - 2) * 9, -6 - risen * 40, size);
        }
    }

    private static void Cross(Brush brush, float x, float y, float size)
    {
        if (size > .25f)
            brush.At(x, y, () => brush.Solid(static pencil =>
                pencil.Part(Shapes.Hard(-2, -5.5f, 2, -5.5f, 2, -2, 5.5f, -2, 5.5f, 2, 2, 2, 2, 5.5f, -2, 5.5f, -2, 2, -5.5f, 2, -5.5f, -2, -2, -2),
                    new Tone(0x6fd04a, 0xd0ff9a, 0x2f8f3a))), scale: size);
    }

    private static void Aura(Brush brush, float time, Light light, bool up)
    {
        brush.Glow(0, -2, 28, light, .4f); // without a ring, which would look like that of selected units, and hide it
        for (var i = 0; i < 3; i++)
        {
            float gone = Fraction(time + i / 3f), size = Min(1, Swell(gone) * 1.6f);
            if (size > .4f)
                brush.At((i - 1) * 17, (up ? -gone : gone - 1) * 36 - 4, () =>
                {
                    using var chevron = Shapes.Open(false, -5, 4, 0, 0, 5, 4);
                    using SKPaint ink = Colour.Line(Colour.Ink, 5.4f), line = Colour.Line(light.Colour, 3);
                    brush.Canvas.DrawPath(chevron, ink);
                    brush.Canvas.DrawPath(chevron, line);
                }, up ? 0 : 180, size);
        }
    }

    /// <summary>Circles the head. The effect's place is the head itself.</summary>
    private static void Stars(Brush brush, float time)
    {
        using (var path = Colour.Line(0xffe34d, 1.3f, .5f))
            brush.Canvas.DrawOval(0, 0, 16, 5, path);
        for (var i = 0; i < 3; i++)
        {
            var angle = (time + i) / 3 * Tau;
            float x = Cos(angle) * 16, y = Sin(angle) * 5, size = 5.4f + Sin(angle);
            brush.Solid(pencil => pencil.Part(Shapes.Star(x, y, size), new Tone(0xffe34d, 0xffffdc, 0xeaa52a)));
        }
    }
}
