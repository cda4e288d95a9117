/*
 * Draws a girl at a keyboard and the computer she faces, with one structure for each clip. A clip
 * of hers is a function from time to a Mood, which says where her hands are and how she leans,
 * nods and hops; Sit then builds the whole figure from that Mood. Way and Hold shape the clips
 * that play once, so that they leave the typing pose and come back to it. The computer needs no
 * Mood, just the time and whether the work is done.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>Tinka on a crate in front of her computer: she types, thinks, loses patience, and wins. In game units; she looks to the right.</summary>
internal static class Hacker
{
    private const string Name = "stage_12_cinematic_hacker_";
    private static readonly Tone suit = Orange, hair = new(0x8c3a2c, 0xc8684a, 0x5a2420);

    /// <summary>
    /// In the typing loop the hands use opposite halves of one sine, so one is up while the other
    /// is down, twice in a loop. Their resting places, (21, -24) and (24, -25), come back as the
    /// start and end of the thinking and rage clips; move them everywhere or the hands will jump
    /// between clips.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        Tinka("hackerLoop", 6, 3, ClipWrap.Loop, static time => new Mood
        {
            Right = new(21, -24 - 3 * Max(0, Sin(time * Tau * 2))), Left = new(24, -25 - 3 * Max(0, -Sin(time * Tau * 2))), Nod = 4
        }),
        Tinka("hackerThinking1", 10, 6, ClipWrap.Once, static time => new Mood // strokes her chin
        {
            Right = Way(time, new(21, -24), new(13, -39 + Sin(time * Tau * 3))), Left = Way(time, new(24, -25), new(11, -29)), Nod = -12 * Hold(time)
        }),
        Tinka("hackerThinking2", 12, 6, ClipWrap.Once, static time => new Mood // or has some coffee
        {
            Right = Way(time, new(21, -24), new(15, -41)), Left = new(24, -25), Cup = Hold(time) > .3f, Nod = -16 * Hold(time), Lean = -7 * Hold(time)
        }),
        Tinka("hackerRage", 14, 3, ClipWrap.Once, static time => new Mood
        {
            Right = Way(time, new(21, -24), new(18 + 4 * Sin(time * 50), -52 + 22 * Max(0, Sin(time * 40)))),
            Left = Way(time, new(24, -25), new(22 + 4 * Sin(time * 50), -52 + 22 * Max(0, -Sin(time * 40)))), Lean = 6 * Sin(time * 50) * Hold(time),
            Angry = Hold(time) > .4f
        }),
        Tinka("hackerDone", 8, 3, ClipWrap.Loop, static time => new Mood
        {
            Right = new(15, -60 + 4 * Sin(time * Tau)), Left = new(-9, -60 - 4 * Sin(time * Tau)), Up = 5 * Abs(Sin(time * Tau)), Nod = -8
        }),
        Computer("pc_idle", 4, 6, done: false), Computer("pc_done", 4, 6, done: true)
    ];

    /// <summary>
    /// Right and Left are places for the hands in the figure's own units, measured from the ground
    /// and not from the body. Up lifts her off the crate, and Nod and Lean are angles. Values a
    /// clip doesn't set stay at 0 or false.
    /// </summary>
    private readonly record struct Mood(SKPoint Right, SKPoint Left, float Nod, float Lean, float Up, bool Cup, bool Angry);

    /// <summary>To the second place and back.</summary>
    private static SKPoint Way(float time, SKPoint rest, SKPoint there) => Joints.Between(rest, there, Hold(time));

    /// <summary>
    /// The value given to Ease is 0 at both ends, passes 1 at time .2 and drops below it after .8.
    /// One curve drives hands, head and props, so they set out and return together.
    /// </summary>
    private static float Hold(float time) => Joints.Ease(Math.Min(time, 1 - time) * 5);

    /// <summary>
    /// The motion becomes part of the structure's name, and the motion inside it has an empty name.
    /// The mood is worked out anew for each drawing.
    /// </summary>
    private static Structure Tinka(string motion, int drawings, int hold, ClipWrap wrap, Func<float, Mood> mood) =>
        new(Name + motion, (pencil, moment) => Sit(pencil, mood(moment.Time)))
        {
            Size = 2, Reach = 84, Motions = [new("", drawings, hold, wrap, static time => new Moment { Time = time })]
        };

    private static Structure Computer(string motion, int drawings, int hold, bool done) =>
        new(Name + motion, (pencil, moment) => Screen(pencil, moment.Time, done))
    {
        Size = 2, Reach = 70, Motions = [new("", drawings, hold, ClipWrap.Loop, static time => new Moment { Time = time })]
    };

    private static void Sit(Pencil pencil, Mood mood)
    {
        pencil.Shadow(4, 24, 9);
        pencil.Box(-2, -7, 22, 15, 2, Wood);
        pencil.Mark(Wood.Dark, 1.6f, -12, -7, 8, -7);
        // Crate and shadow come before this and stay put when she hops.
        pencil.At(0, -mood.Up, 0, () =>
        {
            foreach (var far in (ReadOnlySpan<bool>)[true, false])
            {
                var tone = far ? suit.Far : suit;
                pencil.Limb(new SKPoint(0, -17), new SKPoint(13, -17 + (far ? -1 : 0)), 7, tone);
                // Adding Up again cancels the lift, so the feet stay on the ground and the shins
                // stretch during a hop.
                pencil.Limb(new SKPoint(13, -16), new SKPoint(12 + (far ? 3 : 0), -5 + mood.Up), 6, tone);
                pencil.Box(15 + (far ? 3 : 0), -2.5f + mood.Up, 10, 5.5f, 2, far ? Gold.Far : Gold);
            }
            // Far arm, body, head and near arm are drawn in that order, which puts one hand behind
            // her and the other in front. The turn is about the hip, 17 above the ground.
            pencil.At(0, -17, mood.Lean, () =>
            {
                Arm(pencil, new SKPoint(3, -14), mood.Left, suit.Far, mood.Lean);
                pencil.Part(Shapes.Rounded(5, -7, 3, -8, -18, 7, -19, 8, 3), suit, () => pencil.Mark(Gold.Base, 2, -8, -6, 8, -5));
                pencil.At(2, -27, mood.Nod, () => Head(pencil, mood.Angry));
                Arm(pencil, new SKPoint(-2, -14), mood.Right, suit, mood.Lean);
                if (mood.Cup) pencil.Box(mood.Right.X + 3, mood.Right.Y + 16, 6, 7, 1.5f, Enamel);
            });
        });
    }

    private static void Arm(Pencil pencil, SKPoint shoulder, SKPoint hand, Tone tone, float lean)
    {
        // The 17 moves the hand from ground to hip measure. We are inside the leaning body here,
        // so turning back by half the lean lets the hands follow only half of it.
        SKPoint there = Joints.Turned(default, -lean * .5f, hand.X, hand.Y + 17);
        // Each bone gets a little over half the distance, so two of them always span it with a
        // slight bend: 30 away gives 15.9 each. The 9 keeps the arm from shrinking when the hand
        // is near.
        pencil.Bones(shoulder, there, Max(9, SKPoint.Distance(shoulder, there) * .53f), 1, 5.5f, 5, tone);
        pencil.Ball(there.X, there.Y, 3.2f, 3.2f, Skin);
    }

    private static void Head(Pencil pencil, bool angry)
    {
        pencil.Soft(hair, -4, -6, -14, -6, -17, 4, -13, 11, -9, 4, -4, 3);
        pencil.Box(1, 0, 16, 15, 7, angry ? Tone.From(0xe07a5a) : Skin);
        pencil.Part(Shapes.Soft(-9, 2, -10, -9, 0, -12, 9, -10, 10, -3, 2, -5, -3, 0, -5, 6), hair);
        pencil.Box(5, 0, 9, 4.6f, 2, pencil.Lit(Cyan)); // the screen in her glasses
        pencil.Cable(new SKPoint(-5, -1), new SKPoint(-3, -14), new SKPoint(4, -11), 2.4f, Gold);
        pencil.Ball(-4, 1, 3.4f, 3.8f, Gold);
        pencil.Mark(Colour.Ink, 1.4f, 3, angry ? 6 : 5, 6, angry ? 4.6f : 5.6f);
    }

    private static void Screen(Pencil pencil, float time, bool done)
    {
        pencil.Halo(-5, -34, 32, done ? Tones.Green : Cyan, .45f);
        pencil.Shadow(0, 24, 9);
        pencil.Box(2, -8, 38, 17, 2, Wood);
        pencil.Mark(Wood.Dark, 1.8f, -16, -8, 20, -8);
        pencil.Hard(Steel, -20, -16, -6, -19, -3, -16, -17, -13); // keys
        pencil.Part(Shapes.Rounded(4, -6, -18, -8, -46, 12, -49, 20, -40, 19, -18), Enamel, () => pencil.Mark(Enamel.Dark, 2, 12, -44, 13, -20));
        pencil.Hard(pencil.Lit(done ? Tones.Green : Cyan), -8, -21, -10, -43, -5, -44, -3, -21);
        if (done) pencil.Mark(Colour.White, 2.4f, -8, -32, -6, -29, -6, -29, -4, -37);
        else pencil.Mark(0x1f7dff, 1.8f, -8.4f, -40 + time * 16, -4.6f, -40 + time * 16);
        pencil.Cable(new SKPoint(18, -24), new SKPoint(40, -16), new SKPoint(44, 2), 3, Iron);
    }
}
