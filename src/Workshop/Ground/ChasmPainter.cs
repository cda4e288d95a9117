using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Where the floor breaks off: we see the wall below its far edge, and then the dark.</summary>
internal static class ChasmPainter
{
    private const int Shades = 6;
    private const float Seam = 34;

    public static void Paint(Easel easel)
    {
        var (canvas, _, look, land, rough) = easel;
        if (land.Chasm.IsEmpty)
            return;
        var deep = Colour.Mix(look.High.Dark, Colour.Ink, .75f);
        canvas.Save();
        canvas.ClipPath(land.Chasm, antialias: true);
        for (var shade = 0; shade <= Shades; shade++)
        {
            using var lower = new SKPath(land.Chasm);
            lower.Offset(0, look.WallHeight * shade / Shades);
            using var paint = Colour.Fill(Colour.Mix(look.Wall.Base, deep, shade / (float)Shades));
            canvas.DrawPath(lower, paint);
            if (shade == 0)
                PaintSeams(canvas, land, look, rough);
        }
        easel.Line(land.Chasm, Colour.Ink, 34, .35f);
        canvas.Restore();
        easel.Line(land.Chasm, Colour.Ink, 7);
        easel.Line(land.Chasm, look.Edge, 3.5f);
    }

    private static void PaintSeams(SKCanvas canvas, Land land, Landscape look, Rough rough)
    {
        using var seam = Colour.Line(look.Wall.Dark, 2.5f);
        for (var x = rough.Between(0, Seam); x < land.Width; x += Seam)
            canvas.DrawLine(x, 0, x, land.Height, seam);
    }
}
