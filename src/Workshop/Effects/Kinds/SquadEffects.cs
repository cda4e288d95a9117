/*
 * Draws the sights, the opening energy ball and the rising motes, each for one moment of a clip.
 * All gives every clip its name and passes its painter the brush, the time and a light. The two
 * sights share Sight and differ in light, number of marks and radius, and the deadly one adds a
 * star on top. The painters keep no state between calls, so movement comes only from the time and
 * the loop index.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Effects of the abilities of the player's squads.</summary>
internal static class SquadEffects
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("sniper_sight", 12, 2, 26, static (brush, time) => Sight(brush, time, Light.Cyan, 4, 15)),
        Effect.Loop("sniper_sight_deadly", 12, 2, 32, static (brush, time) =>
        {
            Sight(brush, time, Light.Red, 3, 19);
            // Two full sine waves per clip let the size swing between 3.5 and 6.5 and end where it
            // began, so the loop closes.
            brush.Star(0, 0, 5 + 1.5f * Sin(time * Tau * 2), 4, Light.Red, PI / 4, .3f);
        }),
        new("energy_ball_open", 12, 2, 78, static (brush, time) => Open(brush, time, Light.Violet)),
        Effect.Loop("master_energy_rays", 8, 3, 34, static (brush, time) => Motes(brush, time, Light.Violet)),
    ];

    /// <summary>A ring with marks that close in on the target in its center.</summary>
    internal static void Sight(Brush brush, float time, Light light, int marks, float radius)
    {
        var near = radius - 2.5f * Swell(time);
        // The wider ink goes down first and leaves a dark edge of 1.1 on both sides of the
        // coloured line.
        using (SKPaint ink = Colour.Line(Colour.Ink, 4, .45f), line = Colour.Line(light.Colour, 1.8f))
        {
            brush.Canvas.DrawCircle(0, 0, radius, ink);
            brush.Canvas.DrawCircle(0, 0, radius, line);
        }
        // Four marks stand still. Three turn by Tau / 3 in one loop, exactly the gap between them,
        // so each ends where its neighbour began and the restart can't be seen.
        var turn = marks == 4 ? 0 : time * Tau / marks - PI / 2;
        for (var i = 0; i < marks; i++)
        {
            var angle = turn + i * Tau / marks;
            brush.Streak(Brush.Polar(0, 0, near + 8, angle), Brush.Polar(0, 0, near - 7, angle), 4.4f, light);
        }
        brush.Glow(0, 0, 5, light, .9f);
    }

    /// <summary>The ball bursts, and a man stands in the light that falls away.</summary>
    private static void Open(Brush brush, float time, Light light)
    {
        // One value both narrows and dims the column: at .5 it is 17 wide with strength .4.
        var gone = Part(time, .35f, 1);
        brush.Glow(0, -20, 42, light, 1 - time);
        brush.Column(0, 34 * (1 - gone), 58, light, .8f * (1 - gone));
        brush.Ring(0, 0, 10 + 40 * Ease(time), 5 * (1 - time), light);
        for (var i = 0; i < 9; i++)
        {
            var angle = i * Tau / 9 + Chance(i) * .5f;
            var far = 12 + 34 * Ease(time) * (.7f + .4f * Chance(i, 2));
            var head = Brush.Polar(0, -20, far, angle);
            // The tail stays at 55 percent of the head's distance, so a ray grows longer as it
            // flies out, while its width falls to 0.
            brush.Streak(Brush.Polar(0, -20, far * .55f, angle), head, 5.5f * (1 - time), light);
        }
        brush.Star(0, -20, 16 * (1 - Part(time, 0, .5f)), 8, light, time * 3);
    }

    /// <summary>Sparks that circle around a master's feet and rise.</summary>
    private static void Motes(Brush brush, float time, Light light)
    {
        for (var i = 0; i < 5; i++)
        {
            var turn = time + i / 5f;
            // Steps of .4 mix the heights: at time 0 the five motes stand at 0, .4, .8, .2 and .6
            // of the climb, and at time 1 they are back there.
            var risen = Fraction(time + i * .4f);
            var place = new SKPoint(Cos(turn * Tau) * 17, Sin(turn * Tau) * 17 * Brush.Slant - 26 * risen);
            brush.Glow(place.X, place.Y, 6, light, Swell(risen));
            brush.Streak(new SKPoint(place.X, place.Y + 4), new SKPoint(place.X, place.Y - 4), 2.6f * Swell(risen), light);
        }
    }
}
