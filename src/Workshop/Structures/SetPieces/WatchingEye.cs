using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// A small relative of the great eye. It sleeps next to a switch, flickers while someone
/// changes its mind, and then keeps watch for us.
/// </summary>
internal static class WatchingEye
{
    private const float High = -104, Wide = 41, Tall = 38; // the ball: its center and its size
    private const uint Ours = 0x5fc0ff;

    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a), ball = new(0xe9edf4, 0xffffff, 0xa8b6cc), lid = new(0x2f8f98, 0x8fe4dc, 0x1b5964);

    /// <summary>Open is how far its lids are apart, Act how much it doubts whom it serves.</summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        new("watching_eye", Whole)
        {
            Size = 1.1f, Reach = 200, Layers = [Pole, Eyeball, Lids],
            Motions =
            [
                new("shut", 8, 9, ClipWrap.Loop, static time => new Moment { Time = time }),
                new("hacking", 12, 3, ClipWrap.Loop, static time => new Moment { Time = time, Act = 1, Open = .5f + .3f * Sin(time * Tau * 3) }),
                new("hacked", 14, 6, ClipWrap.Loop, static time => new Moment { Time = time, Open = time is > .9f or (> .42f and < .48f) ? .12f : 1 })
            ]
        }
    ];

    private static void Whole(Pencil pencil, Moment moment)
    {
        Pole(pencil, moment);
        Eyeball(pencil, moment);
        Lids(pencil, moment);
    }

    /// <summary>0: theirs, 1: ours. While in doubt it alternates, and sometimes shows neither.</summary>
    private static uint LightOf(Moment moment) => moment.Act == 0 ? moment.Open > 0 ? Ours : Lens : ((int)Round(moment.Time * 12) % 4) switch
    {
        0 => Lens, 2 => Ours, 1 => 0xfff2c0, _ => 0x6a5a70
    };

    private static void Pole(Pencil pencil, Moment moment)
    {
        pencil.At(5, 5, 0, () => pencil.Shadow(0, 46, 18));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 20, -6), new SKPoint(side * 42, -4), new SKPoint(side * 42, 10), 6, Iron);
        pencil.Drum(0, 4, 30, 9, lid);
        pencil.Drum(0, -6, 19, 6, Steel);
        for (var ring = 0; ring < 4; ring++) pencil.Drum(0, -14 - ring * 12, 11 - ring * .8f, 7, ring % 2 == 0 ? Iron : Steel);
        pencil.Box(0, 6, 13, 7, 2, pencil.Lit(LightOf(moment)));
        pencil.Hard(lid, -20, -62, 20, -62, 30, -76, -30, -76);
        if (moment.Open > 0) pencil.Halo(0, High, 78, LightOf(moment), .42f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) // ears, or what machines think are ears
            pencil.At(0, High, side * 58, () => pencil.Part(Shapes.Hard(-11, -34, -4, -60, 5, -60, 12, -34), lid, () =>
                pencil.Mark(lid.Dark, 2.4f, 0, -36, 1, -56)));
        pencil.Limb(new SKPoint(0, High - 34), new SKPoint(4, High - 56), 4, Steel);
        pencil.Ball(4, High - 58, 5, 5, pencil.Lit(moment.Open > 0 || moment.Time < .5f ? LightOf(moment) : 0x5a3a48));
    }

    private static void Eyeball(Pencil pencil, Moment moment)
    {
        var light = LightOf(moment);
        float way = Sin(moment.Time * Tau), aside = moment.Act > 0 ? 7 * Sin(moment.Time * Tau * 5) : 9 * Sign(way) * Min(1, Abs(way) * 1.8f);
        pencil.Part(Shapes.Oval(0, High, Wide, Tall), ball, () =>
        {
            pencil.Mark(Colour.Mix(light, ball.Base, .4f), 2, -40, High + 6, -31, High + 3, -26, High + 8);
            pencil.Mark(Colour.Mix(light, ball.Base, .4f), 2, 40, High - 4, 32, High - 2, 27, High - 9);
        });
        if (moment.Open == 0) return;
        pencil.Ball(aside * .7f, High, 25, 24, hollow);
        pencil.Ball(aside, High, 18, 17.5f, pencil.Lit(light));
        if (pencil.Inking) return;
        using SKPaint pupil = Colour.Fill(Colour.Ink), glint = Colour.Fill(Colour.White);
        pencil.Canvas.DrawOval(aside * 1.1f, High, moment.Act > 0 ? 4 : 7, 8, pupil);
        pencil.Canvas.DrawCircle(aside - 7, High - 8, 3.6f, glint);
        pencil.Glow(aside, High, 34, light, .35f);
    }

    private static void Lids(Pencil pencil, Moment moment)
    {
        pencil.Part(LidOf(High - moment.Open * 27, -1), lid, () => pencil.Mark(lid.Light, 3, -26, High - 24, -10, High - 33));
        pencil.Part(LidOf(High + 5 + moment.Open * 22, 1), lid);
        if (moment.Open == 0) // something shines through and pulsates
        {
            pencil.Mark(Colour.Ink, 5, -33, High + 3, -14, High + 9, 14, High + 9, 33, High + 3);
            pencil.Glow(0, High + 8, 26 + 5 * moment.Sway, Lens, .34f + .16f * moment.Sway);
            pencil.Mark(Colour.Mix(0x8a2a38, Lens, .5f + .5f * moment.Sway), 2.4f, -24, High + 6, -12, High + 9, 12, High + 9, 24, High + 6);
        }
        if (moment.Act == 0 || pencil.Inking) return;
        var spark = (int)Round(moment.Time * 12);
        if (spark % 3 == 0) pencil.Burst(spark % 2 == 0 ? -30 : 32, High + 22 - spark * 4, 9, 0xfff2a0);
        if (spark % 4 == 1) pencil.Burst(spark > 6 ? 14 : -12, -30, 8, Cyan);
    }

    /// <summary>The part above (-1) or below (1) a curved edge.</summary>
    private static SKPath LidOf(float edge, int side)
    {
        const int steps = 14;
        float level = Math.Clamp((edge - High) / Tall, -.96f, .96f), from = Asin(level), over = side < 0 ? -PI - 2 * from : PI - 2 * from;
        var corners = new List<float>();
        for (var i = 0; i <= steps; i++) // around the ball from its right corner to its left
        {
            var angle = from + over * i / steps;
            corners.Add(Cos(angle) * (Wide + 2));
            corners.Add(High + Sin(angle) * (Tall + 2));
        }
        var half = Cos(from) * Wide;
        for (var i = 1; i < 6; i++) // and back along the edge
        {
            var part = i / 6f;
            corners.Add(-half + 2 * half * part);
            corners.Add(edge + 7 * Sin(part * PI));
        }
        return Shapes.Hard([.. corners]);
    }
}
