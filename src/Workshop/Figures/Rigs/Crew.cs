using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The crews of the heroes' machines. Nobody sees them in a battle, but in the hero room they have time to look out.</summary>
internal static class Crew
{
    private static readonly Turn aside = new(0);

    /// <summary>Two of them, and one map. Each points where his hand is, and they don't agree.</summary>
    public static void Argue(Pencil pencil, Stand stand, float roof)
    {
        Member(pencil, CrewHeads.Driver, new SKPoint(-17, roof), stand.Right, looksLeft: false);
        Member(pencil, CrewHeads.Gunner, new SKPoint(19, roof), stand.Left, looksLeft: true);
        pencil.At(1, roof - 10, -4, () => pencil.Part(Shapes.Free("M-17,-12 L-6,-9 L5,-13 L17,-9 L16,10 L5,7 L-6,11 L-16,8Z"), Cloth, () =>
        {
            pencil.Seam(-6, -9, -6, 0, -6, 11);
            pencil.Seam(5, -13, 5, -2, 5, 7);
            pencil.Mark(Olive.Base, 1.6f, -13, 4, -8, -2, -1, 1, 4, -5, 12, -3);
            pencil.Mark(Crimson.Base, 1.8f, 9, 1, 13, 5, 13, 1, 9, 5);
        }));
        foreach (var side in (ReadOnlySpan<float>)[-16, 18])
            for (var finger = 0; finger < 3; finger++)
                pencil.Box(side, roof - 14 + finger * 3.4f, 7, 4, 1.9f, Leather);
    }

    /// <summary>She doesn't fly a ship with a stain on it.</summary>
    public static void LookOut(Pencil pencil, Stand stand, SKPoint seat)
    {
        Sleeve(pencil, new SKPoint(seat.X - 7, seat.Y - 13), stand.Left, -1, Navy.Far, Enamel);
        pencil.Part(Shapes.Taper(new SKPoint(seat.X, seat.Y - 15), new SKPoint(seat.X, seat.Y + 6), 21, 17), Navy, () =>
        {
            pencil.Seam(seat.X + 2, seat.Y - 22, seat.X + 3, seat.Y - 8, seat.X + 2, seat.Y + 4);
            pencil.Rivets(seat.X + 5, seat.Y - 12, seat.X + 5, seat.Y - 6);
        });
        pencil.Box(seat.X + 1, seat.Y - 23, 14, 6, 3, Enamel);
        pencil.At(seat.X + 2, seat.Y - 37, 7, () => CrewHeads.Pilot.Draw(pencil, aside, Amber, .82f));
    }

    /// <summary>Her arm, in front of the hull.</summary>
    public static void Polish(Pencil pencil, Stand stand, SKPoint seat)
    {
        pencil.At(stand.Right.X, stand.Right.Y, 12, () => pencil.Part(Shapes.Free("M-11,3 C-9,-5 -2,-7 4,-6 C10,-6 13,0 12,5 C7,3 5,8 0,5 C-4,8 -7,4 -11,3Z"), Crimson));
        Sleeve(pencil, new SKPoint(seat.X + 5, seat.Y - 13), stand.Right, -1, Navy, Enamel);
        if (pencil.Inking) return;
        pencil.Inlay(Shapes.Star(stand.Right.X + 13, stand.Right.Y + 1, 7, 4, .2f), new Tone(Colour.White, Colour.White, Colour.White));
        pencil.Inlay(Shapes.Star(stand.Right.X - 14, stand.Right.Y + 9, 5, 4, .2f), new Tone(Colour.White, Colour.White, Colour.White));
    }

    private static void Member(Pencil pencil, HeroHead head, SKPoint hatch, SKPoint points, bool looksLeft)
    {
        var back = looksLeft ? 1 : -1;
        pencil.Part(Shapes.Taper(new SKPoint(hatch.X, hatch.Y - 14), new SKPoint(hatch.X, hatch.Y + 8), 25, 22), Leather, () =>
            pencil.Seam(hatch.X - back * 3, hatch.Y - 22, hatch.X - back * 4, hatch.Y - 10, hatch.X - back * 3, hatch.Y + 4));
        pencil.At(hatch.X, hatch.Y - 38, 0, () =>
        {
            if (looksLeft) pencil.Canvas.Scale(-1, 1);
            head.Draw(pencil, aside, Amber, .84f);
        });
        Sleeve(pencil, new SKPoint(hatch.X + back * 9, hatch.Y - 14), points, back, Leather, Olive);
        pencil.Part(Shapes.Taper(points, new SKPoint(points.X + back * 11, points.Y - 3), 4.6f, 3.4f), Olive); // the finger that makes the point
    }

    private static void Sleeve(Pencil pencil, SKPoint shoulder, SKPoint hand, float elbowSide, Tone tone, Tone glove)
    {
        var elbow = Joints.Bend(shoulder, hand, Math.Max(16, SKPoint.Distance(shoulder, hand) * .52f), elbowSide);
        pencil.Part(Shapes.Taper(elbow, hand, 9, 8), tone);
        pencil.Part(Shapes.Taper(shoulder, elbow, 11, 9), tone);
        pencil.Ball(hand.X, hand.Y, 6, 5.6f, glove);
    }
}
