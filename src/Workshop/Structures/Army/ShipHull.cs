using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The hull that all army ships share, without legs and engines. Its center is 0, 0, and it looks to the right.</summary>
internal static class ShipHull
{
    private static readonly Tone white = new(0xd9e3f4, 0xffffff, 0x9fb0d0);
    private static readonly Tone navy = new(0x2c4f94, 0x4470bd, 0x213a70);

    public static void Draw(Pencil pencil)
    {
        Tail(pencil);
        pencil.Limb(new SKPoint(-18, -38), new SKPoint(-24, -58), 3, Iron);
        pencil.Box(12, -42, 44, 12, 5, Steel); // its cooler
        for (var x = -4; x < 32; x += 8)
            pencil.Mark(Steel.Dark, 2.4f, x, -45, x, -40);
        pencil.Part(Shapes.Rounded(18, -120, -26, -60, -42, 44, -42, 114, 0, 120, 20, 84, 37, -96, 37, -120, 14), Blue, () => Paint(pencil));
        pencil.Part(Shapes.Rounded(6, -92, 23, 98, 23, 80, 41, -78, 41), Iron, () =>
        {
            for (var x = -66; x < 90; x += 22)
                pencil.Mark(Iron.Dark, 2.4f, x, 24, x - 4, 40);
        });
        Window(pencil);
        Door(pencil);
    }

    private static void Tail(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(6, -100, -76, -72, -76, -38, -24, -92, -16), Blue, () =>
        {
            pencil.Mark(white.Base, 6, -104, -70, -60, -70);
            pencil.Mark(Blue.Dark, 2.2f, -62, -60, -48, -30);
        });
        pencil.Hard(Gold, -74, -60, -71, -53, -63, -52, -69, -47, -67, -39, -74, -43, -81, -39, -79, -47, -85, -52, -77, -53);
    }

    /// <summary>A white nose, a dark belly, and the seams of its plates.</summary>
    private static void Paint(Pencil pencil)
    {
        using (SKPath belly = Shapes.Hard(-126, 11, 126, 11, 126, 44, -126, 44), nose = Shapes.Hard(86, -30, 126, -30, 126, 11, 104, 11))
        using (SKPaint dark = Colour.Fill(navy.Base), light = Colour.Fill(white.Base))
        {
            pencil.Canvas.DrawPath(belly, dark);
            pencil.Canvas.DrawPath(nose, light);
        }
        pencil.Mark(white.Base, 4, -124, 11, 124, 11);
        foreach (var x in (ReadOnlySpan<int>)[-92, -34, 26])
            pencil.Mark(Blue.Dark, 2.2f, x, -44, x - 5, 9);
        pencil.Mark(Blue.Dark, 2.2f, -118, -17, -38, -17);
        pencil.Mark(Cyan, 4, -112, -6, -44, -6);
        for (var x = -82; x < -46; x += 12)
            pencil.Mark(Gold.Base, 4.4f, x, -24, x + 6, -32);
        foreach (var x in (ReadOnlySpan<int>)[-106, -92, 66, 80])
            pencil.Ball(x, 18, 3.6f, 3.6f, pencil.Lit(Amber));
    }

    private static void Window(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(8, 44, -34, 64, -32, 104, 0, 56, 0), pencil.Lit(Amber), () => pencil.Mark(Colour.White, 5, 58, -30, 70, -2));
        pencil.Mark(Colour.Ink, 2.6f, 74, -24, 78, 0);
    }

    private static void Door(Pencil pencil)
    {
        pencil.Box(-4, -4, 38, 40, 6, Steel);
        pencil.Mark(Steel.Dark, 3, -4, -22, -4, 14);
        pencil.Mark(Gold.Base, 3, -18, 12, 10, 12);
        pencil.Box(-12, -10, 8, 9, 2, pencil.Lit(Amber));
        pencil.Box(4, -10, 8, 9, 2, pencil.Lit(Amber));
    }
}
