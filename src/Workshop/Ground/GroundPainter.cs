using System.Threading.Tasks;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>
/// Paints the ground of a stage. The strokes are recorded once. Any part of the picture can then be drawn from the recording at
/// any size and on any thread, and the parts fit together without seams.
/// </summary>
public static class GroundPainter
{
    private const int BandHeight = 128;

    /// <summary>The whole ground as strokes: one unit is one pixel, and the origin is the upper left corner.</summary>
    public static SKPicture Record(GroundPlan plan)
    {
        using var recorder = new SKPictureRecorder();
        var all = SKRect.Create(plan.Size.X, plan.Size.Y);
        var canvas = recorder.BeginRecording(all, useRTree: true);
        canvas.ClipRect(all);
        var look = Looks.Of(plan.Planet, plan.Look);
        Paint(new Easel(canvas, plan, look, new Land(plan, look.Rounding), new Rough(plan.Seed)));
        return recorder.EndRecording();
    }

    /// <summary>The whole ground as pixels.</summary>
    public static SKBitmap Paint(GroundPlan plan, int pixelsPerUnit)
    {
        using var strokes = Record(plan);
        return Paint(strokes, SKRect.Create(plan.Size.X, plan.Size.Y), pixelsPerUnit);
    }

    /// <summary>A part of the recorded ground as pixels, drawn in bands on all cores.</summary>
    public static SKBitmap Paint(SKPicture strokes, SKRect part, int pixelsPerUnit)
    {
        int width = (int)MathF.Ceiling(part.Width * pixelsPerUnit), height = (int)MathF.Ceiling(part.Height * pixelsPerUnit);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        var pixels = bitmap.GetPixels();
        Parallel.For(0, (height + BandHeight - 1) / BandHeight, band =>
        {
            var top = band * BandHeight;
            var strip = info.WithSize(width, Math.Min(BandHeight, height - top));
            using var surface = SKSurface.Create(strip, pixels + top * info.RowBytes, info.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.Scale(pixelsPerUnit);
            surface.Canvas.Translate(-part.Left, -part.Top);
            surface.Canvas.DrawPicture(strokes);
        });
        return bitmap;
    }

    private static void Paint(Easel easel)
    {
        var cliffs = new CliffPainter(easel);
        cliffs.PaintHighGround();
        cliffs.PaintEdge(easel.Land.Floor, easel.Look.Edge, 14);
        FloorPainter.Paint(easel);
        cliffs.BreakOff(easel.Land.Floor, easel.Look.WallHeight * .85f, easel.Look.Wall);
        cliffs.BuildWalls(easel.Land.Floor, easel.Look.WallHeight, easel.Look.Wall);
        var fringe = new FringePainter(easel);
        fringe.Paint();
        cliffs.Dim();
        fringe.PaintLandmark();
    }
}
