/*
 * Builds the animation clips of a hand that swings down into the ground and of a claw that bursts
 * up out of it. The lambdas in All turn a clip's time into a depth or a height and pass it to Hand
 * or Claw. Both cut the picture off at ground level, draw the arm and hand inside that clip, and
 * pile clods over the cut edge with Heap. No pose is remembered between calls, so clips that
 * follow each other join smoothly only where their numbers agree.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Old Grumble's right hand during a duel, and the claws that come out of the ground when it has dug itself in.</summary>
internal static class GrumbleHands
{
    private const float Size = .9f, ArmLength = 70;

    /// <summary>The distance from the hand's center down to the ground.</summary>
    private const float Ground = 52;

    private static readonly Tone soil = new(0x6b5040, 0x92735a, 0x443229);

    /// <summary>
    /// The slam ends at -66 + 122 = 56, the depth that the attack loop swings around and that the
    /// end clip starts from. Change one of the three alone and the hand jumps.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("fellwright_boss_hand_idle", 8, 5, 130, static (brush, time) => Hand(brush, 2 * Sin(time * Tau), 0)),
        new("fellwright_boss_hand_attack_start", 12, 2, 160, static (brush, time) =>
            Hand(brush, time < .5f ? -66 * Ease(time * 2) : -66 + 122 * Ease(time * 2 - 1), Part(time, .7f, 1))),
        Effect.Loop("fellwright_boss_hand_attack_loop", 6, 3, 130, static (brush, time) => Hand(brush, 56 + 3 * Sin(time * Tau), 1)),
        new("fellwright_boss_hand_attack_end", 10, 2, 130, static (brush, time) => Hand(brush, 56 * (1 - Ease(time)), 1 - time)),

        Effect.Loop("fellwright_boss_claw_prepare", 8, 4, 70, static (brush, time) => Claw(brush, .2f + .07f * Sin(time * Tau), 7 * Sin(time * Tau))),
        new("fellwright_boss_claw_attack_in", 10, 2, 110, static (brush, time) =>
        {
            // Up to time .35 the claw shoots from .2 to about 1.15, past its full height of 1.
            // Then a shrinking cosine takes over at about 1.07 and dies out at time 1.
            Claw(brush, time < .35f ? .2f + 2.7f * time : 1 + .15f * (1 - time) * Cos(time * 20), 10 * Sin(time * 18) * (1 - time));
            brush.Debris(time, 12, 6, 70, 60, 7, soil);
        }) { Events = [new ClipEvent(3, "strike")] },
        new("fellwright_boss_claw_attack_out", 10, 2, 100, static (brush, time) => Claw(brush, 1 - 1.1f * Ease(time), 0))
    ];

    /// <param name="down">How far it is below its rest position.</param>
    /// <param name="dug">How much earth it has thrown up.</param>
    private static void Hand(Brush brush, float down, float dug)
    {
        brush.Shadow(0, Ground - 6, 40, .3f);
        brush.Canvas.Save();
        brush.Canvas.ClipRect(new SKRect(-200, -260, 200, Ground + 4), antialias: true);
        brush.At(0, 0, () =>
        {
            // The elbow follows the hand by .45 of its way while the shoulder stays put, so a deep
            // hand stretches both bones.
            SKPoint shoulder = new(-52, -90), hand = new(0, down), elbow = new(10, -65 + down * .45f);
            Bone(brush, shoulder, elbow);
            Bone(brush, elbow, hand);
            brush.At(hand.X, hand.Y, () => brush.Solid(OldGrumble.Claw), turn: down < 0 ? down * .3f : 0);
        }, scale: Size);
        brush.Canvas.Restore();
        Heap(brush, 0, Ground, 40, dug);
    }

    /// <param name="up">How much of it is out of the ground.</param>
    private static void Claw(Brush brush, float up, float turn)
    {
        brush.Canvas.Save();
        brush.Canvas.ClipRect(new SKRect(-120, -200, 120, 5), antialias: true);
        brush.At(0, 0, () =>
        {
            // An up of 0 puts the palm 52 below the origin and an up of 1 puts it 52 above.
            var palm = new SKPoint(0, 52 - 104 * up);
            Bone(brush, new SKPoint(0, palm.Y + ArmLength), palm);
            brush.At(palm.X, palm.Y, () => brush.Solid(OldGrumble.Claw), turn: 180 + turn);
        }, scale: .72f);
        brush.Canvas.Restore();
        Heap(brush, 0, 4, 27, Math.Clamp(up * 3, 0, 1));
    }

    private static void Bone(Brush brush, SKPoint from, SKPoint to)
    {
        // The arm picture points down, so a bone straight down gets an angle of 0. It is stretched
        // only lengthwise: 140 between the joints gives a factor of 2.
        var way = to - from;
        brush.Among(from.X, from.Y, Atan2(-way.X, way.Y) * 180 / PI, 1, way.Length / ArmLength, () => brush.Solid(OldGrumble.Arm));
    }

    /// <summary>Clods in front of whatever is stuck in the ground.</summary>
    private static void Heap(Brush brush, float x, float y, float radius, float much)
    {
        if (much < .05f) return;
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 7; i++)
            {
                // Seven steps of 30 degrees cover the half circle from 0 to 180, where the sine is
                // not negative, so the clods lie on the near side.
                var angle = i * PI / 6;
                var size = (9 + 7 * Chance(i, 4)) * much;
                pencil.Stone(x + Cos(angle) * radius, y + Sin(angle) * radius * .3f - size * .3f, size * 2, size * 1.4f, i % 3 == 0 ? Tones.Basalt : soil);
            }
        });
    }
}
