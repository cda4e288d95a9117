using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects;

/// <summary>
/// Draws effects around their ground point: light directly, solid pieces with the <see cref="Pencil"/>, so that they have the
/// same ink line and shade as everything else.
/// </summary>
public sealed partial class Brush(SKCanvas canvas)
{
    public const float Slant = Solids.Slant;

    public SKCanvas Canvas { get; } = canvas;

    /// <summary>Solid things with one common outline.</summary>
    public void Solid(Action<Pencil> drawing) => Pencil.Draw(Canvas, drawing);

    public void At(float x, float y, Action draw, float turn = 0, float scale = 1) => Among(x, y, turn, scale, scale, draw);

    public void Among(float x, float y, float turn, float scaleX, float scaleY, Action draw)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turn);
        Canvas.Scale(scaleX, scaleY);
        draw();
        Canvas.Restore();
    }

    /// <summary>Everything drawn inside fades together.</summary>
    public void Faded(float alpha, Action draw)
    {
        if (alpha <= 0)
            return;
        using var paint = new SKPaint { Color = Colour.Of(0, alpha) };
        Canvas.SaveLayer(paint);
        draw();
        Canvas.Restore();
    }

    public void Shadow(float x, float y, float radius, float alpha = .32f)
    {
        if (radius < 1 || alpha <= .02f)
            return;
        using var dark = Colour.Fill(0, alpha);
        Canvas.DrawOval(x, y, radius, radius * Slant, dark);
    }

    /// <summary>A dot in a single color: embers, drops, sparks.</summary>
    public void Dot(float x, float y, float radius, uint colour, float alpha = 1)
    {
        if (radius < .2f)
            return;
        using var fill = Colour.Fill(colour, alpha);
        Canvas.DrawCircle(x, y, radius, fill);
    }

    internal static SKPoint Polar(float x, float y, float radius, float angle) => new(x + Cos(angle) * radius, y + Sin(angle) * radius);

    /// <summary>The position of piece number <paramref name="index"/> among many that were thrown from the ground point.</summary>
    internal static SKPoint Thrown(int index, int seed, float time, float reach, float height)
    {
        float angle = index * 2.4f + .5f * Chance(index, seed), far = (.45f + .55f * Chance(index, seed + 1)) * reach * Ease(time);
        var flight = Min(1, time * (1.1f + .4f * Chance(index, seed + 2)));
        return new SKPoint(Cos(angle) * far, Sin(angle) * far * Slant - height * (.4f + .6f * Chance(index, seed + 3)) * 4 * flight * (1 - flight));
    }
}
