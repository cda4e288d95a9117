/*
 * Draws a hall gate as separate structures: the frame with the passage behind it, one door, a fire
 * bowl, and what is laid over a horn. Each is a method that reads a Moment and paints from back to
 * front. Door works out its own perspective from Open; Bowl and Horn use Act, and for the horn
 * also Open, to choose between quite different pictures. Flames, drips, steam and sound rings all
 * loop on Time with shifted phases. The door's numbers have to agree with the frame's posts.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The gate of the king's hall: two trunks with a horned skull above them, two plank doors, and a fire in front. The king's horn
/// has its own picture, which is drawn over his: ice, drops and, finally, the sound.
/// </summary>
internal static class KingsGate
{
    private const uint Fire = 0xff8a2a, Sound = 0xfff0c0;
    /// <summary>
    /// The hinge is at -98, the inner foot of the left post, so a closed door ends at -98 + 96 + 1
    /// = -1, beside the middle of the gate.
    /// </summary>
    private const float DoorWide = 96, DoorHigh = 148; // from the hinge to the center of the gate

    private static readonly Tone dark = new(0x3a2418, 0x3a2418, 0x28180f);
    private static readonly Tone frozen = new(0xbfeaff, 0xffffff, 0x77b9dc);

    /// <summary>
    /// The door's Open rises fast and then slows down: halfway through the motion it is already
    /// .75. The cold bowl has an empty Moment, and that Act of 0 is what Bowl takes for a fire that
    /// is out.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        new("gaar_gate", static (pencil, moment) => Frame(pencil, moment)) { Size = 2, Reach = 330, Motions = [Motions.Loop("idle", 6, 5)] },
        new("gaar_gate_door", Door)
        {
            Size = 2, Reach = 330,
            Motions =
            [
                new("closed", 1, 1, ClipWrap.Loop, static _ => new Moment()),
                new("open", 12, 4, ClipWrap.Once, static time => new Moment { Open = 1 - (1 - time) * (1 - time) })
            ]
        },
        new("gaar_fire_bowl", Bowl)
        {
            Size = 1.5f, Reach = 130,
            Motions =
            [
                new("idle", 6, 4, ClipWrap.Loop, static time => new Moment { Time = time, Act = 1 }),
                new("cold", 1, 1, ClipWrap.Loop, static _ => new Moment())
            ]
        },
        new("gaar_horn", Horn)
        {
            Size = 1.1f, Reach = 420,
            Motions =
            [
                new("frozen", 6, 6, ClipWrap.Loop, static time => new Moment { Time = time, Built = 1, Act = 1 }),
                new("thaw", 6, 5, ClipWrap.Loop, static time => new Moment { Time = time, Act = .5f }),
                new("idle", 6, 6, ClipWrap.Loop, static time => new Moment { Time = time, Act = .1f }),
                new("blow", 10, 3, ClipWrap.Loop, static time => new Moment { Time = time, Open = 1 })
            ]
        }
    ];

    /// <summary>The view behind the doors: a dark passage with a light at its end.</summary>
    private static void Frame(Pencil pencil, Moment moment)
    {
        pencil.Shadow(0, 138, 22);
        pencil.Part(Shapes.Rounded(8, -102, 2, -102, -150, 0, -170, 102, -150, 102, 2), dark, () =>
        {
            pencil.Glow(0, -40, 86 + 6 * moment.Sway, Fire, .85f);
            pencil.Glow(0, -22, 40, 0xfff0b0, .7f);
            foreach (var (x, high) in (ReadOnlySpan<(float, float)>)[(-52, 42), (-20, 50), (18, 46), (50, 40)]) // someone is waiting there
            {
                // The body's oval runs from a tenth of its height below the ground line to nine
                // tenths above it, and the head sits at the full height. Only the head moves with
                // Sway.
                using var shade = Colour.Fill(0x2a1810, .85f);
                pencil.Canvas.DrawOval(x, -high * .4f, 13, high * .5f, shade);
                pencil.Canvas.DrawCircle(x + moment.Sway * 2, -high, 9, shade);
            }
        });
        // The posts start at 96 to 98 and so cover the edges of the dark opening, which ends at
        // 102.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Part(Shapes.Rounded(6, side * 98, 8, side * 96, -166, side * 126, -172, side * 134, 8), Wood, () =>
            {
                foreach (var up in (ReadOnlySpan<float>)[-30, -78, -126]) pencil.Mark(Leather.Dark, 9, side * 96, up, side * 134, up - 3);
                pencil.Mark(Wood.Dark, 3, side * 112, -160, side * 110, -8);
            });
            pencil.Part(Shapes.Soft(side * 92, -160, side * 110, -182, side * 138, -172, side * 136, -158, side * 112, -164), Snow);
            pencil.Cable(new SKPoint(side * 140, 10), new SKPoint(side * 186, -70), new SKPoint(side * 132, -142), 15, Bone); // a tusk leans against each
            // The two loose corners move in opposite directions, so the cloth flutters instead of
            // shifting as a whole.
            pencil.Hard(Crimson, side * 102, -120, side * 82, -112 + 2 * moment.Sway, side * 88, -92, side * 80, -74 - 2 * moment.Sway, side * 102, -82);
        }
        pencil.Part(Shapes.Rounded(7, -146, -158, 146, -158, 140, -186, -140, -186), Wood, () =>
        {
            pencil.Mark(Wood.Dark, 3, -130, -172, -20, -176, 40, -170, 130, -174);
            foreach (var x in (ReadOnlySpan<float>)[-112, 112]) pencil.Mark(Leather.Dark, 10, x, -188, x, -156);
        });
        pencil.Part(Shapes.Soft(-138, -184, -96, -198, -52, -190, 52, -190, 100, -199, 138, -184, 70, -180, 0, -184, -70, -180), Snow);
        // This comes last because the skull hangs over both the beam and its snow.
        Skull(pencil);
    }

    private static void Skull(Pencil pencil)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 26, -196), new SKPoint(side * 82, -200), new SKPoint(side * 76, -246), 15, Bone);
            pencil.Hard(Bone, side * 69, -240, side * 72, -268, side * 84, -242);
        }
        pencil.Soft(Bone, -34, -210, -24, -230, 0, -236, 24, -230, 34, -210, 26, -186, 16, -176, 14, -156, -14, -156, -16, -176, -26, -186);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Ball(side * 14, -202, 8, 9, pencil.Lit(Fire));
        pencil.Mark(Colour.Ink, 3, -4, -178, -2, -186, 2, -186, 4, -178);
        foreach (var x in (ReadOnlySpan<float>)[-7, 0, 7]) pencil.Mark(Colour.Ink, 2, x, -157, x, -166);
    }

    /// <summary>The left door; the game mirrors it for the other. It is hinged on the left post and swings inward, away from us.</summary>
    private static void Door(Pencil pencil, Moment moment)
    {
        // Fully open, narrow is .14 and the door is about 14 wide. It never reaches 0, so its edge
        // stays visible.
        float narrow = 1 - .86f * moment.Open, sink = 17 * moment.Open, left = -98, right = left + DoorWide * narrow + 1;
        // Turns a place on the door, 0 to 1 from the hinge and from the bottom, into a place in
        // the picture. The hinge side stays 148 high; with the door open, the other side runs from
        // -17 up to -131, as it is further away. Put new details through this, or they won't swing
        // with the door.
        SKPoint At(float across, float up) => new(left + (right - left) * across, -up * (DoorHigh - 2 * sink * across) - sink * across);
        var (lowLeft, lowRight, highRight, highLeft) = (At(0, 0), At(1, 0), At(1, 1), At(0, 1));
        // The extra 6 raises the top of the free edge, so that the pair of doors peaks in the
        // middle.
        pencil.Part(Shapes.Hard(lowLeft.X, lowLeft.Y, lowRight.X, lowRight.Y, highRight.X, highRight.Y - 6, highLeft.X, highLeft.Y), Wood.Far, () =>
        {
            for (var plank = 1; plank < 5; plank++) Across(plank / 5f, 0, plank / 5f, 1, Wood.Dark, 3);
            foreach (var up in (ReadOnlySpan<float>)[.16f, .5f, .84f])
            {
                Across(0, up, 1, up, Leather.Dark, 13);
                Across(0, up, 1, up, Leather.Base, 8);
            }
            Across(.08f, .2f, .92f, .8f, Crimson.Base, 5);
            Across(.08f, .8f, .92f, .2f, Crimson.Base, 5);
        });
        // The door is by now too narrow for its ring. Until then narrow squeezes the ring along
        // with the planks.
        if (moment.Open > .7f) return;
        var ring = At(.82f, .5f);
        using var iron = Colour.Line(Gold.Base, 4);
        pencil.Canvas.DrawOval(ring.X, ring.Y + 8, 7 * narrow, 9, iron);

        // Mark takes plain coordinates, so both ends go through At first. Details drawn this way
        // narrow and tilt with the door, but their thickness stays the same.
        void Across(float fromAcross, float fromUp, float toAcross, float toUp, uint colour, float wide)
        {
            SKPoint from = At(fromAcross, fromUp), to = At(toAcross, toUp);
            pencil.Mark(colour, wide, from.X, from.Y, to.X, to.Y);
        }
    }

    private static void Bowl(Pencil pencil, Moment moment)
    {
        pencil.Shadow(0, 46, 18);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 34, 8), new SKPoint(side * 46, -8), new SKPoint(side * 26, -24), 7, Bone);
        // Fire or logs come before the bowl, whose front then hides their lower ends. The small
        // pale flame is the last of the four and so forms the core.
        if (moment.Act > 0)
        {
            pencil.Halo(0, -40, 62 + 4 * moment.Sway, Fire, .55f);
            Flame(pencil, 0, -26, 30, 62, moment.Time, Fire);
            Flame(pencil, -12, -24, 16, 38, moment.Time + .3f, Fire);
            Flame(pencil, 13, -24, 15, 34, moment.Time + .6f, Fire);
            Flame(pencil, 1, -24, 14, 32, moment.Time + .15f, 0xfff0b0);
        }
        else Logs(pencil);
        pencil.Part(Shapes.Soft(-38, -26, -30, -2, 0, 8, 30, -2, 38, -26, 0, -18), Pelt, () => pencil.Mark(Pelt.Dark, 3, -30, -12, 0, 0, 30, -12));
        // The stones rise from 8 in the middle to 2 at the ends, following the curve of the bowl.
        for (var i = -2; i < 3; i++) pencil.Boulder(i * 15, 8 - Abs(i) * 3, 9, Pelt, i + 5);
    }

    /// <summary>Nobody has lit them for so long that snow lies on them.</summary>
    private static void Logs(Pencil pencil)
    {
        foreach (var lean in (ReadOnlySpan<float>)[-18, 16, -4])
            pencil.Cable(new SKPoint(-lean, -22), new SKPoint(0, -36), new SKPoint(lean, -56), 9, Wood);
        pencil.Part(Shapes.Soft(-30, -26, -18, -38, 0, -34, 16, -40, 30, -26, 0, -20), Snow);
    }

    private static void Flame(Pencil pencil, float x, float y, float wide, float high, float time, uint colour)
    {
        // Only the upper part moves: the tip takes the whole lean and the shoulders .4 of it,
        // while the foot stays in the bowl. The sine repeats every 1, so callers may add any
        // offset to the time and the loop still closes.
        var lean = 5 * Sin(time * Tau);
        using var shape = Shapes.Soft(x - wide * .5f, y, x - wide * .46f, y - high * .34f, x - wide * .1f + lean * .4f, y - high * .6f, x + lean, y - high,
            x + wide * .3f + lean * .4f, y - high * .5f, x + wide * .5f, y - high * .2f, x + wide * .4f, y);
        using var fill = Colour.Fill(pencil.Lit(colour).Base);
        pencil.Canvas.DrawPath(shape, fill);
    }

    /// <summary>Drawn over the hand that holds it out. The sound comes from where the bell of the horn is when he blows.</summary>
    private static void Horn(Pencil pencil, Moment moment)
    {
        // When he blows, the rings are the whole picture: no ice, drops or steam.
        if (moment.Open > 0)
        {
            Ring(pencil, moment.Time);
            return;
        }
        if (moment.Act > .3f)
        {
            // Act is the amount of ice. The top of the block reaches -40 at 1 and -24 at .5, and
            // below .3 none is drawn.
            var ice = moment.Act;
            pencil.Part(Shapes.Soft(-30, 3, -4, -3, 22, -14, 34, -32 * ice - 8, 66, -26 * ice - 6, 64, 4, 38, 22, 2, 26, -28, 16), frozen, () =>
            {
                pencil.Mark(Colour.White, 4, -16, 4, 6, 0, 24, -10);
                pencil.Mark(frozen.Dark, 2, 10, 22, 18, 4, 32, -2);
            });
            for (var icicle = 0; icicle < 4; icicle++)
            {
                // The remainder gives uneven lengths without chance: 12, 19, 16 and 13 for the
                // four icicles, halved when Act is .5.
                float x = -14 + icicle * 19, top = 20 - icicle * 2, length = (12 + icicle * 7 % 10) * ice;
                pencil.Hard(frozen, x - 5, top, x, top + length, x + 5, top);
            }
        }
        // The ice above needs its outline, but water and steam are bare canvas shapes and have
        // none.
        if (pencil.Inking) return;
        for (var drop = 0; drop < 3; drop++) // the less ice there is, the less it drips
        {
            var age = (moment.Time + drop / 3f) % 1;
            using SKPaint water = Colour.Fill(0x7cc8f0), steam = Colour.Fill(Colour.White, .35f * (1 - age));
            // Drops need some ice that isn't frozen hard, so of the motions above only thaw has
            // them. Squaring the age makes them fall faster and faster, while the steam rises
            // evenly and fades. Steam also shows in idle, where Act is .1.
            if (moment.Act is > .3f and < 1) pencil.Canvas.DrawOval(-8 + drop * 22, 34 + 44 * age * age, 3, 4.5f, water);
            if (moment.Act < 1) pencil.Canvas.DrawCircle(2 + drop * 18 + 5 * Sin(age * 5), -16 - 46 * age, 5 + 9 * age, steam);
        }
    }

    private static void Ring(Pencil pencil, float time)
    {
        if (pencil.Inking) return;
        for (var ring = 0; ring < 3; ring++)
        {
            // The rings are a third of a loop apart. A ring has faded completely when its age
            // wraps, so its return to the horn isn't seen.
            var age = (time + ring / 3f) % 1;
            using var line = Colour.Line(Sound, 12 - 7 * age, 1 - age);
            pencil.Canvas.Save();
            // A ring travels 130 to the right and 100 up. The turn of 52 degrees sets its long
            // axis square to that path, as the angle whose tangent is 130 / 100 is about 52;
            // change one and the other has to follow.
            pencil.Canvas.Translate(62 + 130 * age, -92 - 100 * age);
            pencil.Canvas.RotateDegrees(52);
            pencil.Canvas.DrawOval(0, 0, 20 + 120 * age, 9 + 44 * age, line);
            pencil.Canvas.Restore();
        }
    }
}
