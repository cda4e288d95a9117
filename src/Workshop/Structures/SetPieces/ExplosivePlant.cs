/*
 * Draws a plant whose bulb fills and empties, and the spore it lets go. The motions in All turn
 * time into a Moment, and Plant and Floating turn that Moment into a picture, keeping nothing
 * between drawings. Open says how full the bulb is and how high the leaves stand; Act, which Spit
 * works out, swells the bulb and then pulls it in. The spore is a structure of its own, so the
 * plant's motions only carry an event for it.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>A fat bulb between frozen leaves that breathes in. Each spore above it is a warning: the more there are, the rounder it is.</summary>
internal static class ExplosivePlant
{
    private const uint Frost = 0x8fe8ff, Poison = 0xc86bff;

    private static readonly Tone leaf = new(0x3f9aa8, 0x9ff0ee, 0x245c74), bulb = new(0x9a58c8, 0xe0b0ff, 0x5a2f80), spore = new(0xc88aff, 0xffffff, 0x7c3fb8);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("borealis_plant", Plant)
        {
            Size = 1.1f, Reach = 110,
            Motions =
            [
                Motions.Loop("idle", 8, 5, open: 1),
                new("blown", 9, 3, ClipWrap.Once, static time => new Moment { Time = time, Open = .9f * (1 - Sqrt(time)) }),
                new("return", 12, 3, ClipWrap.Once, static time => new Moment { Time = time, Open = Min(1, time * 1.6f), Act = Spit(time) })
                {
                    // 8 of 12, like 6 of 9 in the next motion, is two thirds of the way, just
                    // after the .66 at which Spit drops from 1 to 0. If the number of drawings or
                    // that .66 changes, the event has to move with it.
                    Events = [new ClipEvent(8, "spore")]
                },
                new("spore", 9, 3, ClipWrap.Once, static time => new Moment { Time = time, Open = 1, Act = Spit(time) })
                {
                    Events = [new ClipEvent(6, "spore")]
                }
            ]
        },
        new("borealis_spore", Floating) { Reach = 40, Motions = [Motions.Loop("idle", 6, 5)] }
    ];

    /// <summary>It swells, then lets go.</summary>
    private static float Spit(float time) => time < .66f ? time / .66f : -.5f * Sin((time - .66f) / .34f * PI);

    private static void Plant(Pencil pencil, Moment moment)
    {
        // Act lies between 1 and -.5, so a full bulb is 31 * 1.22 = 37.8 to each side at its
        // fattest and 31 * .89 = 27.6 when it recoils.
        float full = moment.Open, breath = .05f * moment.Sway * full, swell = 1 + .22f * moment.Act;
        pencil.Shadow(0, 44, 16);
        foreach (var (x, tip, up) in (ReadOnlySpan<(float, float, float)>)[(-20, -58, -46), (20, 58, -42), (-8, -32, -70), (10, 36, -66)])
            pencil.Part(Shapes.Soft(x - 9, 4, (x + tip) / 2 - 8, up * .55f, tip, up * (.5f + .5f * full), (x + tip) / 2 + 9, up * .4f, x + 9, 6), leaf.Far);
        // Sizes in the other branch are multiplied by full and would shrink to nothing, so an
        // empty bulb gets a slack shape of fixed size. The blown motion comes here just past its
        // middle, once .9 * (1 - Sqrt(time)) is under .25.
        if (full < .25f)
        {
            pencil.Part(Shapes.Soft(-24, 4, -27, -9, -14, -16, 0, -9, 14, -17, 27, -9, 24, 4, 0, 10), bulb.Far,
                () => pencil.Mark(Colour.Ink, 3, -10, -6, 10, -7));
        }
        else
        {
            float wide = 31 * full * swell, high = 56 * full * (1 + breath) * swell;
            pencil.Halo(0, -high * .5f, 52 * full, Poison, .35f * full);
            pencil.Part(Shapes.Soft(-wide * .6f, 4, -wide, -high * .35f, -wide * .72f, -high * .8f, 0, -high,
                wide * .72f, -high * .8f, wide, -high * .35f, wide * .6f, 4, 0, 9), bulb, () =>
                {
                    foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        pencil.Mark(bulb.Dark, 3, side * wide * .35f, 0, side * wide * .5f, -high * .4f, side * wide * .26f, -high * .85f);
                    pencil.Glow(0, -high * .45f, 24 * swell, Frost, .6f);
                });
            // Max keeps the mouth from shrinking below 9 while Act is negative.
            pencil.Ball(0, -high + 2, 9 + 5 * Max(0, moment.Act), 5, new Tone(0x3a1c54, 0x5a2f80, 0x281038));
        }
        foreach (var (x, tip) in (ReadOnlySpan<(float, float)>)[(-12, -44), (14, 46), (0, 6)])
            pencil.Part(Shapes.Soft(x - 10, 8, (x + tip) / 2 - 10, -10, tip, -24 * (.5f + .5f * full), (x + tip) / 2 + 10, -4, x + 10, 11), leaf, () =>
                pencil.Mark(leaf.Dark, 2, x, 6, tip * .9f, -16 * (.5f + .5f * full)));
    }

    private static void Floating(Pencil pencil, Moment moment)
    {
        pencil.Halo(0, 0, 19 + 2 * moment.Sway, Poison, .7f);
        for (var hair = 0; hair < 7; hair++)
        {
            var angle = hair * Tau / 7 + .2f * moment.Sway;
            pencil.Mark(spore.Light, 2, Cos(angle) * 7, Sin(angle) * 7, Cos(angle) * 14, Sin(angle) * 14);
        }
        pencil.Ball(0, 0, 8.5f, 8.5f, pencil.Lit(Poison));
    }
}
