/*
 * Fills a table of named effects whose lambdas hand the brush, and the time where there is one, to
 * the drawing methods below. Those methods keep no state: they work out each moment afresh from
 * time, which they treat as running from 0 to 1, and scatter their pieces with Chance. A piece
 * therefore keeps its course from one moment to the next only as long as Chance gives the same
 * value for the same arguments. Light and solid shapes are laid over each other in the order of
 * the calls, so that order is part of the picture.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Everything that insects spit, throw up and drink.</summary>
internal static class FellwrightEffects
{
    private static readonly Tone slime = new(0x9be03c, 0xe9ffa8, 0x4f9a2a);
    private static readonly Tone dust = new(0x8d7a8a, 0xc4b2bc, 0x5c4c60);

    /// <summary>
    /// The lambdas are only stored here and draw when they are called. Splash serves two entries:
    /// muzzle_acid shrinks it to .6, so a drop 40 from the origin ends up at 24. Crystal serves
    /// three sizes in the same way.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("fellwright_splash", 8, 2, 46, static (brush, time) => Splash(brush, time)),
        new("muzzle_acid", 7, 1, 28, static (brush, time) => brush.At(0, 0, () => Splash(brush, time), scale: .6f)),
        Effect.Still("bullet_acid", 22, static brush => Drop(brush)),
        new("hit_acid", 8, 1, 30, static (brush, time) => Splat(brush, time)),
        Effect.Loop("fellwright_pod", 8, 2, 20, static (brush, time) => Pod(brush, time)),
        Effect.Loop("fellwright_stinger", 6, 2, 30, static (brush, time) => Stinger(brush, time)),

        new("fellwright_slam_rocks", 12, 2, 60, static (brush, time) => Rocks(brush, time)),
        new("fellwright_slam_dust", 12, 2, 104, static (brush, time) => Slam(brush, time)),

        new("fellwright_boulder_splinters", 16, 2, 104, static (brush, time) => Splinters(brush, time)),

        new("fellwright_blood_jet", 12, 2, 70, static (brush, time) => Jet(brush, time)),
        new("fellwright_larva_smoke", 16, 3, 84, static (brush, time) => Smoke(brush, time)),

        Rays.Pointer("fellwright_leech_ray", Light.Cyan, 3.2f),
        Effect.Still("fellwright_energy_crystal_1", 14, static brush => Crystal(brush, 9, 4)),
        Effect.Still("fellwright_energy_crystal_2", 12, static brush => Crystal(brush, 7, 3.4f)),
        Effect.Still("fellwright_energy_crystal_3", 10, static brush => Crystal(brush, 5.5f, 3)),
    ];

    /// <summary>To the right, from the muzzle: a tongue of slime that breaks up into drops.</summary>
    private static void Splash(Brush brush, float time)
    {
        brush.Glow(6, 0, 20 * (1 - time), Light.Green, .6f * (1 - time));
        var spread = Ease(time);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 9; i++)
            {
                // The nine drops fan out around angle 0, which is to the right: (i - 4) * .17 runs
                // from -.68 to .68 radians, and Chance makes the gaps uneven.
                float angle = (i - 4) * .17f + .12f * Chance(i), far = 8 + spread * (16 + 18 * Chance(i, 2));
                var size = (2.2f + 2.6f * Chance(i, 4)) * (1 - time * .85f);
                // The centre of the fan sinks with the square of time, as y grows downward: by
                // 1.25 at half time and by 5 at the end.
                var drop = Brush.Polar(0, time * time * 5, far, angle);
                pencil.Ball(drop.X, drop.Y, size * 1.4f, size, slime);
            }
            // The blob has to go before 1 - 1.6 * time turns negative at .625. At .5 its second
            // radius is still 1.2.
            if (time < .5f)
                pencil.Ball(6 + 8 * spread, 0, 9 * (1 - time), 6 * (1 - 1.6f * time), slime);
        });
    }

    /// <summary>It stretches into a thread as it flies.</summary>
    private static void Drop(Brush brush)
    {
        brush.Glow(3, 0, 12, Light.Green, .6f);
        // The radii shrink from 4.6 at the right to 1 at the left, so the thread trails behind a
        // drop that flies to the right.
        brush.Cloud([new(4, 0, 4.6f), new(-1, 0, 3.4f), new(-5.5f, .4f, 2.4f), new(-9.5f, -.3f, 1.6f), new(-13, 0, 1)], slime);
    }

    /// <summary>It bursts on its target and runs down.</summary>
    private static void Splat(Brush brush, float time)
    {
        float spread = Ease(time), rest = 1 - time;
        brush.Glow(0, 0, 20 * rest, Light.Green, .7f * rest);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 11; i++)
            {
                // Eleven even steps go once round the circle, and Chance shifts each drop so that
                // the burst looks ragged. The centre sinks by 9 * time * time, which makes the
                // slime run down.
                var drop = Brush.Polar(0, 9 * time * time, 3 + spread * (12 + 9 * Chance(i, 5)), i * Tau / 11 + Chance(i));
                var size = (1.6f + 2 * Chance(i, 6)) * (1 - time * .8f);
                pencil.Ball(drop.X, drop.Y, size, size * 1.2f, slime);
            }
            if (time < .6f) pencil.Ball(0, 4 * time, 7 * (1 - time), 6 * (1 - time), slime);
        });
    }

    /// <summary>A ripe egg that tumbles. Its contents shine through.</summary>
    private static void Pod(Brush brush, float time)
    {
        brush.Glow(0, 0, 17, Light.Green, .45f);
        // One whole turn while time goes from 0 to 1, so the end of the loop meets its start.
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Ball(0, 0, 9, 7, Tones.Plum);
            pencil.Ball(2.5f, -1.5f, 3.6f, 3.2f, slime);
            pencil.Ball(-4.5f, 1.5f, 2.2f, 2, slime);
            pencil.Hard(Tones.Bone, 8, -2, 13, 0, 8, 2);
        }), time * 360);
    }

    /// <summary>A living dart with a tail of sparks.</summary>
    private static void Stinger(Brush brush, float time)
    {
        // A full sine wave has the same value at time 0 and 1, so tail and limbs beat without a
        // jump when the loop starts over.
        var beat = Sin(time * Tau);
        brush.Streak(new SKPoint(-24 - 3 * beat, beat), new SKPoint(0, 0), 6, Light.Violet, .9f);
        brush.Solid(pencil =>
        {
            pencil.Hard(Tones.Flesh, -5, 0, -13, -5 - 2 * beat, -9, 0);
            pencil.Hard(Tones.Flesh, -5, 0, -13, 5 + 2 * beat, -9, 0);
            pencil.Ball(-1, 0, 8, 4.2f, Tones.Plum);
            pencil.Hard(Tones.Bone, 5, -2, 15, 0, 5, 2);
        });
        // Drawn after the body, so this light lies over it, while the streak lies beneath.
        brush.Glow(1, 0, 9, Light.Violet, .8f);
    }

    /// <summary>A slab breaks out of the ground, with splinters around it, and falls back.</summary>
    private static void Rocks(Brush brush, float time)
    {
        brush.Shadow(0, 0, 12 * (1 - time));
        brush.Debris(time, 7, 5, 26, 44, 6, Tones.Basalt);
        brush.Debris(time, 5, 9, 16, 30, 4, dust);
        brush.Faded(.8f * (1 - time), () => brush.Vapour(time, 16, 5, dust, .6f));
    }

    /// <summary>A boulder bursts from inside: slabs fly off, and dust lingers.</summary>
    private static void Splinters(Brush brush, float time)
    {
        var rest = 1 - time;
        // The strength falls with the square of rest and so dies sooner than the radius: at half
        // time the radius is 26, but the strength only .175.
        brush.Glow(0, -22, 52 * rest, Light.Green, .7f * rest * rest);
        brush.Faded(.9f * rest, () => brush.Vapour(time, 54, 8, dust, .8f));
        brush.Debris(time, 6, 15, 82, 66, 11, Tones.Basalt);
        brush.Debris(time, 12, 21, 66, 88, 6, Tones.Basalt);
        brush.Debris(time, 8, 27, 90, 44, 4, dust);
    }

    /// <summary>It spurts out of a wound in thin threads that bend over, break and rain down.</summary>
    private static void Jet(Brush brush, float time)
    {
        // The dark pass is .9 wider and comes first for all threads, so it is left as a rim around
        // the light one. Drawing both colours thread by thread would lay dark rims over light
        // neighbours.
        foreach (var (colour, more) in (ReadOnlySpan<(uint, float)>)[(slime.Dark, .9f), (slime.Base, 0)])
            for (var i = 0; i < 12; i++)
            {
                // Each thread starts .07 of its way after the one before. Thread 0 is over at a
                // time of about .59, while thread 11 starts at about .45 and has come to .93 at
                // the end.
                float way = time * 1.7f - i * .07f, radius = (1.2f + 1.1f * Chance(i, 4)) * (1 - Part(way, .6f, 1));
                // A thread shows only the last .14 of its way. Max holds the rear end at the wound
                // until the front has gone that far.
                if (way is > 0 and < 1 && radius > .4f)
                    brush.Drop(Thread(i, Math.Max(0, way - .14f)), Thread(i, way), radius + more, colour);
            }
    }

    /// <summary>Every third thread leaves the others on its way.</summary>
    private static SKPoint Thread(int i, float way)
    {
        // An arch that ends 13 below its start. An ordinary thread is at (15, -23) when way is .5
        // and at (30, 13) when it is 1.
        var (far, high) = i % 3 == 0 ? (18 + 34 * Chance(i), 70 + 70 * Chance(i, 2)) : (30, 118);
        return new SKPoint(far * way, -high * way * (1 - way) + 13 * way);
    }

    /// <summary>A heavy body has hit the ground: dust rolls away from it and rises.</summary>
    private static void Smoke(Brush brush, float time) => brush.Faded(1 - time * time, () => brush.Cloud(Enumerable.Range(0, 11).Select(i =>
    {
        var place = Brush.Polar(0, 0, 14 + 40 * Ease(time) * (.6f + .4f * Chance(i)), i * Tau / 11);
        // The rise is subtracted after the flattening by Slant, or it would be flattened as well.
        return new Brush.Puff(place.X, place.Y * Brush.Slant - (8 + 22 * Chance(i, 2)) * time, (8 + 8 * Chance(i, 3)) * (1 - time * .6f));
    }), dust, .85f));

    /// <summary>A wave runs over the ground, as far as the blow does damage.</summary>
    private static void Slam(Brush brush, float time)
    {
        float far = 96 * Ease(time), rest = 1 - time;
        brush.Glow(0, 0, 60 * rest, Light.Violet, .7f * rest);
        brush.Ring(0, 0, far, 9 * rest, Light.Violet, rest);
        brush.Ring(0, 0, far * .7f, 5 * rest, Light.White, .6f * rest);
        brush.Faded(rest, () => brush.Cloud(Enumerable.Range(0, 14).Select(i =>
        {
            // The dust keeps to between .82 and .94 of the wave's radius if Chance stays within 0
            // and 1, so it rolls along just behind the outer ring.
            var place = Brush.Polar(0, 0, far * (.82f + .12f * Chance(i)), i * Tau / 14);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 6 * Swell(time), 6 + 7 * Swell(time) * Chance(i, 3));
        }), dust, .75f));
    }

    private static void Crystal(Brush brush, float length, float width)
    {
        brush.Glow(0, 0, length * 1.5f, Light.Cyan, .8f);
        brush.Solid(pencil =>
        {
            pencil.Hard(Tones.Ice, -length, 0, -length * .2f, -width, length, 0, -length * .2f, width);
            // The lower half again, in a second colour, as a facet. It shares three corners with
            // the outline above, so the two must change together.
            pencil.Hard(Tones.Aqua, -length, 0, length, 0, -length * .2f, width);
        });
    }
}
