using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Where a power would strike that is ready to fire. The game scales the rings to the power's area.</summary>
internal static class AimMarks
{
    private const float Slant = .75f; // the same for everything that has a range
    private const float Radius = 150;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("aim_area", 174, static brush => Ring(brush, Light.Cyan)),
        Effect.Still("aim_area_blocked", 174, static brush =>
        {
            Ring(brush, Light.Red);
            Lines(brush, Light.Red, -.68f, -.68f, .68f, .68f);
        }),
        Effect.Still("aim_cross", 24, static brush => Flat(brush, () =>
        {
            for (var i = 0; i < 4; i++) brush.At(0, 0, () => Stroke(brush, Light.White, 6, 0, 18, 0), i * 90);
        })),
    ];

    private static void Ring(Brush brush, Light light)
    {
        Flat(brush, () =>
        {
            using SKPaint mist = Colour.Fill(light.Colour, .1f), ink = Colour.Line(Colour.Ink, 8, .5f), line = Colour.Line(light.Colour, 4);
            brush.Canvas.DrawCircle(0, 0, Radius, mist);
            brush.Canvas.DrawCircle(0, 0, Radius, ink);
            brush.Canvas.DrawCircle(0, 0, Radius, line);
        });
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            Lines(brush, light, .86f * cos, .86f * sin, 1.08f * cos, 1.08f * sin);
        }
    }

    private static void Lines(Brush brush, Light light, float x1, float y1, float x2, float y2) =>
        Flat(brush, () => Stroke(brush, light, x1 * Radius, y1 * Radius, x2 * Radius, y2 * Radius));

    private static void Stroke(Brush brush, Light light, float x1, float y1, float x2, float y2)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 8, .5f), line = Colour.Line(light.Colour, 4);
        brush.Canvas.DrawLine(x1, y1, x2, y2, ink);
        brush.Canvas.DrawLine(x1, y1, x2, y2, line);
    }

    private static void Flat(Brush brush, Action paint) => brush.Among(0, 0, 0, 1, Slant, paint);
}
