using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Structures.Army;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>A ship that came down in two parts, and the mark over the people to be rescued from it.</summary>
internal static class StrandedShip
{
    private static readonly Tone earth = new(0x9a7450, 0xc79c6c, 0x6a4c34), soot = new(0x2c2a36, 0x4a4758, 0x1a1822);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("ship_wreck", Wreck) { Size = 1.3f, Reach = 280, Motions = [Motions.Loop("", 4, 12)] },
        new("survivor_warning", Warning) { Reach = 180, Motions = [Motions.Loop("", 8, 3)] }
    ];

    private static void Wreck(Pencil pencil, Moment moment)
    {
        if (pencil.Inking) // the furrow that it plowed, burned black
        {
            using SKPath furrow = new Rough(9).Blob(-14, 14, 190, 30, 17, .1f), deep = new Rough(4).Blob(-40, 16, 132, 17, 15, .12f);
            using SKPaint scorched = Colour.Fill(0x14101a, .3f), black = Colour.Fill(0x14101a, .34f);
            pencil.Canvas.DrawPath(furrow, scorched);
            pencil.Canvas.DrawPath(deep, black);
        }
        Ribs(pencil);
        Half(pencil, -52, -58, -13, -1, moment);
        Half(pencil, 58, -46, 17, 1, moment);
        pencil.Part(Shapes.Soft(86, 20, 104, -8, 136, -4, 158, -26, 184, -6, 200, 22, 146, 30), earth);
        pencil.Part(Shapes.Soft(-168, 20, -150, -4, -118, 2, -92, -10, -58, 8, -34, 24, -110, 30), earth);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-24, 28, 12), (78, 34, -24), (-196, 14, 40)])
            pencil.At(x, y, turn, () => pencil.Hard(Blue, -17, 5, -13, -9, 8, -11, 19, 3));
        pencil.Box(14, 18, 26, 17, 3, Olive); // someone has begun to sort what can still be used
        pencil.Box(39, 21, 19, 13, 3, Gold);
        pencil.Mark(Olive.Dark, 2.4f, 2, 18, 26, 18);
    }

    /// <summary>One end of the hull, torn off in the middle. The nose has dug itself in.</summary>
    private static void Half(Pencil pencil, float x, float y, float turn, int side, Moment moment) => pencil.At(x, y, turn, () =>
    {
        ReadOnlySpan<float> torn = [4, -110, -8, -48, 7, -32, -9, -14, 6, 4, -7, 20, 9, 44, 0, 110];
        var corners = new float[torn.Length + 4];
        torn.CopyTo(corners);
        (corners[^4], corners[^3], corners[^2], corners[^1]) = (side * 260, 110, side * 260, -110);
        var power = pencil.Power;
        pencil.Canvas.Save();
        using (var part = Shapes.Hard(corners)) pencil.Canvas.ClipPath(part, antialias: true);
        if (!pencil.Inking) pencil.Canvas.SaveLayer();
        pencil.Canvas.Translate(side * 8, 0);
        pencil.Power = 0;
        ShipHull.Draw(pencil);
        pencil.Power = power;
        if (!pencil.Inking)
        {
            using var burnt = Colour.Fill(soot.Base, .62f);
            burnt.BlendMode = SKBlendMode.SrcATop;
            foreach (var (at, high, wide, tall) in (ReadOnlySpan<(float, float, float, float)>)[(0, -20, 30, 60), (20, 30, 40, 22), (70, 40, 44, 16)])
                pencil.Canvas.DrawOval(side * at, high, wide, tall, burnt);
            pencil.Canvas.Restore();
        }
        pencil.Canvas.Restore();
        pencil.Mark(Colour.Ink, 4, -6, -44, 7, -32, -9, -14, 6, 4, -7, 20, 7, 38);
        if (side > 0 && (int)(moment.Time * 4) % 2 == 0) // it still calls for help
        {
            pencil.Glow(36, -50, 26, Lens, .8f);
            pencil.Ball(36, -50, 5, 5, pencil.Lit(Lens));
        }
    });

    /// <summary>The view between the halves: the ship's ribs, and wires that hang out.</summary>
    private static void Ribs(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(8, -66, -92, -20, -96, 26, -86, 62, -74, 48, 2, -52, 4), soot);
        for (var rib = 0; rib < 3; rib++)
            pencil.Cable(new SKPoint(-32 + rib * 24, -90 + rib * 3), new SKPoint(-20 + rib * 24, -48), new SKPoint(-34 + rib * 24, -2), 5, Steel);
        pencil.Cable(new SKPoint(-26, -76), new SKPoint(0, -46), new SKPoint(22, -70), 4, Gold);
        pencil.Cable(new SKPoint(-24, -54), new SKPoint(2, -20), new SKPoint(14, -34), 4, Crimson);
    }

    /// <summary>Points at the person in danger. Its place is at his feet.</summary>
    private static void Warning(Pencil pencil, Moment moment)
    {
        var up = -118 - 5 * MathF.Abs(moment.Sway);
        pencil.Halo(0, up, 44 + 8 * moment.Sway, Lens, .55f);
        pencil.Part(Shapes.Rounded(7, -22, up - 20, 22, up - 20, 22, up + 10, 8, up + 14, 0, up + 27, -8, up + 14, -22, up + 10),
            new Tone(0xe2453c, 0xff9a86, 0x9c2630));
        pencil.Mark(Colour.White, 7, 0, up - 12, 0, up - 1);
        pencil.Mark(Colour.White, 7, 0, up + 8.6f, 0, up + 8.8f);
    }
}
