using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Everything that units walk on, from the soil up to the shadows of the walls.</summary>
internal static class FloorPainter
{
    public static void Paint(Easel easel)
    {
        var (canvas, plan, look, land, rough) = easel;
        canvas.Save();
        canvas.ClipPath(land.Floor, antialias: true);
        using (var ground = Colour.Fill(look.Floor.Base))
            canvas.DrawPath(land.Floor, ground);
        look.PaintFloor(canvas, land, rough);
        // Any visible step would show on snow.
        var (steps, shade) = look.Soft ? (6, .11f) : (2, .27f);
        for (var step = steps; step > 0; step--)
            easel.Line(land.Floor, look.Floor.Dark, 110f * step / steps, shade);

        var growth = new GrowthPainter(easel);
        growth.PaintSoil();
        RoadPainter.Paint(easel);
        growth.Plant();
        growth.Scatter();
        foreach (var mark in plan.Marks)
        {
            var kind = look.Kind(mark.Kind);
            if (!kind.Stands)
                easel.Put(kind, land.Place(mark.Place), mark.Size);
        }

        ChasmPainter.Paint(easel);
        if (look.Clouds > 0)
            PaintClouds(easel);
        ShadeWalls(canvas, land);
        canvas.Restore();
    }

    /// <summary>Clouds leave large areas of warm light and cool shade.</summary>
    private static void PaintClouds(Easel easel)
    {
        var (canvas, _, look, land, rough) = easel;
        for (var i = Landscape.Amount(look.Clouds, land); i > 0; i--)
        {
            var middle = easel.Anywhere();
            var reach = rough.Between(170, 360);
            var (colour, alpha) = i % 2 == 0 ? (0xffe2a0u, .17f) : (0x1c1c3cu, .2f);
            Landscape.Glow(canvas, middle, reach, colour, alpha);
        }
    }

    /// <summary>The walls cast their shadows to the lower right.</summary>
    private static void ShadeWalls(SKCanvas canvas, Land land)
    {
        using var shade = new SKPath(land.Floor) { FillType = SKPathFillType.InverseEvenOdd };
        shade.Offset(14, 11);
        using var dark = Colour.Fill(0x10121e, .27f);
        canvas.DrawPath(shade, dark);
    }
}
