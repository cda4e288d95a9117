using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>How the flying office signs with fire, and the tubes through which it mails its staff.</summary>
internal static class ClerkZeroFire
{
    private const float Thin = 3, Wide = 13;

    public static IReadOnlyList<Effect> All { get; } =
    [
        // A beam is thin while it heats up, then it widens.
        .. Rays.Laser("clerk_ray_heat", Thin, Light.Red),
        new("clerk_ray_open", 7, 2, Rays.Length, static (brush, time) => Rays.Ray(brush, Thin + (Wide - Thin) * Ease(time) + 6 * Swell(time), Light.Red, time)),
        Effect.Loop("clerk_ray_full", 5, 2, Rays.Length, static (brush, time) => Rays.Ray(brush, Wide + 1.6f * Sin(time * Tau), Light.Red, time)),
        Effect.Loop("clerk_beam_spot", 6, 2, 26, static (brush, time) =>
        {
            brush.Glow(0, 0, 24, Light.Red, .55f + .25f * Sin(time * Tau));
            brush.Ring(0, 0, 20 - 15 * time, 2.4f, Light.Red, time);
            brush.Dot(0, 0, 3.2f, Colour.White);
        }),
        Effect.Loop("clerk_beam_burn", 8, 2, 78, static (brush, time) => Burn(brush, time)),
        new("clerk_beam_trail", 12, 5, 30, static (brush, time) => Trail(brush, time)),

        Effect.Still("clerk_mark_ring", 62, static brush => Ring(brush)),
        Effect.Still("clerk_mark_cross", 30, static brush => Cross(brush)),

        Effect.Loop("clerk_tube", 10, 2, 30, static (brush, time) => brush.At(0, 0, () => Tube(brush), time * 360)),
        new("clerk_tube_burst", 13, 2, 84, static (brush, time) =>
        {
            brush.Flash(0, 0, time * 1.8f + .05f, 32, Light.Fire);
            brush.Debris(time, 6, 3, 50, 30, 7, Gold, Brush.Piece.Plate);
            brush.Debris(time, 11, 8, 62, 48, 8, Cloth, Brush.Piece.Plate);
        })
    ];

    private static void Burn(Brush brush, float time)
    {
        brush.Glow(0, -2, 66, Light.Red, .75f);
        brush.Ring(0, 0, 20 + 28 * time, 4.5f * (1 - time), Light.Fire, 1 - time);
        for (var i = 0; i < 7; i++)
        {
            var lick = Fraction(time + i * .37f);
            var foot = Brush.Polar(0, 0, 15 + 6 * Chance(i), i * Tau / 7);
            brush.Flame(foot.X, foot.Y * Brush.Slant + 3, 10 * Swell(lick), 27 * Swell(lick), 4 * Cos(i * 2f), Light.Fire, .9f);
        }
        brush.Star(0, 0, 25 + 4 * Sin(time * Tau * 2), 9, Light.Red, time * Tau / 9);
        brush.Sparks(time, 8, 5, 62, 26, 3.4f, Light.Fire);
    }

    /// <summary>The writing on the floor glows, then only soot is left, and finally that fades too.</summary>
    private static void Trail(Brush brush, float time) => brush.Among(0, 0, 0, 1, Brush.Slant, () =>
    {
        using var patch = new Rough(7).Blob(0, 0, 22, 22, 10, .2f);
        using var soot = Colour.Fill(0x1a1216, .7f * (1 - time * time));
        brush.Canvas.DrawPath(patch, soot);
        brush.Glow(0, 0, 21, Light.Fire, .95f * (1 - Part(time, 0, .7f)));
    });

    /// <summary>As wide as the area that it burns.</summary>
    private static void Ring(Brush brush) => brush.Among(0, 0, 0, 1, Brush.Slant, () =>
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 10, .7f), red = Colour.Line(0xff4a3a, 6), mist = Colour.Fill(0xff3a2a, .3f);
        ink.StrokeCap = red.StrokeCap = SKStrokeCap.Butt;
        brush.Canvas.DrawCircle(0, 0, 50, mist);
        foreach (var paint in (SKPaint[])[ink, red])
            for (var i = 0; i < 8; i++)
            {
                using var arc = new SKPathBuilder();
                arc.AddArc(new SKRect(-50, -50, 50, 50), i * 45 + 8, 29);
                using var dash = arc.Detach();
                brush.Canvas.DrawPath(dash, paint);
            }
    });

    /// <summary>Sign here.</summary>
    private static void Cross(Brush brush) => brush.Among(0, 0, 0, 1, Brush.Slant + .1f, () =>
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 10, .6f), red = Colour.Line(0xff5a4a, 5);
        foreach (var paint in (SKPaint[])[ink, red])
        {
            brush.Canvas.DrawLine(-11, -13, 11, 9, paint);
            brush.Canvas.DrawLine(11, -13, -11, 9, paint);
            brush.Canvas.DrawLine(-22, 19, 22, 19, paint);
        }
    });

    private static void Tube(Brush brush) => brush.Solid(static pencil =>
    {
        pencil.Box(0, 0, 40, 21, 6, Teal);
        pencil.Box(1, 0, 17, 12, 4, Night);
        pencil.Ball(2, 0, 4, 4, pencil.Lit(Lens));
        pencil.Box(-17, 0, 9, 26, 4, Gold);
        pencil.Box(17, 0, 9, 26, 4, Gold);
    });
}
