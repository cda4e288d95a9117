/*
 * Builds a machine that lifts a crystal and drops it, and a row of lamps with one to four
 * crystals. A motion only fills a Moment, and the drawing methods read it: Open is how high the
 * crystal hangs, Act how strong the light is, Time the phase of trembling and sparks. The
 * machine's clips have to meet at their ends: charge finishes with Open at 1, charge_loop holds it
 * there, and strike falls from it.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The things between the Gyrodromes: machines that shake the ground, and lamps with
/// as many crystals as the number of their Gyrodrome.
/// </summary>
internal static class ParkingYard
{
    private const int Numbers = 4;
    private const float Lifted = 46; // how high the hammer is raised

    private static readonly Tone heart = new(0x7cd8f0, 0xffffff, 0x3c86b8), dull = new(0x6c7488, 0xa4aec2, 0x474d60);

    /// <summary>
    /// The strike event and the fall belong together. Open reaches 0 at a time of 1/5.5, about .18;
    /// if twelve drawings are spread evenly from 0 to 1, that is 2/11, the drawing with index 2.
    /// Change the number of drawings or the 5.5, and the event has to move too. The lit lamps swing
    /// between .5 and 1, so they never fall to the 0 that Lamp takes for off.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        new("raad_seismic", Device)
        {
            Rubble = Slate, Size = 1.3f, Foot = 58, Height = 120, Reach = 190, Motions =
            [
                Motions.Loop("idle", 6, 6),
                new("charge", 8, 3, ClipWrap.Once, static time => new Moment { Open = time * time * (3 - 2 * time), Time = time }),
                new("charge_loop", 4, 3, ClipWrap.Once, static time => new Moment { Open = 1, Time = time, Act = .4f }),
                new("strike", 12, 2, ClipWrap.Once, Strike) { Events = [new ClipEvent(2, "strike")] },
                .. Motions.Death()
            ]
        },
        .. Enumerable.Range(1, Numbers).Select(static number => new Structure($"raad_lamp_{number}", (pencil, moment) => Lamp(pencil, moment, number))
        {
            Rubble = Slate, Size = 1.2f, Reach = 130,
            Motions = [Motions.Still("off"), new("lit", 8, 3, ClipWrap.Loop, static time => new Moment { Act = .75f + .25f * Sin(time * Tau), Time = time })]
        })
    ];

    /// <summary>The hammer is down in the third drawing. Its light takes longer to fade.</summary>
    private static Moment Strike(float time) => new()
    {
        Open = Max(0, 1 - time * 5.5f * (time * 5.5f)), Act = time < .18f ? .5f : 1 - (time - .18f) / .82f, Time = time
    };

    /// <summary>Claws of stone hold a heavy crystal above the ground.</summary>
    private static void Device(Pencil pencil, Moment moment)
    {
        // It trembles only when fully raised. Charge ends and strike begins at a whole turn of the
        // sine, where the shake is 0, so the crystal doesn't jump sideways.
        var shake = moment.Open >= 1 ? Sin(moment.Time * Tau) * 2.4f : 0;
        // The bottom goes from y -6 at rest to -52 when raised. Sway counts only with both Open
        // and Act at 0, so the idle breathing can't disturb a charge or a blow.
        var bottom = -6 - Lifted * moment.Open - (moment.Open == 0 && moment.Act == 0 ? 2 * moment.Sway : 0);
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 66, 26));
        // After the blow the ring of light grows from 70 to 130 while Act fades from 1 to 0.
        if (moment.Act > 0 && moment.Open < .2f) pencil.Halo(0, -4, 70 + 60 * (1 - moment.Act), Cyan, moment.Act);
        pencil.Hard(Night, -58, 3, -44, -16, -10, -25, 26, -22, 55, -9, 58, 7, 28, 20, -24, 21);
        pencil.Part(Shapes.Oval(0, -3, 30, 12), new Tone(0x1f172a, 0x352a42, 0x120c1a), () =>
            pencil.Glow(0, -3, 30, Cyan, .25f + .6f * Max(moment.Act, moment.Open * .5f)));
        // The back claws come before the crystal and the front ones after the sparks, so that it
        // hangs between them.
        Claw(pencil, -1, back: true);
        Claw(pencil, 1, back: true);
        pencil.Halo(shake, bottom - 44, 52, Cyan, .25f + .45f * Max(moment.Open, moment.Act));
        pencil.Part(Shapes.Hard(shake, bottom, shake - 17, bottom - 26, shake - 14, bottom - 66, shake + 2, bottom - 84, shake + 16, bottom - 62,
            shake + 17, bottom - 24), pencil.Power > 0 ? heart : dull, () =>
            {
                pencil.Mark(0xffffff, 3, shake - 6, bottom - 20, shake - 5, bottom - 66);
                pencil.Mark(heart.Dark, 3, shake + 7, bottom - 14, shake + 6, bottom - 60, shake + 2, bottom - 80);
            });
        if (moment.Open > 0) Sparks(pencil, moment, bottom);
        Claw(pencil, -1, back: false);
        Claw(pencil, 1, back: false);
    }

    private static void Claw(Pencil pencil, int side, bool back)
    {
        if (back)
            pencil.Part(Shapes.Hard(side * 16, -18, side * 30, -16, side * 34, -60, side * 20, -112, side * 10, -118, side * 20, -64), Night);
        else
            pencil.Part(Shapes.Hard(side * 30, 10, side * 54, 2, side * 56, -40, side * 44, -86, side * 22, -106, side * 36, -70, side * 36, -36), Slate,
                () => pencil.Vein(Cyan, 3, side * 43, 0, side * 46, -22, side * 42, -44, side * 40, -72));
    }

    private static void Sparks(Pencil pencil, Moment moment, float bottom)
    {
        if (pencil.Inking) return;
        for (var i = 0; i < 5; i++)
        {
            // Each spark starts at its own x near the ground and reaches the middle just as it
            // gets to the crystal's bottom, where its opacity is 0. The jump back to the start is
            // therefore not seen.
            var (x, near) = ((i - 2) * 11f, (moment.Time + i * .43f) % 1);
            using var streak = Colour.Line(i % 2 == 0 ? Colour.White : pencil.Lit(Cyan).Base, 3, moment.Open * (1 - near));
            var y = -4 + (bottom + 4) * near;
            pencil.Canvas.DrawLine(x * (1 - near), y, x * (1 - near) + 2, y - 9, streak);
        }
    }

    private static void Lamp(Pencil pencil, Moment moment, int number)
    {
        var wide = 13 + number * 10f;
        if (moment.Act > 0) pencil.Halo(0, -40, 60 + number * 6, Amber, moment.Act);
        pencil.At(3, 3, 0, () => pencil.Shadow(0, wide + 8, 12));
        pencil.Hard(Slate, -wide, 5, -wide + 5, -13, wide - 4, -14, wide, 4, wide - 8, 11, -wide + 7, 11);
        for (var i = 0; i < number; i++)
        {
            var x = (i - (number - 1) / 2f) * 19;
            // The remainder makes uneven heights that are the same in every drawing. Lamp 4 gets
            // 45, 43, 50 and 48, at x -28.5, -9.5, 9.5 and 28.5.
            var high = 42 + (i * 7 + number * 3) % 9;
            if (moment.Act > 0) pencil.Glow(x, -high * .6f, 26, Amber, moment.Act);
            pencil.Part(Shapes.Hard(x - 6, -9, x - 8, -high * .7f, x, -high - 6, x + 8, -high * .66f, x + 6, -9), moment.Act > 0 ? pencil.Lit(Amber) : dull,
                () => pencil.Mark(moment.Act > 0 ? 0xffffff : dull.Light, 3, x - 2, -14, x - 2, -high * .8f));
        }
        pencil.Mark(Slate.Light, 2, -wide + 8, -8, wide - 8, -9);
    }
}
