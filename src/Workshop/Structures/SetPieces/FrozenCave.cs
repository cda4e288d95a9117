/*
 * Draws a cave and, as a separate structure, the ice that closes its entrance. Cave ignores its
 * Moment and stands still, while Pane loops so that the wolves behind the ice can breathe. Pane
 * builds the ice from back to front: an opaque backing, the wolves, then thin layers of colour
 * that tint them, and last the cracks, rim and snow. Both pictures use the same size, reach and
 * origin, and the pane's outline is a little larger than the dark opening it covers.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Figures.Units;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>A cave whose entrance has frozen over, with its inhabitants still behind the ice.</summary>
internal static class FrozenCave
{
    private static readonly Tone rock = new(0x6f7a9c, 0xa8b4d4, 0x465074), dark = new(0x1a1c30, 0x2c3050, 0x0e101c);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("wolves_cave", static (pencil, _) => Cave(pencil)) { Size = 2, Reach = 150, Motions = [Motions.Still()] },
        new("wolves_cave_ice", Pane) { Size = 2, Reach = 150, Motions = [Motions.Loop("", 8, 7)] }
    ];

    private static void Cave(Pencil pencil)
    {
        pencil.At(5, 2, 0, () => pencil.Shadow(0, 106, 22));
        pencil.Part(Shapes.Hard(-100, 4, -96, -34, -78, -46, -68, -76, -40, -86, -20, -104, 14, -100, 40, -90, 62, -76, 78, -48, 96, -32, 102, 4, 60,
            10, -60, 10), rock, () =>
        {
            foreach (var way in (ReadOnlySpan<float[]>)[[-86, -4, -84, -28, -70, -40, -64, -66], [82, 2, 80, -26, 66, -44, 60, -66],
                [-30, -88, -24, -74], [30, -86, 22, -74]])
                pencil.Mark(rock.Dark, 2.2f, way);
        });
        pencil.Part(Shapes.Soft(-84, -46, -72, -80, -42, -92, -20, -108, 16, -106, 44, -94, 68, -78, 82, -46, 60, -62, 40, -72, 12, -84, -18, -84, -44,
            -70, -62, -60), Snow);
        pencil.Part(Shapes.Soft(-60, 12, -62, -24, -50, -56, -22, -72, 18, -72, 48, -56, 62, -24, 60, 12, 0, 14), dark);
        // The roots follow the arch of the opening: Sin lifts them from -60 at both ends to -68 in
        // the middle. The tips alternate between -44 and -51, so the middle icicle is the longest
        // at 24.
        for (var i = 0; i < 5; i++) // icicles on the ceiling
            pencil.Hard(Ice, -40 + i * 19, -60 - 8 * Sin(i * PI / 4), -30 + i * 19, -61 - 8 * Sin(i * PI / 4), -35 + i * 19, -44 - i % 2 * 7);
        pencil.Soft(Snow, -104, 10, -92, -4, -70, 2, -60, 12, -80, 18);
        pencil.Soft(Snow, 56, 14, 72, 0, 92, -4, 108, 10, 84, 18);
    }

    /// <summary>Thick, but clear: an alpha and two of her pack look out. They have heard someone.</summary>
    private static void Pane(Pencil pencil, Moment moment)
    {
        using var pane = Shapes.Hard(-66, 14, -66, -22, -55, -54, -28, -74, 4, -70, 24, -76, 52, -56, 66, -22, 67, 12, 30, 19, 4, 14, -32, 20);
        // The ink pass wants the outline and nothing else. Returning here keeps the wolves' own
        // outlines out of it, and comes before Save, so the canvas state stays balanced.
        if (pencil.Inking)
        {
            using var line = Colour.Line(Colour.Ink, 2.8f);
            pencil.Canvas.DrawPath(pane, line);
            return;
        }
        using SKPaint clear = Colour.Fill(0xa8e4fa, .2f), shade = Colour.Fill(0x4c9cc8, .22f), top = Colour.Fill(0xf2fdff, .62f),
            edge = Colour.Line(0xf4feff, 2.2f, .9f),
            gleam = Colour.Line(Colour.White, 4.5f, .7f), crack = Colour.Line(0xe8fbff, 1.5f, .85f), behind = Colour.Fill(0x3f86b4);
        pencil.Canvas.DrawPath(pane, behind);
        pencil.Canvas.Save();
        // The wolves and the slabs of shade reach past the pane, so everything up to Restore is
        // cut to its shape.
        pencil.Canvas.ClipPath(pane, antialias: true);
        // The offsets in time keep the three from breathing in step. They may pass 1, since Wolf
        // only uses time in a sine that repeats every 1. The middle wolf comes last and stands in
        // front.
        Wolf(pencil, 0, -38, -5, .8f, moment.Time);
        Wolf(pencil, 0, 42, -3, -.8f, moment.Time + .4f);
        Wolf(pencil, 1, -2, 10, 1, moment.Time + .7f);
        pencil.Canvas.DrawPath(pane, clear);
        using (SKPath right = Shapes.Hard(28, 22, 24, -76, 70, -60, 70, 20),
            low = Shapes.Hard(-70, 24, -70, -2, -38, 4, -8, -4, 26, 5, 70, -4, 70, 24),
            high = Shapes.Hard(-58, -50, -28, -76, 24, -78, 54, -54, 22, -62, -4, -58, -30, -62))
        {
            pencil.Canvas.DrawPath(right, shade);
            pencil.Canvas.DrawPath(low, shade);
            pencil.Canvas.DrawPath(high, top);
        }
        foreach (var x in (ReadOnlySpan<float>)[-46, -37, 40]) pencil.Canvas.DrawLine(x, -34, x - 15, 2, gleam);
        foreach (var way in (ReadOnlySpan<float[]>)[[-10, -62, -4, -44, -14, -30, -6, -16], [-4, -44, 9, -34], [28, -4, 38, -20, 33, -34]])
            using (var split = Shapes.Open(false, way)) pencil.Canvas.DrawPath(split, crack);
        // Still inside the clip, so just the inner half of this bright line shows. The dark rim is
        // drawn after Restore and keeps its full width.
        pencil.Canvas.DrawPath(pane, edge);
        pencil.Canvas.Restore();
        using (var rim = Colour.Line(Colour.Ink, 1.2f)) pencil.Canvas.DrawPath(pane, rim);
        pencil.Soft(Snow, -74, 16, -52, 8, -30, 14, -4, 9, 24, 15, 50, 8, 76, 15, 50, 23, 0, 20, -50, 24);
    }

    /// <summary>
    /// who is an index into NativeUnits.All, so the order of that list decides who looks out. A
    /// negative size mirrors the wolf; Abs on the other axis keeps it from standing on its head.
    /// </summary>
    private static void Wolf(Pencil pencil, int who, float x, float y, float size, float time)
    {
        var figure = NativeUnits.All[who];
        pencil.Canvas.Save();
        pencil.Canvas.Translate(x, y);
        pencil.Canvas.Scale(size * .62f, Abs(size) * .62f);
        // Only number 1 raises itself, between .1 and .5, in time with its breath.
        figure.Rig(pencil, figure, new Pose { Breath = Sin(time * Tau), Raise = who == 1 ? .3f + .2f * Sin(time * Tau) : 0 });
        pencil.Canvas.Restore();
    }
}
