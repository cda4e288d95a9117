/*
 * Draws bubbles, waves, splashes, sparks, a shot with its hit, and a puddle. Wave paints a single
 * flattened ring and is used by the ring clip, by Bubbles after a bubble bursts, and by Splash.
 * Puddle serves the start, loop and end clips: grown sets its size and time its movement, and the
 * end begins at the loop's size of 1. The water tone colours bubbles and splashes, the coolant
 * tone the shot, its hit and the puddle.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The effects of the tentacles on the water, and on anyone next to it.</summary>
internal static class TentacleEffects
{
    /// <summary>
    /// Part of each clip name in All, so a change here renames them together and must be matched
    /// wherever they are looked up.
    /// </summary>
    private const string Name = "stage_13_tentacle_";
    private static readonly Tone water = new(0x6fc4cc, 0xe4fcff, 0x2f7f92), coolant = new(0x4fd0c8, 0xd4fff6, 0x1f7a84);

    public static IReadOnlyList<Effect> All { get; } =
    [
        new(Name + "bubbles", 10, 3, 34, static (brush, time) => Bubbles(brush, time)),
        new(Name + "ring", 10, 3, 62, static (brush, time) => Wave(brush, 12 + 46 * Ease(time), 1 - time)),
        new(Name + "out_splash", 10, 2, 110, static (brush, time) => Splash(brush, time, 48, 92)),
        new(Name + "sink_splash", 10, 2, 90, static (brush, time) => Splash(brush, time, 38, 62)),
        new(Name + "sink_spark", 8, 2, 40, static (brush, time) =>
        {
            // The seed changes eight times per clip, which makes the bolts jump. Doubling the step
            // keeps their seeds apart: in step 3 they are 6 and 7.
            for (var bolt = 0; bolt < 2; bolt++)
                brush.Bolt(new SKPoint(-20 + bolt * 14, 4), new SKPoint(6 + bolt * 16, -12 - bolt * 8), 2.6f * (1 - time), 12,
                    bolt + (int)(time * 8) * 2, Light.Cyan, 1 - time);
            brush.Sparks(time, 6, 2, 30, 26, 2.4f, Light.Cyan);
        }),
        Effect.Loop(Name + "shot", 5, 2, 30, static (brush, time) =>
        {
            brush.Glow(0, 0, 22, Light.Cyan, .6f);
            brush.Streak(new SKPoint(-26, 0), new SKPoint(6, 0), 14, Light.Cyan, .8f);
            // Only the tail point moves, between -11 and -15, in one full wave per loop, so the
            // shape closes on itself.
            brush.Solid(pencil => pencil.Part(Shapes.Soft(-13 - 2 * Sin(time * Tau), 0, 0, -10, 11, -8, 13, 0, 11, 8, 0, 10), coolant));
        }),
        new(Name + "shot_hit", 9, 2, 60, static (brush, time) =>
        {
            brush.Flash(0, -4, .05f + time * .95f, 20, Light.Cyan);
            brush.Spray(time, 13, 4, 46, 34, 8, coolant);
            brush.Ring(0, 0, 40 * Ease(time), 4 * (1 - time), Light.Cyan);
        }),
        new(Name + "puddle_start", 6, 2, 90, static (brush, time) => Puddle(brush, Ease(time), time)),
        Effect.Loop(Name + "puddle", 8, 4, 90, static (brush, time) => Puddle(brush, 1, time)),
        new(Name + "puddle_end", 8, 3, 90, static (brush, time) => brush.Faded(1 - time, () => Puddle(brush, 1 - .3f * time, time))),
    ];

    /// <summary>Anyone who sees them has one second left.</summary>
    private static void Bubbles(Brush brush, float time)
    {
        for (var i = 0; i < 6; i++)
        {
            // Each bubble lives for .55 of the clip and starts .08 after the one before: the first
            // from 0 to .55, the last from .4 to .95.
            float age = Part(time, i * .08f, .55f + i * .08f), x = -17 + i * 7, y = 8 * Sin(i * 2.3f);
            if (age <= 0) continue;
            if (age >= 1)
            {
                // The ring uses what is left of the clip after the burst. Its power follows the
                // clip's time, so the rings fade out together and late ones start weaker: the
                // first at .36, the last at .04, just above the limit in Wave.
                Wave(brush, 3 + 9 * Part(time, .55f + i * .08f, 1), .8f * (1 - time), x, y);
                continue;
            }
            // The remainder applies to i * 3 and gives 0, 3, 2, 1, 0, 3, so full sizes vary from
            // 3.5 to 6.5 without a visible order.
            var size = (3.5f + i * 3 % 4) * (.4f + .6f * age);
            brush.Solid(pencil => pencil.Ball(x, y - 6 * age, size, size * .9f, water));
        }
    }

    private static void Wave(Brush brush, float radius, float power, float x = 0, float y = 0)
    {
        // Callers let power run down to 0. The lines keep a minimum width, so the wave is dropped
        // here instead of being drawn almost transparent.
        if (power <= .03f) return;
        using SKPaint crest = Colour.Line(0xd8fbff, 2.6f * power + .5f, power), trough = Colour.Line(0x14505e, 2.4f, .5f * power);
        // The dark line lies 2 lower and goes first, as a shadow under the crest.
        brush.Canvas.DrawOval(x, y + 2, radius, radius * Brush.Slant, trough);
        brush.Canvas.DrawOval(x, y, radius, radius * Brush.Slant, crest);
    }

    /// <summary>
    /// One radius and one height size the whole splash: the wave starts at half the radius, and the
    /// spray gets 1.3 of the radius and .8 of the height.
    /// </summary>
    private static void Splash(Brush brush, float time, float radius, float height)
    {
        Wave(brush, radius * (.5f + .7f * Ease(time)), 1 - time);
        brush.Fountain(time, radius, height, water, 6, liquid: true, alpha: 1 - Part(time, .7f, 1));
        brush.Spray(time, 10, 3, radius * 1.3f, height * .8f, 7, water);
    }

    /// <summary>Cold, sticky, and not covered by any warranty.</summary>
    private static void Puddle(Brush brush, float grown, float time)
    {
        if (grown < .05f) return;
        // The puddle is drawn as a circle around 0, 0 and scaled as a whole, so its outlines and
        // the glint flatten and grow with it.
        brush.Among(0, 0, 0, grown, grown * Brush.Slant, () =>
        {
            using SKPath edge = new Rough(12).Blob(0, 0, 78, 78, 13, .12f), inner = new Rough(12).Blob(0, 0, 64, 64, 13, .12f);
            using SKPaint ink = Colour.Line(0x0f3c4c, 5, .7f), dark = Colour.Fill(coolant.Dark, .62f), body = Colour.Fill(coolant.Base, .55f),
                glint = Colour.Line(Colour.White, 5, .7f);
            brush.Canvas.DrawPath(edge, ink);
            brush.Canvas.DrawPath(edge, dark);
            // Covers the dark fill up to the inner outline and leaves a darker rim about 14 wide.
            brush.Canvas.DrawPath(inner, body);
            brush.Canvas.DrawArc(new SKRect(-50, -50, 50, 50), 200 + 20 * Sin(time * Tau), 50, false, glint);
        });
        for (var i = 0; i < 4; i++)
        {
            // The bubbles stand 28 apart, in turn 11 behind and 11 in front of the middle. They
            // are outside the scaled block, so grown changes their size but not their places.
            float age = Fraction(time + i * .27f), x = -42 + i * 28, y = (i % 2 * 2 - 1) * 11;
            var size = 5 * age * grown;
            // A bubble vanishes at .85 of its age, close to its largest, so it seems to pop.
            if (age < .85f) brush.Solid(pencil => pencil.Ball(x, y - 2 * age, size, size * .8f, coolant));
        }
    }
}
