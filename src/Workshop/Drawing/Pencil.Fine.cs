using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// Details that only large pictures show: light that runs over a surface, a bright edge toward the light and a cool one away from
/// it, seams, rivets and scratches. In a battle this would be noise, so there none of it is drawn.
/// </summary>
public sealed partial class Pencil
{
    private const uint Backlight = 0x9fd4ff; // from the stage lights behind
    private const float DeepestShade = 9; // otherwise a cape would be dark up to its middle

    /// <summary>True for figures that are seen up close.</summary>
    public bool IsFine { get; private init; }

    private bool HasDetails => IsFine && !Inking;

    /// <summary>Where two plates or pieces of cloth meet: a groove with a lit edge. The points pull the line toward them.</summary>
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

    /// <summary>A fold in cloth, or the shadow of a muscle: soft, and thickest in the middle.</summary>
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

    /// <summary>A shining eye. Up close it has a pupil, and a brow that shows its mood.</summary>
    public void Eye(float x, float y, float radiusX, float radiusY, uint colour)
    {
        Ball(x, y, radiusX, radiusY, Lit(colour));
        if (!HasDetails || Power < .3f) return;
        using SKPaint ink = Colour.Fill(Colour.Ink), glint = Colour.Fill(Colour.White), brow = Colour.Line(Colour.Ink, radiusY * .5f);
        Canvas.DrawOval(x + radiusX * .24f, y + radiusY * .1f, radiusX * .26f, radiusY * .72f, ink);
        Canvas.DrawCircle(x - radiusX * .3f, y - radiusY * .2f, radiusY * .22f, glint);
        Canvas.DrawLine(x - radiusX * 1.2f, y - radiusY * 1.05f, x + radiusX * 1.2f, y - radiusY * .45f, brow);
    }

    /// <summary>A machine's eye. Up close it has rings of glass, and the reflection of a window.</summary>
    public void Lens(float x, float y, float radiusX, float radiusY, uint colour)
    {
        Ball(x, y, radiusX, radiusY, Lit(colour));
        if (!HasDetails || Power < .3f) return;
        using SKPaint ring = Colour.Line(Colour.Ink, radiusY * .09f, .45f), core = Colour.Fill(Colour.Ink, .8f), glint = Colour.Fill(Colour.White, .85f);
        Canvas.DrawOval(x, y, radiusX * .72f, radiusY * .72f, ring);
        Canvas.DrawOval(x, y, radiusX * .34f, radiusY * .34f, core);
        using var window = Shapes.Hard(x - radiusX * .62f, y - radiusY * .2f, x - radiusX * .42f, y - radiusY * .62f,
            x - radiusX * .08f, y - radiusY * .66f, x - radiusX * .28f, y - radiusY * .16f);
        Canvas.DrawPath(window, glint);
    }

    /// <summary>An insect's hard shell: rings, and spots that catch the light. These are marks on a part, around x and y.</summary>
    public void Chitin(float x, float y, float width, float height, Tone tone)
    {
        if (!HasDetails) return;
        for (var ring = -1; ring < 2; ring++)
        {
            float across = x + ring * width * .27f, bow = across + width * .09f;
            Seam(across, y - height * .5f, bow, y, across, y + height * .5f);
        }
        using var spot = Colour.Fill(tone.Light, .5f);
        ReadOnlySpan<float> spots = [-.36f, -.2f, .05f, -.13f, -.27f, .07f, .13f, -.3f, .055f, .3f, -.16f, .06f, .02f, -.08f, .035f];
        for (var i = 0; i < spots.Length; i += 3)
            Canvas.DrawOval(x + spots[i] * width, y + spots[i + 1] * height, spots[i + 2] * width, spots[i + 2] * height * .8f, spot);
    }

    /// <summary>A frame in the plate, and the bolts that hold it.</summary>
    private void Bolts(float x, float y, float width, float height, float cut)
    {
        const float inset = 3.2f, smallest = 17;
        if (!HasDetails || Min(width, height) < smallest) return;
        float w = width / 2 - inset, h = height / 2 - inset, corner = cut * .8f;
        Seam(x - w, y + h - corner, x - w, y - h + corner, x - w + corner, y - h, x + w - corner, y - h);
        Seam(x + w, y - h + corner, x + w, y + h - corner, x + w - corner, y + h, x - w + corner, y + h);
        w -= inset + corner * .3f;
        h -= inset + corner * .3f;
        Rivets(x - w, y - h, x + w, y - h, x - w, y + h, x + w, y + h);
        Scratches(x + w * .2f, y + h * .5f, x + w * .45f, y + h * .25f, x + w * .34f, y + h * .55f, x + w * .5f, y + h * .4f);
    }

    /// <summary>The faces of a stone that was broken, not cut. Each has its own light.</summary>
    private void Facets(float x, float y, float width, float height)
    {
        if (!HasDetails) return;
        SKPoint a = new(x - width * .14f, y - height * .2f), b = new(x + width * .2f, y - height * .14f), c = new(x + width * .06f, y + height * .2f);
        using SKPath lit = Shapes.Hard(x - width * .28f, y - height * .48f, x + width * .18f, y - height * .5f, b.X, b.Y, a.X, a.Y),
            dark = Shapes.Hard(b.X, b.Y, x + width * .5f, y - height * .18f, x + width * .44f, y + height * .3f, x + width * .16f, y + height * .5f, c.X, c.Y);
        using SKPaint light = Colour.Fill(Colour.White, .13f), shade = Colour.Fill(Colour.Ink, .2f);
        Canvas.DrawPath(lit, light);
        Canvas.DrawPath(dark, shade);
        foreach (var (from, toX, toY) in (ReadOnlySpan<(SKPoint, float, float)>)
            [(a, -.28f, -.48f), (a, -.5f, -.12f), (b, .18f, -.5f), (b, .5f, -.18f), (c, .16f, .5f), (c, -.3f, .46f)])
            Seam(from.X, from.Y, x + width * toX, y + height * toY);
        Seam(a.X, a.Y, b.X, b.Y);
        Seam(b.X, b.Y, c.X, c.Y);
        Seam(c.X, c.Y, a.X, a.Y);
    }

    /// <summary>A part in front casts a soft shadow on what is behind it.</summary>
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

    /// <summary><paramref name="deep"/> is how thick the part is, seen from the light.</summary>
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

    /// <summary>Converts a direction on the screen to the part being drawn, which may be rotated or mirrored.</summary>
    private SKPoint Towards(float x, float y)
    {
        if (!Canvas.TotalMatrix.TryInvert(out var inverse)) return new SKPoint(x, y);
        var way = inverse.MapVector(x, y);
        var length = Max(.0001f, Sqrt(way.X * way.X + way.Y * way.Y));
        return new SKPoint(way.X / length, way.Y / length);
    }

    /// <summary>The part of a shape that it leaves uncovered when it is shifted.</summary>
    private void Edge(SKPath shape, float x, float y, uint colour, float alpha)
    {
        using var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(x, y));
        using var edge = shape.Op(moved, SKPathOp.Difference);
        using var paint = Colour.Fill(colour, alpha);
        if (edge is not null) Canvas.DrawPath(edge, paint);
    }
}
