using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// What only large pictures show: light that runs over a surface, a bright edge towards the light and a cool one away from it, seams,
/// rivets and scratches. In a battle it would be noise, so there none of this draws anything.
/// </summary>
public sealed partial class Pencil
{
    private const uint Backlight = 0x9fd4ff; // from the stage behind
    private const float DeepestShade = 9; // or a cape would be dark up to its middle

    /// <summary>True for figures that we see from close by.</summary>
    public bool IsFine { get; private init; }

    private bool HasDetails => IsFine && !Inking;

    /// <summary>Where two plates or pieces of cloth meet: a groove with a lit lip. It leans on its points.</summary>
    public void Seam(params ReadOnlySpan<float> points)
    {
        if (!HasDetails) return;
        using var path = Shapes.Open(true, points);
        var sun = Sun();
        using SKPaint lip = Colour.Line(Colour.White, .7f, .3f), groove = Colour.Line(Colour.Ink, .8f, .62f);
        Canvas.Save();
        Canvas.Translate(-sun.X * .7f, -sun.Y * .7f);
        Canvas.DrawPath(path, lip);
        Canvas.Restore();
        Canvas.DrawPath(path, groove);
    }

    /// <summary>A fold in cloth, or the shade of a muscle: soft and thick in its middle.</summary>
    public void Fold(float fromX, float fromY, float bowX, float bowY, float toX, float toY, float depth = 2)
    {
        if (!HasDetails) return;
        using var fold = Shapes.Lens(new SKPoint(fromX, fromY), new SKPoint(bowX, bowY), new SKPoint(toX, toY), depth);
        using var dark = Colour.Fill(Colour.Ink, .3f);
        Canvas.DrawPath(fold, dark);
    }

    /// <summary>Bolts at x, y, x, y...</summary>
    public void Rivets(params ReadOnlySpan<float> places)
    {
        if (!HasDetails) return;
        using SKPaint hole = Colour.Fill(Colour.Ink, .6f), head = Colour.Fill(Colour.White, .5f);
        for (var i = 0; i < places.Length; i += 2)
        {
            Canvas.DrawCircle(places[i], places[i + 1], 1.1f, hole);
            Canvas.DrawCircle(places[i] - .25f, places[i + 1] - .35f, .55f, head);
        }
    }

    /// <summary>Bare metal where paint has come off: short strokes x, y, x, y...</summary>
    public void Scratches(params ReadOnlySpan<float> strokes)
    {
        if (!HasDetails) return;
        using SKPaint deep = Colour.Line(Colour.Ink, .7f, .4f), bright = Colour.Line(Colour.White, .6f, .6f);
        for (var i = 0; i + 3 < strokes.Length; i += 4)
        {
            Canvas.DrawLine(strokes[i] + .4f, strokes[i + 1] + .6f, strokes[i + 2] + .4f, strokes[i + 3] + .6f, deep);
            Canvas.DrawLine(strokes[i], strokes[i + 1], strokes[i + 2], strokes[i + 3], bright);
        }
    }

    /// <summary>What lies in front throws a soft shadow on what is behind it.</summary>
    private void Overshadow(SKPath shape)
    {
        var sun = Sun();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.6f);
        using var dark = new SKPaint { Color = Colour.Of(Colour.Ink, .5f), MaskFilter = blur, BlendMode = SKBlendMode.SrcATop, IsAntialias = true };
        Canvas.Save();
        Canvas.Translate(-sun.X * 2.4f, -sun.Y * 2.4f);
        Canvas.DrawPath(shape, dark);
        Canvas.Restore();
    }

    /// <summary><paramref name="deep"/> is how thick the thing is, seen from the light.</summary>
    private void ShadeFinely(SKPath shape, Tone tone, float deep, Action? marks)
    {
        var box = shape.Bounds;
        var sun = Sun();
        float reach = (Abs(sun.X) * box.Width + Abs(sun.Y) * box.Height) / 2, rim = Math.Clamp(deep * .07f, .5f, 1.5f);
        SKPoint middle = new(box.MidX, box.MidY), lit = new(sun.X * reach, sun.Y * reach);
        using var surface = SKShader.CreateLinearGradient(middle + lit, middle - lit,
            [Colour.Of(Colour.Mix(tone.Base, tone.Light, .62f)), Colour.Of(tone.Base), Colour.Of(Colour.Mix(tone.Base, tone.Dark, .45f))],
            [0, .5f, 1], SKShaderTileMode.Clamp);
        using SKPaint dark = Colour.Fill(tone.Dark), body = new() { IsAntialias = true, Shader = surface };
        Canvas.Save();
        Canvas.ClipPath(shape, antialias: true);
        Canvas.DrawPath(shape, dark);
        Canvas.Save();
        var shade = Min(deep * .2f, DeepestShade);
        Canvas.Translate(sun.X * shade, sun.Y * shade);
        Canvas.DrawPath(shape, body);
        Canvas.Restore();
        marks?.Invoke();
        var back = Towards(.95f, .3f);
        Edge(shape, -back.X * rim * .75f, -back.Y * rim * .75f, Colour.Mix(tone.Light, Backlight, .5f), .6f);
        Edge(shape, -sun.X * rim, -sun.Y * rim, tone.Light, .9f);
        Canvas.Restore();
    }

    /// <summary>A way over the screen, as the part being drawn sees it: it may be turned, or look to the left.</summary>
    private SKPoint Towards(float x, float y)
    {
        if (!Canvas.TotalMatrix.TryInvert(out var inverse)) return new SKPoint(x, y);
        var way = inverse.MapVector(x, y);
        var length = Max(.0001f, Sqrt(way.X * way.X + way.Y * way.Y));
        return new SKPoint(way.X / length, way.Y / length);
    }

    /// <summary>What a shape leaves free of itself when it moves.</summary>
    private void Edge(SKPath shape, float x, float y, uint colour, float alpha)
    {
        using var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(x, y));
        using var edge = shape.Op(moved, SKPathOp.Difference);
        using var paint = Colour.Fill(colour, alpha);
        if (edge is not null) Canvas.DrawPath(edge, paint);
    }
}
