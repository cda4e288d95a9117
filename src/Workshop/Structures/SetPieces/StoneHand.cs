/*
 * Draws a giant stone hand in the ice, one structure for each action, and the steam around its
 * wrist. An action is a function from time to Grip, which says how far each finger is bent and how
 * the arm is raised or tilted. Draw clips the hand at the ice, lets Hand build it, and lays broken
 * ice, snow and the shock of a blow over the cut. Hand goes through the fingers twice, before and
 * after the palm, and Finger decides in which pass each segment appears. The actions fit together
 * only if one starts with the fingers where the last one left them.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// A left hand of stone, as high as three mechas. It has been stuck in the ice for a long time, and thaws: a finger stirs, it
/// opens, makes a fist, comes down, and waves. Someone has been looking for it.
/// </summary>
internal static class StoneHand
{
    private const float Resting = .32f; // how far its fingers are bent while it sleeps

    private static readonly Tone stone = new(0x766890, 0xb8a8d4, 0x483c60), frost = new(0xf2f7fc, 0xffffff, 0xc4d4e6), farTone = new(0x65587c, 0x9c8cb4, 0x3e3454);

    // From the little finger to the index finger: where they begin, how long and wide they are, and how far they lean.
    private static readonly (float X, float Y, float Long, float Wide, float Lean)[] fingers =
        [(-35, -108, 27, 20, -11), (-12, -117, 34, 22, -3), (12, -118, 36, 23, 3), (36, -111, 32, 22, 10)];

    /// <summary>
    /// Rubble reads stone while this list is being built, so that tone has to stay declared above
    /// it. In the wave the outer two fingers bend between 0 and .2 in opposite time, and the hand
    /// tilts 13 to each side.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        new("stone_hand", static (pencil, moment) => Draw(pencil, new Grip(moment.Time)))
        {
            Size = 1.6f, Reach = 270, Foot = 60, Height = 190, Rubble = stone, Motions = [Motions.Still("idle"), .. Motions.Death()]
        },
        Clip("finger", 12, 4, ClipWrap.Once, static time => new Grip(time) { Little = Resting * (1 - Hold(time)) }),
        Clip("open", 16, 4, ClipWrap.Once, static time => new Grip(time)
        {
            Little = Stretch(time, 0), Ring = Stretch(time, 1), Middle = Stretch(time, 2), Fore = Stretch(time, 3), Thumb = Stretch(time, 3)
        }),
        Clip("open_idle", 1, 1, ClipWrap.Loop, static _ => Open(0)),
        Clip("fist", 20, 3, ClipWrap.Once, Fist, new ClipEvent(13, "hit")),
        Clip("wave", 12, 3, ClipWrap.Loop, static time =>
            Open(0) with { Lean = 13 * Sin(time * Tau), Little = .1f + .1f * Sin(time * Tau), Fore = .1f - .1f * Sin(time * Tau) }),
        .. Enumerable.Range(1, 3).Select(static strength =>
            new Structure($"stone_hand_steam_{strength}", (pencil, moment) => Steam(pencil, moment.Time, strength))
        {
            Size = 1.6f, Reach = 240, Motions = [Motions.Loop("", 12, 4)]
        })
    ];

    /// <summary>Each finger runs from 0, stretched, to 1, in the fist. Up: how far the arm comes out of the ice; below 0 it sinks in.</summary>
    private readonly record struct Grip(float Time)
    {
        /// <summary>
        /// A finger that an action doesn't mention stays at Resting. That works only through new
        /// Grip(time): a default Grip skips these initializers and has every finger stretched.
        /// </summary>
        public float Little { get; init; } = Resting;
        public float Ring { get; init; } = Resting;
        public float Middle { get; init; } = Resting;
        public float Fore { get; init; } = Resting;
        public float Thumb { get; init; } = Resting;
        public float Up { get; init; }
        public float Lean { get; init; }
        public float Blow { get; init; }

        public float this[int finger] => finger switch { 0 => Little, 1 => Ring, 2 => Middle, _ => Fore };
    }

    private static Structure Clip(string action, int drawings, int hold, ClipWrap wrap, Func<float, Grip> grip, params ClipEvent[] events) =>
        new("stone_hand_" + action, (pencil, moment) => Draw(pencil, grip(moment.Time)))
        {
            Size = 1.6f, Reach = 270, Motions = [new("", drawings, hold, wrap, static time => new Moment { Time = time }) { Events = events }]
        };

    private static Grip Open(float time) => new(time) { Little = 0, Ring = 0, Middle = 0, Fore = 0, Thumb = 0 };

    /// <summary>
    /// Goes up in the first quarter, stays, and comes down in the last, so the finger ends where it
    /// began.
    /// </summary>
    private static float Hold(float time) => Joints.Ease(Math.Min(time, 1 - time) * 4);

    /// <summary>
    /// Each turn starts a sixth of the time after the one before. The little finger moves at once;
    /// index finger and thumb, with turn 3, move together between .5 and .83. All end at 0, where
    /// open_idle holds them.
    /// </summary>
    private static float Stretch(float time, int turn) => Resting * (1 - Joints.Ease(time * 3 - turn * .5f));

    /// <summary>It closes, rises, and comes down.</summary>
    private static Grip Fist(float time)
    {
        // The fist is shut by a time of .29, rises 34 between .3 and .55, drops to 78 below the
        // ice between .62 and .69, and comes back from .78 on. The drop is linear and not eased,
        // so it hits at full speed. Blow begins at .66, during the drop. With twenty drawings
        // spread evenly from 0 to 1, the hit event at index 13 falls on .68, so these numbers and
        // the event have to move together.
        float shut = Joints.Ease(time * 3.4f), lifted = Joints.Ease((time - .3f) * 4), down = time < .62f ? 0 : Math.Min(1, (time - .62f) * 14),
            back = Joints.Ease((time - .78f) * 4.5f);
        return new Grip(time)
        {
            Little = shut, Ring = shut, Middle = shut, Fore = shut, Thumb = shut, Up = 34 * lifted * (1 - down) - 78 * down * (1 - back),
            Blow = time < .66f ? 0 : Math.Min(1, (time - .64f) / .36f)
        };
    }

    private static void Draw(Pencil pencil, Grip grip)
    {
        pencil.At(8, 4, 0, () => pencil.Shadow(0, 78, 24));
        pencil.Canvas.Save();
        // The clip stays where it is while the hand moves, so a negative Up makes the arm sink
        // into the ice. The broken ice comes after Restore and hides the edge of the cut.
        using (var above = Above()) pencil.Canvas.ClipPath(above, antialias: true);
        pencil.At(0, -grip.Up, grip.Lean, () => Hand(pencil, grip));
        pencil.Canvas.Restore();
        foreach (var (x, y, wide, high, turn) in (ReadOnlySpan<(float, float, float, float, float)>) // the ice that it broke
            [(-58, 6, 34, 26, -16), (-26, 14, 38, 20, 5), (14, 15, 40, 18, -4), (52, 8, 34, 27, 15)])
            pencil.At(x, y, turn, () => pencil.Part(Shapes.Hard(-wide * .5f, 2, -wide * .4f, -high * .7f, 0, -high, wide * .45f, -high * .6f,
                wide * .5f, 3, 0, 7),
                new Tone(0x9fdcf4, 0xeefcff, 0x4f98c6), () => pencil.Mark(Colour.White, 2.2f, -wide * .2f, -high * .6f, -wide * .1f, -high * .2f)));
        pencil.Part(Shapes.Soft(-88, 18, -62, 9, -34, 19, 0, 13, 34, 20, 64, 10, 90, 18, 44, 28, 0, 25, -46, 28), frost);
        if (grip.Blow > 0) Shock(pencil, grip.Blow);
    }

    private static SKPath Above()
    {
        // The oval bulges down to y 18, so that the arm ends in a curve and not in a straight line
        // at y 2. It overlaps the rectangle, and Winding keeps the overlap inside; an even-odd
        // fill would make a hole there.
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-260, -330, 260, 2));
        builder.AddOval(new SKRect(-62, -16, 62, 18));
        return builder.Detach();
    }

    private static void Hand(Pencil pencil, Grip grip)
    {
        // Stretched fingers are behind the palm, bent ones in front of it.
        for (var i = 0; i < fingers.Length; i++) Finger(pencil, i, grip[i], onPalm: false);
        pencil.Part(Shapes.Hard(-33, 60, -36, -12, -42, -44, 42, -44, 35, -12, 34, 60), farTone, () =>
        {
            pencil.Mark(stone.Dark, 3, -38, -22, -12, -17, 16, -22, 38, -17);
            pencil.Mark(stone.Dark, 2.4f, -16, -17, -12, 4, -20, 22);
        });
        pencil.Part(Shapes.Rounded(9, -42, -40, -51, -72, -47, -110, -22, -120, 20, -122, 48, -112, 54, -76, 44, -40, 0, -30), stone, () =>
        {
            pencil.Mark(stone.Dark, 3, -38, -92, -14, -98, 10, -96, 34, -100); // its palm lines: a long life and a lot of trouble
            pencil.Mark(stone.Dark, 3, 40, -84, 16, -78, -4, -62, -12, -42);
            pencil.Mark(stone.Dark, 2.2f, -40, -76, -22, -68, -16, -52);
            pencil.Mark(stone.Light, 2, -38, -102, -26, -110);
        });
        for (var i = 0; i < fingers.Length; i++) Finger(pencil, i, grip[i], onPalm: true);
        ThumbOf(pencil, grip.Thumb);
        if (grip.Up > -20) pencil.Soft(frost, -44, -36, -20, -44, 6, -38, 40, -45, 45, -35, 20, -31, -20, -30);
    }

    /// <summary>Three segments that bend toward us: from this side they first look shorter, then point down.</summary>
    private static void Finger(Pencil pencil, int number, float bent, bool onPalm)
    {
        var (x, y, length, wide, lean) = fingers[number];
        pencil.At(x, y, lean * (1 - bent), () =>
        {
            float at = 0;
            for (var member = 0; member < 3; member++)
            {
                // In a full fist the segments are at 78, 168 and 205 degrees. The cosine gives
                // their visible length, and past 90 degrees it turns negative, so they run down: a
                // finger of 36 first goes up 7.5, then comes down about 30 and 23. At Resting the
                // angles are 25, 54 and 66, so the whole finger is still behind the palm.
                var slope = bent * (member switch { 0 => 78, 1 => 168, _ => 205 }) * PI / 180;
                var next = at - Cos(slope) * length * (member switch { 0 => 1, 1 => .84f, _ => .7f });
                // A segment looks up to 14 percent thicker when it points at us. Min stops the
                // sine at 180 degrees, or the last segment would shrink in a full fist.
                var size = wide * (1 - .07f * member) * (1 + .14f * Sin(Min(PI, slope)));
                // The angle is compared with 90 degrees first, and the result with onPalm, so a
                // segment appears in just one of the two passes.
                if (slope > PI * .5f == onPalm || member == 0 && !onPalm)
                {
                    if (onPalm && member == 1 && bent > .8f) pencil.Ball(0, at, size * .56f, size * .5f, stone); // the knuckle, which is nearest to us
                    pencil.Part(Shapes.Rounded(5, -size * .5f, at, -size * .54f, (at + next) / 2, -size * .46f, next, size * .46f, next, size * .54f,
                        (at + next) / 2, size * .5f, at), stone,
                        () => pencil.Mark(stone.Dark, 2.2f, -size * .4f, at - Sign(at - next) * 5, size * .4f, at - Sign(at - next) * 5));
                }
                // This has to happen for a segment that was not drawn too, because the next one
                // starts at its end.
                at = next;
            }
            if (!onPalm && bent < .2f) pencil.Soft(frost, -wide * .42f, at + 8, -wide * .3f, at - 3, wide * .3f, at - 4, wide * .42f, at + 7, 0, at + 4);
        });
    }

    private static void ThumbOf(Pencil pencil, float bent)
    {
        // The root stays in place while joint and tip swing inward; in the fist the tip lies at x
        // 14, across the fingers that were drawn before.
        SKPoint root = new(42, -62), joint = Joints.Between(new(82, -84), new(56, -82), bent), tip = Joints.Between(new(98, -122), new(14, -88), bent);
        pencil.Part(Shapes.Taper(root, joint, 31, 26), stone);
        pencil.Part(Shapes.Taper(joint, tip, 26, 20), stone, () => pencil.Mark(stone.Dark, 2.2f, joint.X - 9, joint.Y - 2, joint.X + 9, joint.Y - 7));
    }

    /// <summary>A ring of snow that spreads from the point of impact.</summary>
    private static void Shock(Pencil pencil, float time)
    {
        if (pencil.Inking) return;
        for (var puff = 0; puff < 22; puff++)
        {
            // The ring grows from 46 to 146 and is flattened to .4 of its height, so it seems to
            // lie on the ground.
            float angle = puff * Tau / 22, far = 46 + 100 * Joints.Ease(time);
            using var snow = Colour.Fill(0xf4faff, .85f * (1 - time));
            pencil.Canvas.DrawCircle(Cos(angle) * far, 8 + Sin(angle) * far * .4f - 12 * Sin(time * PI), 8 + 11 * time + puff % 3 * 3, snow);
        }
    }

    /// <summary>At the wrist, and there is more and more of it.</summary>
    private static void Steam(Pencil pencil, float time, int strength)
    {
        if (pencil.Inking) return;
        for (var puff = 0; puff < strength * 4; puff++)
        {
            // There are 4, 8 or 12 puffs, which rise 76, 98 or 120. The .618 scatters their
            // starts. Min brings the opacity to 0 from a rise of about .91, so no puff is visible
            // when it jumps back to the bottom.
            float rise = (time + puff * .618f) % 1, side = puff % 2 == 0 ? -1 : 1, size = (7 + 15 * rise) * (.8f + .2f * strength);
            using var white = Colour.Fill(Colour.White, .6f * Sin(Min(1, rise * 1.1f) * PI));
            pencil.Canvas.DrawOval(side * (34 + puff % 3 * 13 + 16 * rise) + 6 * Sin(rise * 6 + puff), 6 - (54 + 22 * strength) * rise, size * 1.1f,
                size * .85f, white);
        }
    }
}
