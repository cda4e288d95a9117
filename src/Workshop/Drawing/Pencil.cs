using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// Draws everything in the same style: one ink line, three tones, light from the upper left. A drawing runs twice, first as ink
/// (the outline around all of it), then in color, so that overlapping parts merge into one silhouette. Start it with
/// <see cref="Draw"/>.
/// </summary>
public sealed partial class Pencil
{
    /// <summary>The outline's width in game units.</summary>
    public const float InkWidth = 2;

    private const float InnerLine = .6f; // lines between parts are thinner than the outline

    private readonly float edge;
    private readonly Action<string, SKPoint>? pins;

    private Pencil(SKCanvas canvas, float scale, float power, Action<string, SKPoint>? pins)
    {
        Canvas = canvas;
        Power = power;
        edge = InkWidth / scale;
        this.pins = pins;
    }

    public SKCanvas Canvas { get; }

    /// <summary>True in the first pass. Code that draws directly on <see cref="Canvas"/> must not do so in this pass.</summary>
    public bool Inking { get; private set; }

    /// <summary>Off for things that float in pieces.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>1 when alive, 0 when dead or switched off. Lights, visors and glows follow it.</summary>
    public float Power { get; set; }

    /// <summary>
    /// Draws a thing in both passes. With a <paramref name="scale"/>, the drawing can use its own larger or smaller units,
    /// while the ink line keeps its width. <paramref name="pins"/> receives the final positions of the drawing's named points.
    /// <paramref name="isFine"/> adds the details that only large pictures show.
    /// </summary>
    public static void Draw(SKCanvas canvas, Action<Pencil> drawing, float scale = 1, float power = 1,
        Action<string, SKPoint>? pins = null, bool isFine = false)
    {
        canvas.Save();
        canvas.Scale(scale);
        drawing(new Pencil(canvas, scale, power, null) { Inking = true, IsFine = isFine });
        drawing(new Pencil(canvas, scale, power, pins) { IsFine = isFine });
        canvas.Restore();
    }

    /// <summary>Names a point of the drawing (a muzzle, a lamp), so that other code can find its position.</summary>
    public void Pin(string name, float x, float y) => pins?.Invoke(name, Canvas.TotalMatrix.MapPoint(x, y));

    /// <summary>A shape with outline, light and shade. Marks (stripes, folds) are drawn on it and clipped to it.</summary>
    public void Part(SKPath shape, Tone tone, Action? marks = null)
    {
        using var owned = shape;
        if (Inking)
        {
            using var ink = Colour.Line(Colour.Ink, edge);
            Canvas.DrawPath(shape, ink);
            return;
        }

        if (IsFine) Overshadow(shape);
        using (var line = Colour.Line(Colour.Ink, edge * InnerLine))
            Canvas.DrawPath(shape, line);
        Shade(shape, tone, marks);
    }

    /// <summary>A shape inside another one, without its own outline.</summary>
    public void Inlay(SKPath shape, Tone tone)
    {
        using var owned = shape;
        if (!Inking)
            Shade(shape, tone, null);
    }

    private void Shade(SKPath shape, Tone tone, Action? marks)
    {
        var box = shape.Bounds;
        var sun = Sun();
        var deep = Abs(sun.X) * box.Width + Abs(sun.Y) * box.Height;
        if (IsFine)
        {
            ShadeFinely(shape, tone, deep, marks);
            return;
        }
        var shade = deep * .3f;
        using SKPaint dark = Colour.Fill(tone.Dark), body = Colour.Fill(tone.Base), light = Colour.Fill(tone.Light);
        Canvas.Save();
        Canvas.ClipPath(shape, antialias: true);
        Canvas.DrawPath(shape, dark);
        Canvas.Save();
        Canvas.Translate(sun.X * shade, sun.Y * shade); // the shade is the part that the shifted shape leaves uncovered
        Canvas.DrawPath(shape, body);
        Canvas.Restore();
        Canvas.DrawOval(box.MidX + sun.X * box.Width * .3f, box.MidY + sun.Y * box.Height * .3f,
            box.Width * (.18f + .14f * Abs(sun.Y)), box.Height * (.18f + .14f * Abs(sun.X)), light);
        marks?.Invoke();
        Canvas.Restore();
    }

