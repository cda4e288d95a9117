/*
 * Draws an overseer's bursting hull, its quakes on the ground, its muzzle light and the gate that
 * machines rise from. Burst lays a reactor discharge and armor plates over the shared explosion.
 * Quake serves both landing and slam with a different radius and number of puffs. Gate serves
 * opening, standing open and closing, as the callers in All pass it both the opening and the time
 * for its turning.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>How the ground shakes under an overseer, and how its hull bursts.</summary>
internal static class OverseerEffects
{
    private static readonly Tone smoke = new(0x545064, 0x858096, 0x36323f);
    private static readonly Tone dust = new(0x8d90a8, 0xbcc0d4, 0x666a82);

    /// <summary>
    /// The shut gate is an entry whose callback draws nothing, so its name still exists and yields
    /// an empty picture. Opening turns the beams by 30 degrees, and closing turns them 30 degrees
    /// the other way.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("peripheral_overseer_burst", 17, 2, 168, static (brush, time) => Burst(brush, time)),
        new("peripheral_overseer_landing", 12, 2, 96, static (brush, time) => Quake(brush, time, 80, 9)),
        new("peripheral_overseer_slam", 10, 2, 70, static (brush, time) => Quake(brush, time, 52, 6)),
        new("peripheral_overseer_flash", 6, 2, 26, static (brush, time) => Flash(brush, time)),
        new("peripheral_overseer_sparks", 6, 2, 34, static (brush, time) =>
        {
            brush.Flash(0, 0, time * 1.6f, 7, Light.Amber);
            brush.Sparks(time, 6, 9, 26, 14, 2.6f, Light.Amber);
        }),
        Effect.Loop("peripheral_overseer_gate_shut", 1, 1, 4, static (_, _) => { }),
        new("peripheral_overseer_gate_open", 6, 2, 66, static (brush, time) => Gate(brush, Ease(time), time * .5f)),
        Effect.Loop("peripheral_overseer_gate", 12, 2, 66, static (brush, time) => Gate(brush, 1, time)),
        new("peripheral_overseer_gate_close", 6, 2, 66, static (brush, time) => Gate(brush, 1 - Ease(time), -time * .5f)),
    ];

    /// <summary>First the fire inside, then the reactor, then the rest of the armor comes down.</summary>
    private static void Burst(Brush brush, float time)
    {
        Explosions.Burst(brush, time, 58, Light.Fire, smoke, Tones.Shell, 11);
        // The reactor has its own course within the burst. Outside it the ring and bolts are
        // skipped altogether.
        var core = Part(time, .12f, .62f);
        if (core is > 0 and < 1)
        {
            brush.Ring(0, 0, 118 * Ease(core), 11 * (1 - core), Light.Cyan);
            for (var i = 0; i < 7; i++)
            {
                float angle = i * Tau / 7 + .4f, far = 104 * Ease(core * 1.4f);
                // The seed changes with the 17 steps of this effect in All, which makes the bolts
                // flicker. Times 7, the number of bolts, keeps seeds apart: step 3 uses 21 to 27.
                // Keep 17 in line with the entry.
                brush.Bolt(new SKPoint(Cos(angle) * far * .35f, -18 + Sin(angle) * far * .3f), new SKPoint(Cos(angle) * far, -18 + Sin(angle) * far * .6f),
                    4 * (1 - core), 15, i + (int)(time * 17) * 7, Light.Cyan);
            }
        }
        // Plates come last so that they fly in front of the reactor's light.
        brush.Debris(time, 11, 4, 118, 92, 8.5f, Tones.Shell, Brush.Piece.Plate);
        brush.Debris(time, 7, 23, 96, 74, 7, Tones.Teal, Brush.Piece.Plate);
    }

    private static void Quake(Brush brush, float time, float radius, int puffs)
    {
        for (var i = 0; i < 7; i++) // the ground cracks from the middle
        {
            // Cracks reach full length at about a third of the time. With radius 80 that is 44 or
            // more from the middle.
            float angle = i * Tau / 7 + .5f, far = radius * (.55f + .3f * Chance(i, 4)) * Ease(time * 3);
            // The middle point is turned by .18 so that the crack has a bend.
            var (middle, end) = (Brush.Polar(0, 0, far * .5f, angle + .18f), Brush.Polar(0, 0, far, angle));
            using var crack = Colour.Line(Colour.Ink, 3.4f * (1 - time * .5f), .75f * (1 - Part(time, .55f, 1)));
            // Slant is applied to the points and not to the canvas, so the line keeps its full
            // thickness in all directions.
            using var path = Shapes.Open(false, 0, 0, middle.X, middle.Y * Brush.Slant, end.X, end.Y * Brush.Slant);
            brush.Canvas.DrawPath(path, crack);
        }
        brush.Ring(0, 0, radius * Ease(time * 1.2f), 8 * (1 - time), Light.Amber);
        brush.Cloud(Enumerable.Range(0, puffs * 2).Select(i =>
        {
            // Twice as many puffs as the argument says, evenly around the circle: 9 gives 18, 20
            // degrees apart.
            float angle = i * Tau / puffs / 2 + .2f, far = radius * (.35f + .6f * Ease(time * 1.3f)), size = radius * .17f * (.7f + .5f * Chance(i, 2));
            // A puff starts at half size, is full grown by time .125 and then shrinks towards 40
            // percent, while it rises by 12.
            return new Brush.Puff(Cos(angle) * far, Sin(angle) * far * Brush.Slant - 12 * time, size * Min(1, .5f + time * 4) * (1 - time * time * .6f));
        }), dust, .9f * (1 - Part(time, .45f, 1)));
        brush.Debris(time, puffs, 8, radius, 22, 4, dust);
    }

    /// <summary>Points to the right.</summary>
    private static void Flash(Brush brush, float time)
    {
        brush.Flash(4, 0, time * 1.4f, 13, Light.Amber);
        // The front puff moves 10 to the right and the rear one only 4, which stretches the smoke
        // along the shot.
        brush.Cloud([new(4 + 10 * time, 0, 6 * Swell(time)), new(-2 + 4 * time, -3, 5 * Swell(time))], smoke, .7f * (1 - time));
    }

    /// <summary>Light on the ground, from which machines rise.</summary>
    private static void Gate(Brush brush, float open, float time)
    {
        // Leaves the picture empty when the gate is all but shut, at the start of opening and the
        // end of closing, instead of drawing a tiny dot of light.
        if (open < .05f) return;
        brush.Glow(0, 0, 58 * open, Light.Cyan, .7f);
        brush.Ring(0, 0, 54 * open, 3.4f, Light.Cyan);
        brush.Ring(0, 0, 36 * open, 2, Light.Cyan, .8f);
        brush.Among(0, 0, 0, 1, Brush.Slant, () =>
        {
            // Six beams stand 60 degrees apart, and a full run of time turns them by 60, so the
            // standing gate loops without a jump. Their ends, 38 and 50, stay between the two
            // rings.
            for (var i = 0; i < 6; i++)
                brush.At(0, 0, () => brush.Beam(new SKPoint(38 * open, 0), new SKPoint(50 * open, 0), 5 * open, Light.Cyan), i * 60 + time * 60);
        });
    }
}
