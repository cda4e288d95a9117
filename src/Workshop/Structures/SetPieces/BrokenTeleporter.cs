using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>Nobody has traveled with it for a while, as a note says. It still bites when touched.</summary>
internal static class BrokenTeleporter
{
    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("broken_teleporter", Draw) { Size = 1.3f, Reach = 170, Motions = [Motions.Loop("", 8, 6)] },
        .. Enumerable.Range(1, 4).Select(static number =>
            new Structure($"broken_teleporter_spark_{number}", (pencil, moment) => Spark(pencil, moment.Time, number))
        {
            Size = 1.3f, Reach = 170, Motions = [new Motion("", 7, 2, ClipWrap.Once, static time => new Moment { Time = time })]
        })
    ];

    private static void Draw(Pencil pencil, Moment moment)
    {
        var flickers = (int)(moment.Time * 8) is 1 or 3 or 4;
        pencil.At(6, 6, 0, () => pencil.Shadow(0, 78, 32));
        Horn(pencil, -1, 0);
        pencil.Drum(0, 8, 66, 10, Teal);
        pencil.Drum(0, -1, 54, 7, Shell);
        pencil.Ball(0, -8, 40, 17, hollow);
        if (!pencil.Inking) // half of its ring has gone out
        {
            using SKPaint dark = Colour.Line(0x2c5560, 5), lit = Colour.Line(flickers ? 0x9ffcf0u : 0x3f8f98u, 5);
            pencil.Canvas.DrawOval(0, -8, 31, 13, dark);
            pencil.Canvas.DrawArc(new SKRect(-31, -21, 31, 5), 150, 130, false, lit);
        }
        if (flickers) pencil.Glow(-22, -12, 26, 0x7cf0e0, .7f);
        pencil.Mark(Colour.Ink, 2.6f, 14, -2, 24, -10, 20, -16, 36, -20);
        pencil.Cable(new SKPoint(44, -6), new SKPoint(64, -34), new SKPoint(76, 2), 4.5f, Crimson);
        pencil.Cable(new SKPoint(38, 0), new SKPoint(60, -10), new SKPoint(58, 18), 4.5f, Gold);
        Horn(pencil, 1, 46); // someone leaned on it
        pencil.At(-8, 23, -5, () => pencil.Part(Shapes.Hard(-22, -10, 22, -10, 22, 11, -22, 11), Cloth, () =>
        {
            pencil.Mark(Lens, 3.4f, -16, -5, -6, 5);
            pencil.Mark(Lens, 3.4f, -6, -5, -16, 5);
            pencil.Mark(0x7a8094, 2, 1, -4, 17, -4);
            pencil.Mark(0x7a8094, 2, 1, 0, 14, 0);
            pencil.Mark(0x7a8094, 2, 1, 4, 16, 4);
        }));
    }

    /// <summary>Two of them used to hold the beam between their tips.</summary>
    private static void Horn(Pencil pencil, int side, float bent) => pencil.At(side * 52, -4, side * bent, () =>
    {
        pencil.Part(Shapes.Soft(side * -12, 4, side * 14, 4, side * 20, -40, side * 4, -82, side * -16, -98, side * -9, -74, side * -1, -40), Shell, () =>
            pencil.Mark(Teal.Base, 4, side * 8, -8, side * 10, -38, side * 0, -66));
        pencil.Box(side * 2, -1, 30, 14, 4, Teal);
        pencil.Ball(side * -13, -94, 6.5f, 6.5f, bent > 0 ? Iron : pencil.Lit(0x7cf0e0));
    });

    /// <summary>Each comes from a different place. The last drawing is almost empty.</summary>
    private static void Spark(Pencil pencil, float time, int number)
    {
        if (pencil.Inking) return;
        ReadOnlySpan<(float X, float Y, float ToX, float ToY)> ways = [(-40, -98, 12, -12), (74, -62, 20, -8), (-40, -98, 74, -62), (58, 16, -6, -10)];
        var (x, y, toX, toY) = ways[number - 1];
        var fade = 1 - time;
        var rough = new Rough(number * 31 + (int)(time * 7));
        using var way = new SKPathBuilder();
        way.MoveTo(x, y);
        for (var step = 1; step < 6; step++)
            way.LineTo(x + (toX - x) * step / 6 + rough.Between(-13, 13), y + (toY - y) * step / 6 + rough.Between(-11, 11));
        way.LineTo(toX, toY);
        using var bolt = way.Detach();
        using SKPaint wide = Colour.Line(0x3fd8ff, 9, .5f * fade), body = Colour.Line(0x9ff4ff, 4.5f, fade), core = Colour.Line(Colour.White, 2, fade);
        foreach (var paint in (ReadOnlySpan<SKPaint>)[wide, body, core]) pencil.Canvas.DrawPath(bolt, paint);
        foreach (var (atX, atY) in (ReadOnlySpan<(float, float)>)[(x, y), (toX, toY)])
        {
            pencil.Glow(atX, atY, 34 * fade + 4, Cyan, .9f * fade);
            if (fade > .4f) pencil.Burst(atX, atY, 13 * fade, Cyan);
        }
        using var spark = Colour.Fill(0xfff2a0, fade);
        for (var i = 0; i < 9; i++)
        {
            float angle = i * .7f + number, far = 8 + 46 * time;
            pencil.Canvas.DrawCircle(toX + Cos(angle) * far, toY + Sin(angle) * far * .6f - 18 * time + 44 * time * time, 2.4f * fade + .3f, spark);
        }
    }
}