    public void Hard(Tone tone, params ReadOnlySpan<float> corners) => Part(Shapes.Hard(corners), tone);

    public void Soft(Tone tone, params ReadOnlySpan<float> corners) => Part(Shapes.Soft(corners), tone);

    public void Box(float x, float y, float width, float height, float radius, Tone tone) =>
        Part(Shapes.Box(x, y, width, height, radius), tone);

    public void Ball(float x, float y, float radiusX, float radiusY, Tone tone) => Part(Shapes.Oval(x, y, radiusX, radiusY), tone);

    public void Plate(float x, float y, float width, float height, float cut, Tone tone) =>
        Part(Shapes.Plate(x, y, width, height, cut), tone, () => Bolts(x, y, width, height, cut));

    public void Stone(float x, float y, float width, float height, Tone tone) => 
        Part(Shapes.Stone(x, y, width, height), tone, () => Facets(x, y, width, height));

    /// <summary>A straight bar with round ends: arm, leg, barrel, antenna.</summary>
    public void Limb(SKPoint from, SKPoint to, float width, Tone tone) =>
        Cable(from, new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2), to, width, tone);

    /// <summary>A bent bar: tentacle, hose, tail. It curves toward <paramref name="bow"/>.</summary>
    public void Cable(SKPoint from, SKPoint bow, SKPoint to, float width, Tone tone)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(from);
        builder.QuadTo(bow, to);
        using var path = builder.Detach();
        if (Inking)
        {
            Stroke(path, Colour.Ink, width + edge);
            return;
        }
        if (IsFine)
        {
            using var round = Colour.Line(Colour.Ink, width);
            using var shape = round.GetFillPath(path);
            Overshadow(shape);
            Stroke(path, Colour.Ink, width + edge * InnerLine);
            ShadeFinely(shape, tone, width, null);
            return;
        }

        var sun = Sun();
        Stroke(path, Colour.Ink, width + edge * InnerLine);
        Stroke(path, tone.Dark, width);
        Canvas.Save();
        Canvas.Translate(sun.X * width * .12f, sun.Y * width * .12f);
        Stroke(path, tone.Base, width * .74f);
        Canvas.Translate(sun.X * width * .08f, sun.Y * width * .08f);
        Stroke(path, tone.Light, width * .26f);
        Canvas.Restore();
    }

    /// <summary>A plain line through the points x, y, x, y...: seams, stripes, eyelids.</summary>
    public void Mark(uint colour, float width, params ReadOnlySpan<float> points)
    {
        if (Inking)
            return;
        using var line = Colour.Line(colour, width);
        for (var i = 0; i + 3 < points.Length; i += 2)
            Canvas.DrawLine(points[i], points[i + 1], points[i + 2], points[i + 3], line);
    }

    /// <summary>Draws a part in its own coordinates: moved to x, y and rotated by this many degrees.</summary>
    public void At(float x, float y, float turn, Action draw)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turn);
        draw();
        Canvas.Restore();
    }

    /// <summary>The shadow ellipse under something that stands at the ground point. Flying things use a lower alpha.</summary>
    public void Shadow(float x, float radiusX, float radiusY, float alpha = .32f)
    {
        if (!Inking || !CastsShadow)
            return; // the shadow is under the outline, so the first pass draws it
        using var dark = Colour.Fill(0, alpha);
        Canvas.DrawOval(x, 0, radiusX, radiusY, dark);
    }

    private void Stroke(SKPath path, uint colour, float width)
    {
        using var line = Colour.Line(colour, width);
        Canvas.DrawPath(path, line);
    }

    /// <summary>The direction to the light, as seen by the part being drawn: always the upper left, however the part is rotated.</summary>
    private SKPoint Sun()
    {
        var matrix = Canvas.TotalMatrix;
        var isMirrored = matrix.ScaleX * matrix.ScaleY < matrix.SkewX * matrix.SkewY;
        if (IsFine || isMirrored) return Towards(-.4f, -.92f);
        var turn = Atan2(matrix.SkewY, matrix.ScaleX);
        return new SKPoint(-.4f * Cos(turn) - .92f * Sin(turn), .4f * Sin(turn) - .92f * Cos(turn));
    }
}
