using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Paths that wheels and feet have worn into the floor. All of them are painted together, so that crossings have no seams.</summary>
internal static class RoadPainter
{
    private const float Fraying = .06f; // how far the edge of a path may move, as a share of its width
    private const float Tear = 27; // the distance from one bulge to the next
    private const float NarrowestTrack = 40; // no vehicle uses a footpath

    public static void Paint(Easel easel)
    {
        var (canvas, _, look, land, _) = easel;
        if (land.Lanes.Count == 0)
            return;
        canvas.SaveLayer(null); // on its own layer, so that its ends can be erased without touching the soil
        if (look.Ragged > 0)
            Layer(easel, look.Road.Dark, 34, .28f, 1);
        Layer(easel, look.Road.Dark, look.Ragged > 0 ? 9 : 12, look.Ragged > 0 ? .9f : 1, 2);
        Layer(easel, look.Road.Base, 0, 1, 3);
        foreach (var (way, width) in land.Lanes)
            Strip(easel, way, look.Road.Light, width * .66f, .47f, 4);

        var taken = new SKPath();
        foreach (var (way, width) in land.Lanes)
        {
            look.PaintLane(canvas, way, width, taken);
            if (width < NarrowestTrack && look.Ragged > 0)
                Steps(easel, way, width);
            using var strip = Land.Strip(way, width);
            var more = taken.Op(strip, SKPathOp.Union);
            if (more is null)
                continue;
            taken.Dispose();
            taken = more;
        }
        taken.Dispose();
        look.PaintKerb(canvas, land.Road);
        foreach (var (way, width) in land.Lanes)
            FadeEnds(easel, way, width);
        canvas.Restore();
    }

    /// <summary>Left, right, left: the sole and the heel of each boot.</summary>
    private static void Steps(Easel easel, SKPath way, float width)
    {
        const float step = 7, half = 2.6f;
        using var print = Colour.Line(easel.Look.Road.Dark, 2.5f, .5f);
        using var measure = new SKPathMeasure(way, false);
        var side = width * .17f;
        for (var far = step; far < measure.Length; far += step, side = -side)
        {
            measure.GetPositionAndTangent(far, out var at, out var ahead);
            float x = at.X - ahead.Y * side, y = at.Y + ahead.X * side;
            easel.Canvas.DrawLine(x, y, x + ahead.X * half, y + ahead.Y * half, print);
            easel.Canvas.DrawPoint(x - ahead.X * half, y - ahead.Y * half, print);
        }
    }

    /// <summary>One color over all lanes, wider than they are by this much.</summary>
    private static void Layer(Easel easel, uint colour, float wider, float alpha, uint seed)
    {
        foreach (var (way, width) in easel.Land.Lanes)
            Strip(easel, way, colour, width + wider, alpha, seed);
    }

    /// <summary>Without a curb, the edges are ragged.</summary>
    private static void Strip(Easel easel, SKPath way, uint colour, float width, float alpha, uint seed)
    {
        if (easel.Look.Ragged <= 0)
        {
            easel.Line(way, colour, width, alpha);
            return;
        }
        using var strip = Land.Strip(way, width);
        using var torn = SKPathEffect.CreateDiscrete(Tear, Math.Min(easel.Look.Ragged, width * Fraying), seed);
        using var round = SKPathEffect.CreateCorner(Tear * .8f);
        using var both = SKPathEffect.CreateCompose(round, torn);
        using var paint = Colour.Fill(colour, alpha);
        paint.PathEffect = both;
        easel.Canvas.DrawPath(strip, paint);
    }

    /// <summary>A road that ends inside the map fades into the soil.</summary>
    private static void FadeEnds(Easel easel, SKPath way, float width)
    {
        using var line = new SKPathMeasure(way, false);
        if (easel.Look.RoadEnd <= 0 || line.Length < easel.Look.RoadEnd * 2)
            return;
        line.GetPositionAndTangent(0, out var start, out var ahead);
        line.GetPositionAndTangent(line.Length, out var end, out var back);
        Fade(start, new SKPoint(-ahead.X, -ahead.Y));
        Fade(end, back);

        void Fade(SKPoint at, SKPoint outwards)
        {
            var (canvas, _, look, land, _) = easel;
            if (at.X < 0 || at.Y < 0 || at.X > land.Width || at.Y > land.Height)
                return; // it continues beyond the picture
            canvas.Save();
            foreach (var other in land.Lanes)
            {
                if (other.Way == way)
                    continue;
                using var crossing = Land.Strip(other.Way, other.Width + 40);
                canvas.ClipPath(crossing, SKClipOperation.Difference, antialias: true);
            }
            var half = width / 2 + 30;
            canvas.Translate(at.X, at.Y);
            canvas.RotateRadians(MathF.Atan2(outwards.Y, outwards.X));
            SKPoint whole = new(-look.RoadEnd, 0), gone = new(0, 0);
            using var shader = SKShader.CreateLinearGradient(whole, gone, [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
            using var rubber = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstOut };
            canvas.DrawRect(new SKRect(whole.X, -half, half, half), rubber);
            canvas.Restore();
        }
    }
}
