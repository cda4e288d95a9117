/*
 * Draws the ion, gravity and quantum effects as pure functions of a brush and a time that runs
 * from 0 towards 1. The list All ties a name, a number of pictures, a reach and sometimes an event
 * to one drawing method. No state is kept between pictures: whatever has to jump about takes its
 * seed from the time, so the same time gives the same picture. Weight and Orb are the shared
 * bodies, and several effects follow one another with them, so the radius at which one ends
 * matters to the next.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The shots of the Raad's vehicles: white lightning, gravity, and slow orbs.</summary>
internal static class RaadWeaponEffects
{
    /// <summary>As long as in the settings, so that the player sees how near the end is.</summary>
    private const int ThreeSeconds = 30, Hold = 3;

    /// <summary>Orbs burst at this height above the ground, and have this range on it.</summary>
    private const float OrbHeight = 30, BurstRange = 50;

    /// <summary>
    /// Shared by the bolt, the cast and the orb, so a change here recolours the whole quantum group
    /// together.
    /// </summary>
    public static readonly Light Pink = new(0xffa8dc, 0xf0329a);

    /// <summary>
    /// Some entries hand over to each other. The spawning orb grows towards 13, the radius the
    /// travelling orb keeps, and the charge starts from 13 too. The two cast entries each play half
    /// of Released. An event's number counts pictures, so it has to move when the number of
    /// pictures or the timing inside the drawing method changes.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("raad_ion_charge", ThreeSeconds, Hold, 34, static (brush, time) => IonCharge(brush, time)),
        new("raad_ion_discharge", 7, 2, 40, static (brush, time) => IonDischarge(brush, time)),
        new("raad_ion_ray", 7, 2, Rays.Length, static (brush, time) => Rays.Within(brush, b => IonRay(b, time))),

        new("raad_gravity_blast", 14, 2, 46, static (brush, time) => GravityBlast(brush, time)) { Events = [new(10, "fire")] },
        Effect.Loop("raad_gravity_ball", 8, 2, 30, static (brush, time) => Weight(brush, 11, time)),
        new("raad_gravity_hit", 9, 2, 72, static (brush, time) => GravityHit(brush, time)),
        Effect.Loop("raad_gravity_field", 12, 3, 66, static (brush, time) => GravityField(brush, time)),

        Effect.Still("raad_quantum_bolt", 22, static brush => brush.Streak(new SKPoint(-18, 0), new SKPoint(10, 0), 6, Pink)),
        new("raad_quantum_cast_start", 12, 2, 40, static (brush, time) => Cast(brush, time)) { Events = [new(11, "action")] },
        new("raad_quantum_cast", 5, 2, 40, static (brush, time) => Released(brush, time * .5f)),
        new("raad_quantum_cast_end", 5, 2, 40, static (brush, time) => Released(brush, .5f + time * .5f)),
        new("raad_quantum_orb_spawn", 6, 2, 34, static (brush, time) => Orb(brush, 13 * Ease(time), time)),
        Effect.Loop("raad_quantum_orb_travel", 12, 2, 34, static (brush, time) => Orb(brush, 13, time)),
        new("raad_quantum_orb_charge", ThreeSeconds, Hold, 62, static (brush, time) => OrbCharge(brush, time)),
        new("raad_quantum_orb_charge_end", 6, 1, 62, static (brush, time) => Orb(brush, 15 * (1 - time) + 3, time, 1 + time)),
        new("raad_quantum_orb_explosion", 15, 2, 88, static (brush, time) => OrbBurst(brush, time)) { Events = [new(1, "action")] },
        new("raad_quantum_orb_disable", 8, 2, 34, static (brush, time) => OrbFizzles(brush, time)),
    ];

    /// <summary>Light jumps between two prongs, and a ball grows out of it.</summary>
    private static void IonCharge(Brush brush, float time)
    {
        // The seed steps once per picture, so the lightning takes a new shape each time. At time
        // .5 the step is 15 and the seed 60, and the four bolts drawn then use 60 to 63.
        var seed = (int)(time * ThreeSeconds) * 4;
        var ball = 2 + 9 * time;
        // Two bolts at the start, a third from time .25, a fourth from .5 and a fifth from .75.
        for (var i = 0; i < 2 + (int)(time * 4); i++)
        {
            // 2.4 radians is about 137.5 degrees, which scatters neighbouring bolts instead of
            // lining them up. Adding the seed turns the whole group from picture to picture.
            var from = Brush.Polar(0, 0, 17 + 11 * Chance(i, seed), i * 2.4f + seed);
            brush.Bolt(from, new SKPoint(0, 0), 1.2f + time, 7, seed + i, Light.White, .5f + .5f * time);
        }
        // The ball's radius goes from 2 to 11, so this glow ends at 28.6 and still fits the reach
        // of 34.
        brush.Glow(0, 0, ball * 2.6f, Light.White, .4f + .6f * time);
        brush.Star(0, 0, ball, 7, Light.White, seed);
    }

    /// <summary>
    /// The ring widens while its thickness and strength both fall to 0 with the time left, so it
    /// has vanished when the effect ends.
    /// </summary>
    private static void IonDischarge(Brush brush, float time)
    {
        brush.Flash(0, 0, time, 19, Light.White);
        brush.Ring(0, 0, 33 * Ease(time), 4 * (1 - time), Light.White, 1 - time, 1);
        brush.Sparks(time, 8, 3, 34, 16, 2.6f, Light.White);
    }

    /// <summary>
    /// Expects to run inside Rays.Within, as All does, because a jagged bolt can stray past the
    /// canvas.
    /// </summary>
    private static void IonRay(Brush brush, float time)
    {
        SKPoint from = new(0, 0), to = new(Rays.Length, 0);
        var power = 1 - Part(time, .4f, 1);
        // The seed steps by 3 and the second bolt adds 1, so the two never share a shape, nor does
        // either reuse one from the step before. At time .5 the seeds are 9 and 10, and the next
        // step has 12 and 13.
        var seed = (int)(time * 7) * 3;
        brush.Bolt(from, to, 9 * (1 - time * .8f), 9, seed, Light.White, power);
        brush.Bolt(from, to, 3.6f * (1 - time * .8f), 20, seed + 1, Light.White, power * .8f);
    }

    /// <summary>A piece of night with a rim of light. Whatever is near it circles around it.</summary>
    private static void Weight(Brush brush, float radius, float time)
    {
        // The order matters: the dark disc has to cover the middle of the glow, and the rim then
        // has to lie on the disc's edge.
        brush.Glow(0, 0, radius * 2.5f, Light.Violet, .8f);
        brush.Dot(0, 0, radius, 0x120a20);
        brush.Ring(0, 0, radius, 2.2f, Light.Violet, 1, 1);
        for (var i = 0; i < 4; i++)
        {
            // The stones sit a quarter turn apart and make one full turn while time goes from 0 to
            // 1, so a loop closes without a jump.
            var angle = (i / 4f + time) * Tau;
            // The loop variable is one variable for all rounds, and a lambda captures the variable
            // and not its value. The copy gives each stone its own number whenever the lambda
            // runs.
            var (piece, place) = (i, Brush.Polar(0, 0, radius * 1.75f, angle));
            // Squeezing the height by .62 makes the circle look tilted. With radius 11 a stone
            // travels 19.25 to the side, but about 11.9 up and down.
            brush.At(place.X, place.Y * .62f, () => brush.Piled(Brush.Piece.Rock, 3.2f, piece, piece * 70, Tones.Slate));
        }
    }

    /// <summary>Stones and light collapse into a point. Then it flies off, and only a ring stays for a moment.</summary>
    private static void GravityBlast(Brush brush, float time)
    {
        // Tied to the "fire" event on picture 10 of 14 in All. Change them together, or the ball
        // will leave before or after the shot.
        const float Leaves = 10 / 14f;
        if (time < Leaves)
        {
            var near = time / Leaves;
            for (var i = 0; i < 8; i++)
            {
                // The offset of .37 keeps the eight streaks at different depths. A streak begins
                // at the rim with no width and no strength, so its return from the center to the
                // rim isn't seen as a jump.
                var fall = Fraction(near * 1.6f + i * .37f);
                var angle = i * 2.4f + near * 3;
                brush.Streak(Brush.Polar(0, 0, 44 * (1 - fall) + 8, angle - .25f), Brush.Polar(0, 0, 40 * (1 - fall), angle), 3 * fall, Light.Violet, fall);
            }
            // Drawn last, so it covers the streaks' ends at the center. It grows from 2 to 11, the
            // radius of the flying ball in All.
            Weight(brush, 2 + 9 * near, near * 1.5f);
            return;
        }
        var gone = Part(time, Leaves, 1);
        brush.Ring(0, 0, 12 + 30 * Ease(gone), 6 * (1 - gone), Light.Violet, 1 - gone, 1);
        brush.Glow(0, 0, 34 * (1 - gone), Light.Violet, 1 - gone);
    }

    /// <summary>The ground is pressed down, and clods jump.</summary>
    private static void GravityHit(Brush brush, float time)
    {
        brush.Faded(1 - time, () => brush.Shadow(0, 0, 40 * Ease(time * 2), .5f));
        // This ring closes instead of spreading, and the added 4 keeps its radius above zero.
        brush.Ring(0, 0, 54 * (1 - Ease(time)) + 4, 7 * (1 - time), Light.Violet, 1 - time * .6f);
        brush.Column(0, 20 * (1 - time), 54 * (1 - time), Light.Violet, 1 - time);
        brush.Debris(time, 8, 6, 34, 20, 5, Tones.Slate);
    }

    /// <summary>Rings shrink endlessly, and pebbles float where nothing else can.</summary>
    private static void GravityField(Brush brush, float time)
    {
        brush.Shadow(0, 0, BurstRange, .3f);
        for (var i = 0; i < 3; i++)
        {
            // The three rings are a third of the way apart. At time .5 they are at .5, .83 and
            // .17, with radii of about 28, 11 and 45.
            var inward = Fraction(time + i / 3f);
            brush.Ring(0, 0, BurstRange * (1 - inward) + 3, 2.6f, Light.Violet, Swell(inward) * .9f);
        }
        for (var i = 0; i < 6; i++)
        {
            var (pebble, place) = (i, Brush.Polar(0, 0, 14 + 28 * Chance(i, 4), i * 2.4f + time * Tau / 6));
            // The circle is flattened first and the lift subtracted afterwards, so the lift keeps
            // its full height. A pebble bobs between 2 and 10 above its place, since y grows
            // downward.
            brush.At(place.X, place.Y * Brush.Slant - 6 - 4 * Sin((time + i * .3f) * Tau),
                () => brush.Piled(Brush.Piece.Rock, 2.6f + 2 * Chance(pebble, 2), pebble, pebble * 50, Tones.Slate));
        }
    }

    /// <summary>The driver's splinter draws light out of the air.</summary>
    private static void Cast(Brush brush, float time)
    {
        for (var i = 0; i < 7; i++)
        {
            // As near grows, the streak moves inward and becomes wider and brighter. Its tail
            // stays 7 further out than its head.
            var near = Fraction(time * 1.7f + i * .31f);
            var angle = i * 2.4f + time * 2;
            brush.Streak(Brush.Polar(0, 0, 38 * (1 - near) + 7, angle), Brush.Polar(0, 0, 38 * (1 - near), angle), 3 * near, Pink, near);
        }
        // The square holds the orb back: its radius stays below 1, where Orb draws nothing, until
        // time is about .28, and then grows to 13.
        Orb(brush, 13 * time * time, time);
    }

    /// <summary>
    /// One burst shared by two effects: the cast passes 0 to .5 and its end .5 to 1. The second
    /// begins with a glow of radius 15, where the first leaves off.
    /// </summary>
    private static void Released(Brush brush, float time)
    {
        brush.Glow(0, 0, 30 * (1 - time), Pink, 1 - time);
        brush.Ring(0, 0, 8 + 28 * Ease(time), 5 * (1 - time), Pink, 1 - time, 1);
    }

    /// <summary>A hot core in a dark skin, with three orbits around it, each with its own spark.</summary>
    public static void Orb(Brush brush, float radius, float time, float power = 1)
    {
        // Callers let the radius shrink to or grow from nothing, and this ends the drawing before
        // the details become specks.
        if (radius < 1)
            return;
        // The charge passes a power of up to 2, and the cap keeps this glow at .8. Power affects
        // nothing else here.
        brush.Glow(0, 0, radius * 2.4f, Pink, .8f * Min(1, power));
        brush.Dot(0, 0, radius, 0x4a0f3c, .9f);
        brush.Glow(0, 0, radius * .95f, Pink, 1);
        // Five points and a fifth of a turn per loop: the last picture leads back into the first.
        // The star beats twice in that time, between .4 and .64 of the radius.
        brush.Star(0, 0, radius * (.52f + .12f * Sin(time * Tau * 2)), 5, Pink, time * Tau / 5);
        for (var i = 0; i < 3; i++)
        {
            // A copy for the lambda, as in Weight, so each orbit keeps its own spark.
            var spark = i;
            brush.At(0, 0, () =>
            {
                brush.Glint(Shapes.Oval(0, 0, radius * 1.6f, radius * .5f), 1.3f, Pink, .75f);
                var angle = (time + spark / 3f) * Tau;
                // Uses the same 1.6 and .5 as the oval, which keeps the spark on its line. The
                // turn given to At, 15, 75 or 135 degrees, tilts both together.
                brush.Dot(Cos(angle) * radius * 1.6f, Sin(angle) * radius * .5f, 2.2f, Colour.White);
            }, i * 60 + 15);
        }
    }

    /// <summary>A ring on the ground shows how far it will reach, and closes as time runs out.</summary>
    private static void OrbCharge(Brush brush, float time)
    {
        // The orb is at the center of the canvas, so the ground lies OrbHeight below it. The outer
        // ring stays at 50 while the inner one closes: 25 at time .5, and 0 at the end.
        brush.At(0, OrbHeight, () =>
        {
            brush.Ring(0, 0, BurstRange, 1.8f, Pink, .8f);
            brush.Ring(0, 0, BurstRange * (1 - time), 3, Pink, .9f);
            brush.Glow(0, 0, 26, Pink, .3f + .4f * time);
        });
        // The sign changes with every picture and the size grows with time. At time .5 the step is
        // 15, which is odd, so the orb shifts by -.8 and its radius is 14.5.
        var tremble = (int)(time * ThreeSeconds) % 2 == 0 ? time : -time;
        brush.At(tremble * 1.6f, 0, () => Orb(brush, 13 + 4 * time + tremble, time * (3 + 3 * time), 1 + time));
    }

    private static void OrbBurst(Brush brush, float time)
    {
        // Ring, column and splinters belong to the ground, while the flash and the glow below stay
        // near the orb's own height.
        brush.At(0, OrbHeight, () =>
        {
            brush.Ring(0, 0, BurstRange * 1.25f * Ease(time * 1.5f), 10 * (1 - time), Pink, 1 - time);
            brush.Column(0, 74 * (1 - Ease(time)), 84, Pink, 1 - time);
            brush.Debris(time, 9, 8, 56, 36, 5, Tones.Night, Brush.Piece.Splinter, Pink);
        });
        brush.Flash(0, 6, Part(time, 0, .6f), 46, Pink);
        brush.Glow(0, 10, 74 * (1 - time), Pink, 1 - time);
        for (var i = 0; i < 6 && time < .7f; i++)
        {
            var end = Brush.Polar(0, 14, 66 * Ease(time * 1.6f + .2f), i * Tau / 6 + .3f);
            // Six bolts and a step of 6 give each step its own seeds: 42 to 47 at time .5, then 48
            // to 53.
            brush.Bolt(new SKPoint(0, 4), end, 3.4f * (1 - time), 16, i + (int)(time * 15) * 6, Pink);
        }
    }

    /// <summary>
    /// Radius and power fall together. Orb stops drawing at about time .92, and vapour and sparks
    /// finish the effect.
    /// </summary>
    private static void OrbFizzles(Brush brush, float time)
    {
        Orb(brush, 13 * (1 - time), time, 1 - time);
        brush.Vapour(time, 14, 5, new Tone(0x7a4a70, 0xc48ab4, 0x4c2a48), .7f * Swell(time));
        brush.Sparks(time, 6, 9, 26, 12, 2, Pink);
    }
}
