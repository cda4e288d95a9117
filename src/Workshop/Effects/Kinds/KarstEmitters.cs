/*
 * Draws the emitters that Karst throws down, from the spinning seed to the claws and the eye, with
 * their sparks, ripeness rings and the beam. Body makes the same four clips for both emitters:
 * spawn, idle, shoot and disable. It takes the drawing method as a parameter and steers it with a
 * time and a shine, so Claws and Eye know nothing of the clip they are in. The beam is a separate
 * set of clips: Band shows the warning and Burn the fire, both along positive x from the origin.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The charges that Karst throws into place: claws that hold an orb, and stones with an eye that burns everything in its line.</summary>
internal static class KarstEmitters
{
    private const int Stages = 16;
    private const float Reach = 128;
    /// <summary>
    /// Band paints its floor exactly this far to both sides, and Burn derives its clip and its
    /// width from it, so warning and fire change together.
    /// </summary>
    private const float HalfBeam = 45; // it still kills this far from its center line

    private static readonly Tone deep = new(0x3c3050, 0x7a68a0, 0x221a30);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("karst_seed", 6, 2, 60, static (brush, time) =>
        {
            brush.Glow(0, 0, 34, Light.Violet, .8f);
            // Over one loop the star turns by a seventh of a circle, which brings its seven points
            // back onto each other, while the stone makes a full turn. Both meet their starting
            // pose again.
            brush.Star(0, 0, 20 + 3 * Sin(time * Tau), 7, Light.Violet, time * Tau / 7);
            brush.At(0, 0, () => brush.Solid(static pencil => pencil.Stone(0, 0, 17, 15, deep)), time * 360);
        }),

        // The sparks that creep after the Rarozira.
        new("karst_spark_spawn", 6, 2, 64, static (brush, time) => Spark(brush, time, Ease(time))),
        Effect.Loop("karst_spark", 8, 2, 64, static (brush, time) => Spark(brush, time, 1)),
        new("karst_spark_burst", 9, 2, 120, static (brush, time) =>
        {
            brush.Flash(0, 0, time, 50, Light.Cyan);
            brush.Ring(0, 0, 70 * Ease(time), 6 * (1 - time), Light.Cyan, 1 - time, 1);
            brush.Sparks(time, 10, 8, 80, 40, 4, Light.Cyan);
        }),

        // The ring that shows how ripe it is.
        .. Enumerable.Range(0, Stages).Select(static stage => Effect.Loop($"karst_ring_{stage}", 1, 1, 50, (brush, _) => Ring(brush, (stage + .5f) / Stages))),

        .. Body("jump", RaadWeaponEffects.Pink, Claws, shot: 5),
        .. Body("laser", Light.Fire, Eye, shot: 1), // everyone in its line is struck immediately

        // The beam: first a band where nobody should stand, then fire.
        new("karst_ray_warn_start", 6, 2, Rays.Length, static (brush, time) => Band(brush, .6f * Ease(time), 0)),
        Effect.Loop("karst_ray_warn", 8, 2, Rays.Length, static (brush, time) => Band(brush, .6f + .15f * Sin(time * Tau), time)),
        new("karst_ray_warn_end", 2, 1, Rays.Length, static (brush, time) => Band(brush, .5f + .5f * time, 0)),
        new("karst_ray_burn", 18, 2, Rays.Length, static (brush, time) => Burn(brush, time)),
    ];

    private static void Spark(Brush brush, float time, float size)
    {
        brush.Glow(0, 0, 40 * size, Light.Cyan, .8f);
        brush.Star(0, 0, 17 * size, 8, Light.Cyan, time * Tau / 8, .6f);
        for (var i = 0; i < 4; i++)
        {
            // The number changes eight times per clip, and the step of 4 keeps the four bolts
            // apart: at time .25 they get 8 to 11. It also sets their direction, so the bolts jump
            // around instead of turning.
            var seed = (int)(time * 8) * 4 + i;
            brush.Bolt(new SKPoint(0, 0), Brush.Polar(0, 0, (26 + 12 * Chance(i, seed)) * size, seed * 1.9f), 2.4f, 9, seed, Light.Cyan);
        }
    }

    /// <summary>
    /// The arc starts at the top and fills up over a dark oval. It turns red above .8, which stage
    /// 13 is the first to pass, with 13.5 / 16 = .84.
    /// </summary>
    private static void Ring(Brush brush, float ripe)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 7, .75f), full = Colour.Line(ripe > .8f ? 0xff6a5au : 0xffd24au, 4);
        var box = new SKRect(-34, -16, 34, 16);
        brush.Canvas.DrawOval(box, ink);
        brush.Canvas.DrawArc(box, -90, 360 * ripe, false, full);
    }

    /// <summary>It comes out of its seed, waits, shoots and falls apart. The last number says how brightly it shines.</summary>
    private static IEnumerable<Effect> Body(string name, Light light, Action<Brush, float, float> draw, int shot) =>
    [
        new($"karst_{name}_spawn", 9, 2, Reach, (brush, time) =>
        {
            // The sine lifts the body past its height on the way and is 0 at the end. Width starts
            // at .6 rather than 0, so the body seems to push up out of the ground.
            var up = Ease(time) + .15f * Sin(PI * time);
            brush.Ring(0, 0, 50 * Ease(time), 5 * (1 - time), light, 1 - time);
            brush.Among(0, 0, 0, .6f + .4f * up, up, () => draw(brush, 0, .2f * time));
        }),
        Effect.Loop($"karst_{name}_idle", 8, 3, Reach, (brush, time) => draw(brush, time, .35f + .15f * Sin(time * Tau))),
        new($"karst_{name}_shoot", 12, 2, Reach, (brush, time) =>
        {
            // The 12 is the number of frames given to this clip, and has to change with it. Light,
            // flash and the "fire" event then fall on the same frame: a shot of 5 is time .42.
            var fired = shot / 12f;
            // Shine climbs from .4 to 1 at the shot and sinks back to .4 by the end.
            draw(brush, 0, time < fired ? .4f + .6f * time / fired : 1 - .6f * Part(time, fired, 1));
            brush.Flash(0, -38, Part(time, fired, fired + .5f), 46, light);
        })
        {
            Events = [new(shot, "fire")]
        },
        new($"karst_{name}_disable", 9, 2, Reach, (brush, time) =>
        {
            // The body is dropped at time .45, when it has sunk to .37 of its height and its shine
            // is nearly 0. The flash and the debris are already running by then and cover its
            // disappearance.
            if (time < .45f) brush.Among(0, 0, 0, 1, 1 - 1.4f * time, () => draw(brush, 0, .4f * (1 - 2 * time)));
            brush.Flash(0, -14, Part(time, .1f, .7f), 34, light);
            brush.Debris(Part(time, .12f, 1), 9, 17, 58, 44, 8, deep);
        }),
    ];

    private static void Claws(Brush brush, float time, float shine)
    {
        brush.Shadow(0, 1, 28, .4f);
        // The drawing is split in two so that the orb sits between the claws: the back and side
        // claws first, then the orb, then the front claw over it.
        brush.Solid(static pencil =>
        {
            pencil.Hard(deep, -9, -8, -6, -40, 6, -40, 9, -8); // behind
            pencil.Hard(Tones.Slate, -28, 2, -34, -22, -18, -50, -20, -24, -10, 6);
            pencil.Hard(Tones.Slate, 28, 2, 34, -22, 18, -50, 20, -24, 10, 6);
        });
        var height = -36 - 3 * Sin(time * Tau);
        brush.At(0, height, () => RaadWeaponEffects.Orb(brush, 11 + 3 * shine, time));
        brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Slate, -13, 8, -10, -14, 0, -22, 10, -14, 13, 8);
            pencil.Vein(Tones.Pale, 3, -4, 2, 1, -6, 5, -12);
        });
    }

    private static void Eye(Brush brush, float time, float shine)
    {
        brush.Shadow(0, 1, 26, .4f);
        brush.Solid(static pencil =>
        {
            pencil.Hard(deep, -28, 4, -26, -16, -12, -22, -6, 6);
            pencil.Hard(deep, 28, 4, 26, -16, 12, -22, 6, 6);
            pencil.Hard(Tones.Slate, -17, 7, -22, -26, -13, -58, 0, -72, 13, -58, 22, -26, 17, 7);
            pencil.Vein(Tones.Pale, 3, -7, 2, -2, -9, -6, -16);
            pencil.Vein(Tones.Pale, 3, 3, -60, 0, -54);
        });
        // Shine from 0 to 1 widens the glow from 16 to 40 and the white pupil from 3 to 7. The
        // center at -38 is also where Body puts the flash of the shot.
        brush.Glow(0, -38, 16 + 24 * shine, Light.Fire, .4f + shine / 2);
        brush.Solid(pencil => pencil.Ball(0, -38, 10, 12, pencil.Lit(0xffb84a)));
        brush.Dot(0, -38, 3 + 4 * shine, Colour.White, .9f);
    }

    /// <summary>
    /// Power sets the strength of the colours, and time moves just the width of the center line.
    /// The start clip rises to .6, the value around which the loop swings, so the two join.
    /// </summary>
    private static void Band(Brush brush, float power, float time)
    {
        using (SKPaint floor = Colour.Fill(0xff3a2a, .45f * power), rim = Colour.Fill(0xff6a4a, .9f * power))
        {
            brush.Canvas.DrawRect(0, -HalfBeam, Rays.Length, HalfBeam * 2, floor);
            brush.Canvas.DrawRect(0, -HalfBeam, Rays.Length, 2.5f, rim);
            brush.Canvas.DrawRect(0, HalfBeam - 2.5f, Rays.Length, 2.5f, rim);
        }
        Rays.Within(brush, b => b.Beam(new SKPoint(-9, 0), new SKPoint(Rays.Length + 9, 0), 2 + 1.5f * Sin(time * Tau), Light.Fire, power));
    }

    private static void Burn(Brush brush, float time)
    {
        // The beam is at full width after a sixth of the clip, 3 of its 18 frames, and closes
        // again during the last quarter.
        var wide = Ease(time * 6) * (1 - Part(time, .75f, 1));
        brush.Canvas.Save();
        // The clip stops at 49.5 to either side, a tenth more than HalfBeam, and cuts off the
        // wider glow. The beam starts 70 before the clip and ends 70 after it, so its ends stay
        // out of sight.
        brush.Canvas.ClipRect(new SKRect(0, -HalfBeam * 1.1f, Rays.Length, HalfBeam * 1.1f)); // units beside it are safe
        brush.Beam(new SKPoint(-70, 0), new SKPoint(Rays.Length + 70, 0), HalfBeam * (1.45f + .12f * Sin(time * 9 * Tau)) * wide, Light.Fire);
        brush.Canvas.Restore();
    }
}
