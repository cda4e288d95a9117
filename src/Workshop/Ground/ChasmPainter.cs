using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Where the floor drops off: the wall below its far edge is visible, and then the dark.</summary>
internal static class ChasmPainter
{
    private const int Shades = 6;
    private const float Seam = 34;

    public static void Paint(Easel easel)
    {
        var (canvas, _, look, land, rough) = easel;
        if (land.Chasm.IsEmpty)
            return;
        var deep = look.Water != 0 ? look.Water : Colour.Mix(look.High.Dark, Colour.Ink, .75f);
        canvas.Save();
        canvas.ClipPath(land.Chasm, antialias: true);
        if (look.HangingWalls)
        {
            using var dark = Colour.Fill(deep);
            canvas.DrawPath(land.Chasm, dark);
            look.Depth?.Invoke(canvas, land, rough, deep);
            HangWalls(easel, deep);
        }
        for (var shade = 0; shade <= Shades && !look.HangingWalls; shade++)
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

    /// <summary>
    /// Two rows of the planet's own wall hang from the far edge, the lower one half in the dark.
    /// Above water there is only room for half a row.
    /// </summary>
    private static void HangWalls(Easel easel, uint deep)
    {
        var (canvas, _, look, land, rough) = easel;
        var number = 0;
        foreach (var (down, fade) in look.Water != 0 ? (ReadOnlySpan<(float, float)>)[(.5f, .1f)] : [(1.75f, .62f), (.88f, .18f)])
        {
            var tone = new Tone(Colour.Mix(look.Wall.Base, deep, fade), Colour.Mix(look.Wall.Light, deep, fade), Colour.Mix(look.Wall.Dark, deep, fade));
            if (look.Rock is { } rock)
            {
                using var ledge = new SKPath(land.Chasm);
                ledge.Offset(0, look.WallHeight * down);
                new FacePainter(easel, rock, tone).Rise(ledge, look.WallHeight * 1.1f);
                continue;
            }
            foreach (var piece in Rim.Of(land.Chasm, look.WallWidth, look.Unevenness, rough).Where(Rim.HasWall).OrderBy(static piece => piece.Middle.Y))
            {
                var (left, right) = piece.From.X < piece.To.X ? (piece.From, piece.To) : (piece.To, piece.From);
                left.Y += look.WallHeight * down;
                right.Y += look.WallHeight * down;
                look.BuildWall(canvas, left, right, look.WallHeight, number++, tone);
            }
        }
    }

    private static void PaintSeams(SKCanvas canvas, Land land, Landscape look, Rough rough)
    {
        using var seam = Colour.Line(look.Wall.Dark, 2.5f);
        for (var x = rough.Between(0, Seam); x < land.Width; x += Seam)
            canvas.DrawLine(x, 0, x, land.Height, seam);
    }
}
